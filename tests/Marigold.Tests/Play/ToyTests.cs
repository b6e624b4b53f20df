/*
 * Tries out toys and instruments: pictures that change on a tap, vehicles with passengers,
 * swimming rings, music and items that open. A test puts its objects into an empty room, acts with
 * the finger or places them directly with AddChild, Take or Enter, then reads state, picture or
 * sound after a wait. Many cases combine two actions, such as a tap and a drag, because the end of
 * one must not undo the other. PictureAfterTap is the shared way to tap an item and read its
 * picture.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Toys with tricks, toys to ride on, and instruments.</summary>
public class ToyTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_tap_toggles_a_dolls_picture_but_not_on_a_hook()
    {
        var doll = player.Put<Item_Toy>("CatDoll_01", 1100, -250);
        // The two calls run from left to right, so the first tap shows the happy picture and the
        // second brings the plain one back.
        Assert.Equal(("CatDoll_01_Happy", "CatDoll_01"), (PictureAfterTap(doll), PictureAfterTap(doll)));
        Assert.Contains("cat", player.PlayedSounds);
        // The doll shows its plain picture at this point, so a tap that still worked on the hook
        // would be seen as the happy one.
        doll.Enter(ObjectState.Hang, playAnimate: false);
        Assert.Equal("CatDoll_01", PictureAfterTap(doll));
    }

    /// <summary>Tables and hands put a touched item back into its place. That must not end the action that the tap started.</summary>
    [Fact]
    public void Items_respond_to_taps_on_a_table_and_in_a_hand()
    {
        var table = player.Furnish("Table", 1500, -300).GetInChildren<KeepSpot>()!;
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        var block = player.Put<Item_Toy>("AbcBlock", 900, -300);
        table.AddChild(block, playAnimate: false);
        Assert.Equal("AbcBlock_B", PictureAfterTap(block));

        var candle = player.Put<Item>("AntiqueCandlestick", 900, -300);
        rosa.LeftHand!.Take(candle, playAnimate: false);
        Assert.Equal("AntiqueCandlestick_Lit", PictureAfterTap(candle));
    }

    /// <summary>One of several tricks is always chosen, by weight. A single trick may fail by its chance.</summary>
    [Theory]
    [InlineData(0, 100, "AbcBlock_B")]
    [InlineData(100, 0, "AbcBlock_C")]
    [InlineData(0, null, "AbcBlock")]
    public void Tricks_are_chosen_by_their_chances(float first, int? second, string shown)
    {
        var block = player.Put<Item_Toy>("AbcBlock", 1100, -250);
        // Builds a trick whose one action swaps the block's picture for the given letter, so the
        // picture tells which trick was chosen.
        ToyEffect Trick(string letter, float chance) => new()
        {
            chance = chance,
            actions = [new() { type = ActionType.SetSpriteImage, spriteReference = block.sprite, texture2dStringValue = new() { Name = $"AbcBlock_{letter}" } }],
        };
        // Weights of 0 and 100 make the random choice certain: 0 and 100 give B, 100 and 0 give C.
        // With null there is a single trick of chance 0, which fails, and the block keeps its
        // first picture.
        block.toyEffectsData = second is null ? [Trick("C", first)] : [Trick("C", first), Trick("B", second.Value)];
        Assert.Equal(shown, PictureAfterTap(block));
    }

    [Fact]
    public void A_carriage_on_a_table_keeps_its_passenger_but_does_not_drive()
    {
        var table = player.Furnish("Table", 900, -300).GetInChildren<KeepSpot>()!;
        var carriage = player.Put<Item_Toy>("DuchessCarriage", 1300, -250);
        var kim = player.Put<Human>("Kim", 600, -300);
        player.Finger.Drag("Kim", new Vector3(1300, -70, 0));
        // Kim needs time to sit down, so that the carriage has its passenger before it goes onto
        // the table.
        player.Wait(3);
        table.AddChild(carriage, playAnimate: true);
        player.Wait(1);
        // The table holds the carriage while Kim's parents still lead to the carriage, so moving
        // it did not put the passenger out.
        Assert.Equal((table, carriage), (carriage.Holder, kim.Object.Parent!.GetInParents<Item_Toy>()));

        float place = carriage.Position.X;
        player.Finger.Tap("Kim"); // the passenger sits down again
        player.Wait(2);
        // The place is compared exactly, as the carriage must not move at all on the table.
        Assert.Equal((table, place), (carriage.Holder, carriage.Position.X));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_doll_hops_only_where_it_lies_loose(bool isInSpot)
    {
        var doll = player.Put<Item_Toy>("BearDoll_01", 1300, -250);
        if (isInSpot)
        {
            player.Furnish("AnythingSpot", 900, -250).Get<IdleSpot>()!.AddChild(doll, playAnimate: false);
        }
        // Measured after the doll is in its spot, because AddChild may move it.
        float ground = doll.Position.Y;
        player.Finger.Tap(doll.Position);
        // Catches the doll in the middle of its hop; after a longer wait it could be back on the
        // ground.
        player.Wait(0.2);
        Assert.Equal(isInSpot, doll.Position.Y == ground);
        // The picture changes in both cases, so the tap did reach the doll and only the hop was
        // held back.
        Assert.Equal("BearDoll_01_Happy", doll.sprite.PictureName);
    }

    /// <summary>An item that is taken off a table faces left again.</summary>
    [Fact]
    public void A_clockwork_mouse_runs_forwards_after_it_was_on_a_table()
    {
        var table = player.Furnish("Table", 1100, -300).GetInChildren<KeepSpot>()!;
        var mouse = player.Put<Item_Toy>("ClockworkMouse", 800, -300);
        player.Finger.Tap(mouse.Position);
        player.Wait(2);
        // The mouse has run once before it goes onto the table, so its direction has already been
        // changed by a run when the table takes it.
        table.AddChild(mouse, playAnimate: false);
        player.Finger.Drag(mouse.Position, new Vector3(900, -300, 0));
        player.Wait(1);
        player.Finger.Tap(mouse.Position);
        player.Wait(1);
        // Put down at X 900, the mouse must have passed 950, so it ran to the right. The negative
        // scale mirrors its picture, which otherwise faces left, so it doesn't run backwards.
        Assert.Equal((true, true), (mouse.Position.X > 950, mouse.Object.LocalScale.X < 0)); // to the right
    }

    [Fact]
    public void A_carriage_drives_its_passenger_who_gets_off_when_it_is_removed()
    {
        var carriage = player.Put<Item_Toy>("DuchessCarriage", 1300, -250);
        var kim = player.Put<Human>("Kim", 900, -300);
        player.Finger.Drag("Kim", new Vector3(1300, -70, 0));
        player.Wait(0.8);
        Assert.Equal(ObjectState.Sit, kim.State);
        // Taken once Kim is seated; the drive is measured from here.
        float place = carriage.Position.X;
        player.Wait(2.5);
        // The last argument is a tolerance: the carriage must be more than 50 away from where it
        // was, and Kim within 20 of it.
        Assert.NotEqual(place, carriage.Position.X, 50f);
        Assert.Equal(carriage.Position.X, kim.Position.X, 20f);

        // Removed with Kim still aboard. The passenger must not vanish with the carriage, but end
        // up active, without a holder and idle.
        carriage.Remove();
        player.Wait(2);
        Assert.Equal((true, null, ObjectState.Idle), (kim.Object.IsActive, kim.Holder, kim.State));
    }

    [Fact]
    public void A_swimming_ring_in_the_pool_can_carry_a_person()
    {
        player.Furnish("SwimmingPool", 1100, -310);
        var ring = player.Put<Item>("SunflowerLifering", 1500, -330);
        var felix = player.Put<Human>("Felix", 800, -330);
        player.Finger.Drag("SunflowerLifering", new Vector3(1100, -200, 0));
        // The ring must be afloat before Felix is dropped onto it, as his target is worked out
        // from where the ring is then.
        player.Wait(1);
        player.Finger.Drag("Felix", ring.Position + new Vector3(0, 130, 0));
        player.Wait(1);
        Assert.Equal((ItemState.Float, ObjectState.Sit), (ring.CurrentState, felix.State));

        // A touch on a seated person lifts him for a moment. He must sit down in the ring again
        // and not end up in the water.
        player.Finger.Tap(felix.points.head!.Position);
        player.Wait(1);
        Assert.Equal(ObjectState.Sit, felix.State);
    }

    [Fact]
    public void A_swimming_ring_can_be_carried_along_with_its_passenger()
    {
        var ring = player.Put<Item>("SunflowerLifering", 900, -250);
        var rosa = player.Put<Human>("Rosa", 1200, -250);
        ring.Object.GetInChildren<SitSpot>()!.AddChild(rosa, playAnimate: false);
        // Grabs the ring by its front part, so the drag moves the ring and not Rosa, who sits in
        // it.
        player.Finger.Drag("SunflowerLifering/front", new Vector3(1200, -200, 0));
        Assert.Equal(ObjectState.Sit, rosa.State);
        Assert.Equal(1200, ring.Position.X, 20f);
    }

    /// <summary>Squeezed, the duck is covered in foam for a moment; in the water, always.</summary>
    [Fact]
    public void A_duck_thrown_into_the_pool_right_after_a_tap_has_foam_only_in_the_water()
    {
        player.Furnish("SwimmingPool", 1100, -310);
        var duck = player.Put<Item_Toy>("SqueezeDuck", 1500, -330);
        player.Finger.Tap("SqueezeDuck");
        // Quick enough to reach the water before the foam of the tap is over. When that ends, it
        // must not take away the foam that the water gives.
        player.Finger.Drag("SqueezeDuck", new Vector3(1100, -200, 0), 0.2);
        player.Wait(1);
        Assert.Equal((ItemState.Float, "SqueezeDuck_Happy"), (duck.CurrentState, duck.sprite.PictureName));
        player.Finger.Drag("SqueezeDuck", new Vector3(1500, -330, 0));
        player.Wait(1);
        // Out of the water the duck returns to its plain picture, so the foam doesn't outlast the
        // bath.
        Assert.Equal("SqueezeDuck", duck.sprite.PictureName);
    }

    [Fact]
    public void A_violin_plays_while_held_and_pleases_those_nearby()
    {
        var rosa = player.Put<Human>("Rosa", 1100, -300);
        player.Put<Animal>("OrangeTabbyCat", 1300, -300);
        var violin = player.Put<Item_MusicInstrument>("Violin_01", 900, -300);
        // Makes the reaction certain, so that the test doesn't depend on luck.
        violin.triggerEmotionChance = 100;
        rosa.LeftHand!.Take(violin, playAnimate: false);
        player.Wait(1);
        Assert.True(violin.IsPlayingMusic);
        // The tune is picked from two, so either will do.
        Assert.Contains(player.PlayedSounds, static sound => sound is "violin-song" or "violin-dance");
        rosa.RightHand!.Take(violin, playAnimate: false); // starts another tune
        player.Wait(1.5);
        // The new tune has played for 1.5 s, but 2.5 s have passed since the first began. Joy at
        // this point would mean that the time of the first tune was counted too; it must come
        // within the next second.
        Assert.DoesNotContain("pet-joy", player.PlayedSounds);
        player.Wait(1);
        Assert.Contains("pet-joy", player.PlayedSounds);

        rosa.RightHand.Drop(playAnimate: true);
        player.Wait(0.5);
        // Both are checked, as the violin could count as silent while its sound plays on.
        Assert.False(violin.IsPlayingMusic || violin.AudioSource.IsPlaying);

        rosa.LeftHand.Take(violin, playAnimate: false);
        Assert.True(violin.IsPlayingMusic);
        // The violin leaves the room in Rosa's hand without being dropped, and this has to stop
        // the music too.
        GameManager.GetPlayScreen()!.dockPanel!.Add(rosa, playAnimate: true);
        player.Wait(0.5);
        Assert.False(violin.IsPlayingMusic || violin.AudioSource.IsPlaying);
    }

    [Fact]
    public void A_rider_plays_on_while_the_horse_is_carried()
    {
        var horse = player.Put<Item_RideOnToy>("RockingHorse", 1000, -300);
        var mimi = player.Put<Human>("Mimi", 700, -290);
        var guitar = player.Put<Item_MusicInstrument>("Guitar_01", 700, -290);
        horse.Object.GetInChildren<SitSpot>()!.AddChild(mimi, playAnimate: false);
        mimi.LeftHand!.Take(guitar, playAnimate: false);
        // Off the horse's centre, so that the finger takes hold of the horse and not of Mimi on
        // its back.
        player.Finger.Hold(horse.Position + new Vector3(75, -50, 0));
        player.Finger.MoveTo(new Vector3(1200, -200, 0));
        Assert.True(horse.IsDragging && guitar.IsPlayingMusic);
        Assert.False(mimi.anim.GetBool("isPutLeftHandUp") || mimi.anim.GetBool("isPutRightHandUp"), "Mimi reaches for her own horse.");
    }

    [Fact]
    public void A_music_box_plays_on_after_a_quick_second_tap_and_when_it_is_moved()
    {
        var box = player.Put<Item_Toy>("XmasMusicBox", 1100, -250);
        player.Finger.Tap("XmasMusicBox");
        player.Wait(0.1);
        player.Finger.Tap("XmasMusicBox");
        player.Finger.Drag("XmasMusicBox", (0, -200));
        // A toggle would have stopped the tune at the second tap. It must still play and loop,
        // also after the drag.
        Assert.True(box.AudioSource is { IsPlaying: true, loop: true });
    }

    [Theory]
    [InlineData("BeachBall_01", true)]
    [InlineData("BearDoll_02", false)]
    public void Only_a_ball_bounces_when_it_lands(string name, bool jumps)
    {
        var toy = player.Put<Item>(name, 960, -280);
        player.Finger.Drag(name, new Vector3(960, 100, 0));
        // Waits for the moment of landing, from which the next 0.15 s are counted. The bounce is
        // short, so a later look could miss it.
        player.Until(() => toy.IsNoGravity);
        player.Wait(0.15);
        // The bounce moves the inner carryMotion object while the toy's own position stays at the
        // landing place, so the gap between them shows the jump. It must be more than 20.
        Assert.Equal(jumps, toy.carryMotion!.Object.Position.Y > toy.Position.Y + 20);
    }

    /// <summary>The size must not jump between two frames, and the foot must stay on the floor.</summary>
    [Theory]
    [InlineData("MiniToy_01")]
    [InlineData("Book_02")]
    [InlineData("Chest_01")]
    public void Items_open_smoothly(string name)
    {
        var thing = player.Put<Item>(name, 1100, -250);
        player.Wait(0.5);
        // Holds the bounds of the previous frame, and is replaced in every round below, so the
        // limits apply to one frame's change and not to the whole opening.
        var before = thing.sprite.BoundsInRoom();
        float closed = before.Size.X * before.Size.Y;
        player.Finger.Tap(thing.Position);
        for (int frame = 0; frame < 40; frame++)
        {
            player.Frames(1);
            var now = thing.sprite.BoundsInRoom();
            // From a height of 100, the next frame may show between 70 and 140.
            Assert.InRange(now.Size.Y / before.Size.Y, 0.7f, 1.4f);
            Assert.InRange(now.Min.Y - before.Min.Y, -12, 12);
            before = now;
        }
        // By now this holds the last frame. Its area must exceed the closed one by a fifth, say
        // more than 12000 after 10000, or an item that never opened would pass as smooth.
        Assert.True(before.Size.X * before.Size.Y > closed * 1.2f);
    }

    /// <summary>
    /// Taps the item where it is now and waits 1.2 s for the action to finish, so calls in a row
    /// count as separate taps.
    /// </summary>
    private string PictureAfterTap(Item toy)
    {
        player.Finger.Tap(toy.Position);
        player.Wait(1.2);
        return toy.sprite.PictureName;
    }
}
