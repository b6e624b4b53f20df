using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Things that call somebody, and pots that do something to everybody.</summary>
public class MagicTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>Whoever is known already isn't announced: no dialog comes between finger and thing.</summary>
    public MagicTests()
    {
        GameData.AnimalCharacters.ForEach(animal => animal.IsDiscovered = true);
        GameData.SpiritCharacters.ForEach(spirit => spirit.IsDiscovered = true);
    }

    private IEnumerable<DraggableObject> Somebody =>
        World.CurrentArea!.DraggableObjectParent.Children.Select(child => child.Get<Character>()).OfType<Character>().Where(who => who.Object.IsActive);

    [Theory]
    [InlineData("FluteOfLion", "Lion_01")]
    [InlineData("PhoenixBook", "Phoenix_01")]
    public void A_tap_calls_somebody_and_the_next_one_sends_him_home(string thing, string who)
    {
        player.Put<Item>(thing, 1100, -250);
        player.Finger.Tap(thing);
        player.Wait(2);
        var guest = Assert.Single(Somebody);
        Assert.Equal((who, 1f), (guest.Object.Name, guest.Object.LocalScale.Y));
        player.Finger.Tap(thing);
        player.Wait(2);
        Assert.Empty(Somebody);
    }

    [Fact]
    public void Who_takes_a_flute_calls_with_it_and_after_a_while_the_guest_goes()
    {
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        var flute = player.Put<Item_Summon>("FluteOfWolf", 900, -300);
        flute.summonDuration = 3;
        rosa.LeftHand!.Take(flute, playAnimate: false);
        player.Wait(2.5);
        Assert.Equal(2, Somebody.Count());
        player.Wait(3);
        Assert.Equal(rosa, Assert.Single(Somebody));
    }

    [Fact]
    public void Each_sister_comes_out_of_the_lamp_once()
    {
        var lamp = player.Put<Item_SpiritLamp>("FairyLamp", 1100, -250);
        for (int i = 0; i < 7; i++)
        {
            lamp.Summon(playAnimate: true);
            player.Wait(1.2);
        }
        Assert.Equal(lamp.resultSpiritsData.Count, Somebody.Select(who => who.Object.Name).Distinct().Count());
        Assert.Equal(lamp.resultSpiritsData.Count, Somebody.Count());
        var first = Somebody.First();
        string name = first.Object.Name;
        first.Remove();
        lamp.Summon(playAnimate: true);
        player.Wait(1.2);
        Assert.Contains(name, Somebody.Select(who => who.Object.Name));
    }

    [Fact]
    public void Poison_for_all_and_a_cure_for_animals()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        var cat = player.Put<Animal>("OrangeTabbyCat", 1200, -300);
        var poison = player.Put<Item_PoisonPot>("PosionPot", 1100, -250);
        poison.poisonedChance = 100;
        player.Finger.Tap("PosionPot");
        player.Wait(1);
        Assert.True(rosa.Ailments.IsPoisonedStatus && cat.Ailments.IsPoisonedStatus);

        rosa.Ailments.Set(CharacterStatus.Sick);
        cat.Ailments.Set(CharacterStatus.Sick);
        player.Put<Item>("RecoveryGrassPot", 1100, -330);
        player.Finger.Tap("RecoveryGrassPot");
        player.Wait(2.5);
        Assert.Equal((true, false), (rosa.Ailments.IsSickStatus, cat.Ailments.IsSickStatus));
    }

    [Theory]
    [InlineData("BrownHorse_Baby", true)]
    [InlineData("OrangeTabbyCat", false)]
    public void A_growing_stone_glows_over_whoever_it_is_for(string animal, bool glows)
    {
        var who = player.Put<Animal>(animal, 1100, -300);
        var stone = player.Put<Item_StoneOfEvolution>("StoneOfHorse", 1400, -300);
        player.Finger.Hold("StoneOfHorse");
        player.Finger.MoveTo(who.Position);
        player.Wait(0.2);
        Assert.Equal(glows, stone.triggerLoopEffect!.IsPlaying);
        player.Finger.MoveTo(new Vector3(1500, 100, 0));
        player.Wait(0.2);
        Assert.False(stone.triggerLoopEffect.IsPlaying);
        player.Finger.Lift();
    }
}
