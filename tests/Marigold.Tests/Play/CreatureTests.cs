/*
 * Checks how animals, spirits and people stand, sleep, turn and are held. xUnit creates the class
 * anew for each test case, so each one has its own empty room in `player`. The tests put creatures
 * near a floor at a height of about -300, act on them by finger or by direct calls, and read their
 * state or position. DrawnBox and FaceOf measure what is drawn, which serves as the yardstick for
 * the sizes and colliders that the game itself reports.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class CreatureTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Each name serves both as the key of the template that is put into the room and as the
    /// expected result of the id lookups.
    /// </summary>
    private static IEnumerable<string> Names => [..
        AnimalConfig.AnimalCharacters.Select(animal => animal.Name), .. SpiritConfig.SpiritCharacters.Select(spirit => spirit.Name)];

    [Fact]
    public void All_animals_and_spirits_know_their_ids_and_stand_on_the_floor() => Assert.All(Names, name =>
    {
        // Each creature is put at the same place, so the numbers below hold for all. Assert.All
        // goes on after a failure and reports the failing names together.
        var creature = player.Put<Character>(name, 1000, -300);
        creature.IdleState(false);
        if (creature is Animal { data: var animal })
        {
            // The id must lead back to the same name in two ways: as an index into the character
            // list, and through the saved form of the data to the prefab.
            Assert.Equal(name, AnimalConfig.AnimalCharacters[animal.AnimalCharacterId].Name);
            Assert.Equal(name, AnimalConfig.Prefab.GetPrefab(animal.ToAnimalData())!.Name);
        }
        else
        {
            var spirit = ((Spirit)creature).data;
            Assert.Equal(name, SpiritConfig.SpiritCharacters[spirit.SpiritCharacterId].Name);
            Assert.Equal(name, SpiritConfig.Prefab.GetPrefab(spirit.ToSpiritData())!.Name);
        }

        var drawn = DrawnBox(creature);
        // The feet may be off the floor by 2 units at most, and the drawing must be centred on the
        // position just as closely.
        Assert.Equal(-300, drawn.Min.Y, 2f);
        Assert.Equal(1000, drawn.Center.X, 2f);
        Assert.Equal(drawn.Size.Y, creature.GetSize().Y, 2f);
        Assert.True(drawn.Contains(FaceOf(creature)), "the face isn't on the body");
        // The picture of the open eyes needs a sibling for closed eyes. A missing picture gives
        // null here too and fails the same check.
        Assert.NotNull(creature.face!.eyeSprite.picture?.FindSibling("_EyesClosed"));
        Assert.NotNull(creature.face.mouthSprite.picture);
        creature.Object.Destroy();
    });

    /// <summary>A sleeping animal lies low: its face can be touched, but not the place where its ears were.</summary>
    [Theory]
    [InlineData("OrangeTabbyCat", 1)]
    [InlineData("OrangeTabbyCat", -1)]
    [InlineData("BrownHorse_Baby", 1)]
    [InlineData("BrownHorse_Junior", -1)]
    public void The_collider_follows_the_drawing(string name, int direction)
    {
        var animal = player.Put<Animal>(name, 1000, -300);
        animal.Flip(direction, false);
        // A point 4 units below the top of the awake animal. It is measured before the sleep, so
        // that the same point is tried again afterwards.
        var ears = new Vector2(animal.Position.X, DrawnBox(animal).Max.Y - 4);
        Assert.True(IsTouchedAt(animal, ears));

        animal.LightSleep();
        player.Wait(0.5);
        Assert.Equal(-300, DrawnBox(animal).Min.Y, 8f);
        // With direction -1 the sleeping face must be to the right of the position, with 1 it must
        // not be.
        Assert.Equal(direction < 0, FaceOf(animal).X > animal.Position.X);
        Assert.True(IsTouchedAt(animal, FaceOf(animal)));
        Assert.False(IsTouchedAt(animal, ears));

        // Dragging by the face must not wake the animal, and a second later it lies near the floor
        // again.
        player.Finger.Drag(animal.face!.Position, (100, -280));
        Assert.Equal(AnimalState.Sleep, animal.CurrentState);
        player.Wait(1);
        Assert.Equal(-300, DrawnBox(animal).Min.Y, 60f);
    }

    [Fact]
    public void An_animal_that_falls_asleep_while_it_grows_stays_in_its_place()
    {
        var animal = player.Put<Animal>("PugDog", 1000, -300);
        animal.GrowIn(0.001f); // as when it hatches at night
        animal.LightSleep();
        // Looked at in each of ten frames, since a jump of Axis could be over by the end of one
        // longer wait.
        for (int i = 0; i < 10; i++)
        {
            player.Frames(1);
            Assert.Equal(animal.Position.Y, animal.Axis.Position.Y, 60f);
        }
    }

    [Fact]
    public void A_dog_sleeps_on_in_a_window_seat_until_it_is_tapped()
    {
        player.Furnish("WindowSeat", 1000, -182);
        var dog = player.Put<Animal>("PugDog", 1300, -300);
        // Pairs of numbers are points in the view, measured from the camera, while a Position is a
        // point in the room; the finger takes both.
        player.Finger.Drag(dog.face!.Position, (40, -60));
        player.Wait(1);
        dog.LightSleep();
        player.Wait(0.5);
        // Falling asleep must not make the dog leave the seat, so its holder is checked before the
        // tap.
        Assert.IsType<IdleSpot>(dog.Holder);
        Assert.Equal(AnimalState.Sleep, dog.CurrentState);
        player.Finger.Tap(dog.face!.Position);
        player.Wait(0.5);
        Assert.Equal(AnimalState.Idle, dog.CurrentState);
    }

    [Fact]
    public void A_cat_can_be_put_back_into_a_babys_hand()
    {
        var bo = player.Put<Human>("Bo", 960, -250);
        var cat = player.Put<Animal>("OrangeTabbyCat", 1300, -250);
        // Without animation the cat is in the hand at once, so its position can be noted as the
        // place to which it is dragged back.
        bo.RightHand!.Take(cat, playAnimate: false);
        var held = cat.Position;
        player.Finger.Drag(held, new Vector3(1300, -200, 0));
        player.Wait(1);
        player.Finger.Drag(cat.Position, held);
        Assert.Equal(cat, bo.RightHand.Thing);
    }

    [Fact]
    public void An_animal_that_is_too_large_to_hold_lands_in_front_of_the_person()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -280);
        var lion = player.Put<Animal>("Lion_01", 1300, -280);
        player.Finger.Drag(lion.Position, rosa.Position);
        player.Wait(0.5);
        // A smaller Z is nearer to the viewer.
        Assert.True(lion.Position.Z < rosa.Position.Z);
    }

    [Fact]
    public void A_sleeping_cat_wakes_up_in_a_persons_hand()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        var cat = player.Put<Animal>("OrangeTabbyCat", 1300, -300);
        cat.LightSleep();
        player.Wait(0.5);
        player.Finger.Drag(cat.face!.Position, rosa.leftReach!.Position);
        player.Wait(1);
        // The drop at the left reach must end in the left hand, and the state changes from Sleep
        // to Hold without a tap.
        Assert.Same(rosa.LeftHand, cat.Holder);
        Assert.Equal(AnimalState.Hold, cat.CurrentState);
    }

    [Theory]
    [InlineData("Rosa")]
    [InlineData("Mimi")]
    [InlineData("Bo")]
    public void People_hold_animals_beside_their_head(string name)
    {
        var person = player.Put<Human>(name, 1000, -300);
        var head = player.Get<Sprite>($"{name}/headSprite");
        foreach (string held in new[] { "OrangeTabbyCat", "Duck_01", "Frog_01" })
        {
            foreach (var hand in new[] { person.LeftHand!, person.RightHand! })
            {
                var animal = player.Put<Animal>(held, 600, -300);
                hand.Take(animal, playAnimate: false);
                player.Wait(1);
                // Half the width of the drawn head. The scale may be negative on a mirrored head,
                // hence the absolute value: a picture 120 wide at scale -0.5 gives 30, and the
                // face must be more than 30 from the middle of the head.
                float edge = head.picture!.Bounds.Size.X / 2 * MathF.Abs(head.Object.Scale.X);
                Assert.True(MathF.Abs(FaceOf(animal).X - head.Position.X) > edge, $"{name}'s head hides the face of {held}");
                // Frees the hand and takes away the animal, so that only one animal at a time is
                // measured.
                animal.Remove();
                player.Wait(0.1);
            }
        }
    }

    [Fact]
    public void Animals_sleep_at_their_time_of_day_and_a_tap_wakes_them()
    {
        var cat = player.Put<Animal>("OrangeTabbyCat", 800, -300);
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        var owl = player.Put<Animal>("Owl", 1200, -300);
        Assert.Equal("Idle Idle Sleep", StatesOf(cat, hen, owl));

        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        // The waits of 1.9 and 0.2 seconds enclose the moment of change: nothing may happen before
        // 1.9 seconds, and everything must have happened by 2.1.
        player.Wait(1.9);
        Assert.Equal("Idle Idle Sleep", StatesOf(cat, hen, owl));
        player.Wait(0.2);
        Assert.Equal("Sleep Sleep Idle", StatesOf(cat, hen, owl));

        player.Finger.Tap("Chicken_01");
        player.Frames(1);
        // The tap wakes the hen alone; the cat beside her sleeps on.
        Assert.Equal("Sleep Idle Idle", StatesOf(cat, hen, owl));

        GameManager.SwitchTimeCycle(DayNightCycle.Day, true);
        player.Wait(2.1);
        // The hen, already awake, stays so at daybreak, while the owl goes back to sleep.
        Assert.Equal("Idle Idle Sleep", StatesOf(cat, hen, owl));
    }

    /// <summary>The extents (left, right, bottom, top) of a 100 x 60 body that is offset by (10, 4) and turned.</summary>
    [Theory]
    [InlineData(0, 1, "40 60 26 34")]
    [InlineData(0, -1, "60 40 26 34")]
    [InlineData(90, 1, "34 26 40 60")]
    [InlineData(90, -1, "26 34 40 60")]
    [InlineData(270, 1, "26 34 60 40")]
    [InlineData(180, 1, "60 40 34 26")]
    [InlineData(180, -1, "40 60 34 26")]
    [InlineData(45, 1, "40 60 26 34")]
    public void Extents_follow_offset_rotation_and_mirroring(float turn, int direction, string sides)
    {
        var lumi = player.Put<Spirit>("LampFairy_01", 1000, 0);
        // Half the body is 50 by 30. Unturned, the offset (10, 4) gives left 50 - 10 = 40, right
        // 60, bottom 30 - 4 = 26 and top 34. A turn of 90 degrees swaps the halves and makes the
        // offset (-4, 10): left 34, right 26, bottom 40, top 60. Direction -1 then swaps left and
        // right. A turn of 45 degrees counts as none.
        lumi.objectSize = new(100, 60, 10);
        lumi.offsets.idle = new(10, 4);
        lumi.rotations.idle = turn;
        lumi.Flip(direction, false);
        float[] found = [lumi.GetLeftExtents(false), lumi.GetRightExtents(false), lumi.GetBottomExtents(false), lumi.GetTopExtents(false)];
        // Compared as text, so the extents must be exact whole numbers; a rounding error would
        // show as extra digits.
        Assert.Equal(sides, string.Join(' ', found));
    }

    /// <summary>
    /// Joins the states in the order of the arguments, so that one string shows the whole group
    /// when a check fails.
    /// </summary>
    private static string StatesOf(params Animal[] animals) => string.Join(' ', animals.Select(animal => animal.CurrentState));

    /// <summary>
    /// Asks the collider itself, so things that lie in front of the creature don't matter, as they
    /// would for a tap.
    /// </summary>
    private static bool IsTouchedAt(Character creature, Vector2 at) => creature.objectCollider.Contains(at);

    private static Vector2 FaceOf(Character creature) => Flat(creature.face!);

    private static Vector2 Flat(Component part) => new(part.Position.X, part.Position.Y);

    /// <summary>The part of the room that its body covers while it holds still.</summary>
    private static Box DrawnBox(Character creature)
    {
        // The body is the sprite found upwards from the face, so a creature without a face can't
        // be measured.
        var drawing = creature.face!.Object.GetInParents<Sprite>()!;
        var body = drawing.Object;
        var (min, max) = drawing.picture!.Bounds;
        // The middle of the picture need not be the origin of the body. With bounds from (-20, 0)
        // to (60, 100), a scale of 0.5 and the body at (0, 10), the middle is (20, 50) * 0.5 + (0,
        // 10) = (10, 35), and the box is 40 by 50.
        var middle = new Vector2(body.LocalPosition.X, body.LocalPosition.Y) + (min + max) / 2 * body.LocalScale;
        // The creature's own scale moves or mirrors the middle but does not change the size, so
        // this holds for creatures at scale 1 or -1.
        return Box.Around(Flat(creature) + middle * creature.Object.LocalScale, (max - min) * body.LocalScale);
    }
}
