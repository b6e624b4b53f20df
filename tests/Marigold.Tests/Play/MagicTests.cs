/*
 * Uses magic items in an empty room and checks who appears, who leaves and who is affected. Items
 * are started by a tap, by being put into a hand or by a direct call, and the effect follows after
 * a delay, so the tests wait or poll until a guest exists. Many of them interrupt that delay by
 * sending the guest home, storing the holder or changing the room, since a late effect must not
 * reach a changed situation. The Characters property is the common measure of who is present.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Items that summon guests, poison, cure, or make animals grow.</summary>
public class MagicTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>Marks everyone as discovered, so that no announcement covers the items.</summary>
    public MagicTests()
    {
        GameData.AnimalCharacters.ForEach(animal => animal.IsDiscovered = true);
        GameData.SpiritCharacters.ForEach(spirit => spirit.IsDiscovered = true);
    }

    /// <summary>
    /// The query runs anew each time it is read, so it shows who is present at that moment. It sees
    /// only active characters directly below the area's parent for draggable objects, and so nobody
    /// in the dock.
    /// </summary>
    private IEnumerable<DraggableObject> Characters =>
        World.CurrentArea!.DraggableObjectParent.Children.Select(child => child.Get<Character>()).OfType<Character>().Where(found => found.Object.IsActive);

    [Theory]
    [InlineData("FluteOfLion", "Lion_01")]
    [InlineData("PhoenixBook", "Phoenix_01")]
    public void A_tap_summons_a_guest_and_the_next_sends_them_home(string thing, string guestName)
    {
        player.Put<Item>(thing, 1100, -250);
        player.Finger.Tap(thing);
        player.Wait(2);
        var guest = Assert.Single(Characters);
        // A height scale of 1 shows that the guest has finished growing into view.
        Assert.Equal((guestName, 1f), (guest.Object.Name, guest.Object.LocalScale.Y));
        player.Finger.Tap(thing);
        player.Wait(2);
        Assert.Empty(Characters);
    }

    [Theory]
    [InlineData("FluteOfLion")]
    [InlineData("FairyLamp")]
    [InlineData("PosionPot")]
    [InlineData("BookAnimal_Rabbit_03")]
    public void A_magic_item_that_is_flicked_onto_a_table_stays_there(string name)
    {
        player.Furnish("Table", 1100, -250);
        var thing = player.Put<Item>(name, 700, -250);
        player.Finger.Press(name);
        // The whole flick takes 0.15 seconds, about as short as a tap, yet it must count as a move
        // and not start the item's magic.
        player.Finger.MoveTo(new Vector3(1100, -90, 0), 0.15);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal((ItemState.Keep, false), (thing.CurrentState, thing.IsDoingSomething));
    }

    [Fact]
    public void A_guest_who_is_sent_home_at_once_is_not_announced()
    {
        // This undoes what the constructor did, because only a guest who is not yet discovered
        // could be announced.
        GameData.AnimalCharacters.ForEach(animal => animal.IsDiscovered = false);
        var flute = player.Put<Item_Summon>("FluteOfLion", 1100, -250);
        player.Finger.Tap("FluteOfLion");
        // The guest object exists before the announcement is due, so the second tap falls between
        // the two.
        player.Until(() => flute.summoning.Guest is not null);
        player.Wait(1.5);
        player.Finger.Tap("FluteOfLion");
        player.Wait(1);
        Assert.False(GameManager.GetPlayScreen()!.discoveriesDialog!.IsDisplaying);
    }

    [Fact]
    public void A_flute_in_a_hand_summons_a_guest_who_leaves_after_a_while()
    {
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        var flute = player.Put<Item_Summon>("FluteOfWolf", 900, -300);
        flute.summonDuration = 3;
        rosa.LeftHand!.Take(flute, playAnimate: false);
        player.Wait(2.5);
        // The two are Rosa and the wolf. With a stay of 3 seconds, the wolf is gone 5.5 seconds
        // after the flute was taken.
        Assert.Equal(2, Characters.Count());
        player.Wait(3);
        Assert.Equal(rosa, Assert.Single(Characters));
    }

    [Theory]
    [InlineData(900, false)]
    [InlineData(2100, true)] // in the other half of the room, the guest appears on the other side
    public void A_guest_appears_beside_the_person_who_holds_the_flute(float x, bool isInRightHand)
    {
        var rosa = player.Put<Human>("Rosa", x, -300);
        var flute = player.Put<Item_Summon>("FluteOfLion", x + 300, -300);
        (isInRightHand ? rosa.RightHand! : rosa.LeftHand!).Take(flute, playAnimate: false);
        player.Wait(2.5);
        var lion = flute.summoning.Guest!;
        // The distance between the centres must be at least the sum of both half widths, so that
        // the two do not overlap. The 1 allows for rounding, and Abs accepts either side.
        Assert.True(MathF.Abs(lion.Position.X - rosa.Position.X) >= rosa.GetRightExtents(true) + lion.GetRightExtents(true) - 1);
    }

    [Fact]
    public void A_guest_sent_home_just_after_a_person_took_the_flute_stays_away()
    {
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        var flute = player.Put<Item_Summon>("FluteOfLion", 800, -250);
        flute.StartSummon(playAnimate: false);
        player.Until(() => flute.summoning.Guest is not null);
        rosa.LeftHand!.Take(flute, playAnimate: false);
        // A flute that is taken into a hand starts to summon by itself. The tap comes before that
        // happens, and the check after two more seconds shows that no second guest follows.
        player.Finger.Tap(flute.Position);
        Assert.Null(flute.summoning.Guest);
        player.Wait(2);
        Assert.Null(flute.summoning.Guest);
    }

    /// <summary>When the player leaves the area, those who were there are in the dock.</summary>
    [Theory]
    [InlineData("FluteOfWolf")]
    [InlineData("FairyLamp")]
    public void Nobody_appears_once_the_person_with_the_magic_item_is_in_the_dock(string name)
    {
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        var thing = player.Put<Item>(name, 900, -300);
        rosa.LeftHand!.Take(thing, playAnimate: false);
        player.Finger.Tap(thing.Position);
        player.Wait(0.6);
        // At this point the magic is under way but nobody has appeared yet, so storing Rosa with
        // the item has to cancel it.
        Assert.True(thing.IsDoingSomething);
        GameManager.GetPlayScreen()!.dockPanel!.Add(rosa, playAnimate: false);
        player.Wait(1.5);
        Assert.Empty(Characters);
    }

    [Fact]
    public void A_bell_in_a_mannequins_hand_summons_nobody()
    {
        var mannequin = player.Furnish("Mannequin", 1100, -190).Get<Mannequin>()!;
        var bell = player.Put<Item>("RoyalHeartBell", 700, -250);
        player.Finger.Drag("RoyalHeartBell", new Vector3(mannequin.detector.detectorCollider.Bounds.Center, 0));
        player.Wait(2.5);
        // This proves that the bell really is in the mannequin's hand. Otherwise an empty room
        // would say nothing about hands.
        Assert.Equal(mannequin, bell.Holder?.Owner);
        Assert.Empty(Characters);
    }

    [Fact]
    public void The_lamp_summons_each_fairy_only_once()
    {
        var lamp = player.Put<Item_SpiritLamp>("FairyLamp", 1100, -250);
        player.Finger.Tap("FairyLamp");
        player.Wait(1.2);
        Assert.Single(Characters);
        for (int i = 0; i < 6; i++)
        {
            lamp.Summon(playAnimate: true);
            player.Wait(1.2);
        }
        // Together the two checks mean that every fairy in the list is present and none is there
        // twice, even though the lamp may be used more often than it has fairies.
        Assert.Equal(lamp.resultSpiritsData.Count, Characters.Select(character => character.Object.Name).Distinct().Count());
        Assert.Equal(lamp.resultSpiritsData.Count, Characters.Count());
        var first = Characters.First();
        string name = first.Object.Name;
        // With one fairy removed, she is the only one missing, so the next summoning has to bring
        // her back.
        first.Remove();
        lamp.Summon(playAnimate: true);
        player.Wait(1.2);
        Assert.Contains(name, Characters.Select(character => character.Object.Name));
    }

    [Fact]
    public void Poison_affects_everyone_but_the_cure_only_animals()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        var cat = player.Put<Animal>("OrangeTabbyCat", 1200, -300);
        var poison = player.Put<Item_PoisonPot>("PosionPot", 1100, -250);
        // At 100 the poison is certain to work, which keeps chance out of the test.
        poison.poisonedChance = 100;
        player.Finger.Tap("PosionPot");
        player.Wait(1);
        Assert.True(rosa.Ailments.IsPoisonedStatus && cat.Ailments.IsPoisonedStatus);

        // Both get the same illness, so the different results come from the cure and not from
        // their condition.
        rosa.Ailments.Set(CharacterStatus.Sick);
        cat.Ailments.Set(CharacterStatus.Sick);
        player.Put<Item>("RecoveryGrassPot", 1100, -330);
        player.Finger.Tap("RecoveryGrassPot");
        player.Wait(2.5);
        Assert.Equal((true, false), (rosa.Ailments.IsSickStatus, cat.Ailments.IsSickStatus));
    }

    [Fact]
    public void Poison_does_not_affect_the_next_room()
    {
        player.Put<Item_PoisonPot>("PosionPot", 640, -250).poisonedChance = 100;
        player.Finger.Tap("PosionPot");
        // The room changes straight after the tap, before the poison takes effect, so the delayed
        // effect would find the people of the bathroom.
        GameManager.SwitchArea(AreaId.Bathroom, 0, showAds: false);
        player.Wait(1);
        Assert.True(player.Get<Human>("bo").Ailments.IsWell);
    }

    [Theory]
    [InlineData("BrownHorse_Baby", true)]
    [InlineData("OrangeTabbyCat", false)]
    public void Stones_glow_over_animals_they_can_change(string animal, bool glows)
    {
        var character = player.Put<Animal>(animal, 1100, -300);
        var stone = player.Put<Item_StoneOfEvolution>("StoneOfHorse", 1400, -300);
        // The finger stays down until the end, because the glow is checked while the stone is
        // being dragged.
        player.Finger.Hold("StoneOfHorse");
        player.Finger.MoveTo(character.Position);
        player.Wait(0.2);
        Assert.Equal(glows, stone.triggerLoopEffect!.IsPlaying);
        player.Finger.MoveTo(new Vector3(1500, 100, 0));
        player.Wait(0.2);
        Assert.False(stone.triggerLoopEffect.IsPlaying);
        player.Finger.Lift();
    }
}
