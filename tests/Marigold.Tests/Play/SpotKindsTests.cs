/*
 * Furnishes an empty room with one or more pieces, brings guests to their spots and checks who
 * holds whom, in which state and at which place. Guests arrive in two ways: by finger, which runs
 * through detection, refusal and pushing out, or by AddChild, which seats them directly to prepare
 * a scene. Time passes only when the player waits or acts, so most checks follow a wait that lets
 * movements finish. Many tests share one rule: a refused or additional guest must not cover one
 * who is already there. HeightOf, Drag and AddWater at the end serve several tests.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>What each kind of spot takes, refuses and does with its guests.</summary>
public class SpotKindsTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for each case, so each one starts in its own empty
    /// room.
    /// </summary>
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// A state means that the spot must take the guest and put it in that state, and null means
    /// that it must refuse. The pool shows that the state also depends on the guest: the turtle
    /// swims, the toy duck floats and the key sinks.
    /// </summary>
    [Theory]
    [InlineData("Chair", "Rosa", ObjectState.Sit)]
    [InlineData("Chair", "Mimi", ObjectState.Sit)]
    [InlineData("Chair", "Bo", ObjectState.Sit)]
    [InlineData("Chair", "OrangeTabbyCat", ObjectState.Sit)]
    [InlineData("Chair", "Apple", null)]
    [InlineData("CloudBed", "Rosa", ObjectState.Sleep)]
    [InlineData("CloudBed", "OrangeTabbyCat", ObjectState.Sleep)]
    [InlineData("CloudBed", "Apple", null)]
    [InlineData("DogBasket", "ShibaDog", ObjectState.Sleep)]
    [InlineData("DogBasket", "Rosa", null)]
    [InlineData("BellPerch", "BlueBird", ObjectState.Cling)]
    [InlineData("BellPerch", "ShibaDog", null)]
    [InlineData("KeyHook", "AppleKey", ObjectState.Hang)]
    [InlineData("KeyHook", "Apple", null)]
    [InlineData("SwimmingPool", "Turtle_01_Baby", ObjectState.Swim)]
    [InlineData("SwimmingPool", "OrangeTabbyCat", null)]
    [InlineData("SwimmingPool", "SqueezeDuck", ObjectState.Float)]
    [InlineData("SwimmingPool", "AppleKey", ObjectState.Sink)]
    [InlineData("Bookshelf", "Book_01", ObjectState.Custom)]
    [InlineData("Bookshelf", "Apple", null)]
    [InlineData("PlantStand", "Lily", ObjectState.Custom)]
    [InlineData("PlantStand", "Apple", null)]
    public void Spots_take_suitable_guests_and_refuse_all_others(string furniture, string guest, ObjectState? state)
    {
        var spot = player.Furnish(furniture, 900, HeightOf(furniture)).GetInChildren<HoldingSpot>()!;
        var thing = player.Put<DraggableObject>(guest, 1250, -290);
        Drag(thing, over: spot);

        // One comparison covers both outcomes: held when a state is expected, not held when it is
        // null.
        Assert.Equal(state is not null, thing.Holder == spot);
        if (state is null)
        {
            Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (thing.DraggableMode, thing.State));
            // Refusal alone isn't enough. The guest must also have left the area which the spot
            // keeps free.
            Assert.False(spot.pushOut.IsOverlappingExtent(thing));
            return;
        }
        Assert.Equal((DraggableMode.Child, state), (thing.DraggableMode, thing.State));
        // A tap briefly picks the guest up, so it has to find its way back to the same spot and
        // state within the wait.
        player.Finger.Tap(thing.Position);
        player.Wait(0.8);
        Assert.True(thing.Holder == spot && thing.State == state);

        player.Finger.Drag(thing.Position, new Vector3(1300, -200, 0));
        player.Wait(1);
        Assert.True(thing is { Holder: null, State: ObjectState.Idle });
    }

    /// <summary>When a character is held by the head, the feet are far below the spot, perhaps even outside the room.</summary>
    [Theory]
    [InlineData("Chair", "Adult")]
    [InlineData("Toilet", "Adult")]
    [InlineData("SwingTree", "Adult")]
    [InlineData("ThroneStairs", "Adult")]
    [InlineData("ThroneStairs", "Baby")]
    [InlineData("PeaBed", "Adult")]
    [InlineData("CloudBed", "Adult")]
    [InlineData("FloatingCloud", "Adult")]
    [InlineData("FloatingCloud", "Baby")]
    [InlineData("SwimmingPool", "Adult")]
    [InlineData("DogBasket", "ShibaDog")]
    public void A_spot_takes_a_guest_held_by_any_part(string furniture, string guest)
    {
        var spot = player.Furnish(furniture, 900, HeightOf(furniture)).GetInChildren<GuestSpot>()!;
        // Each grip is a share of the height, measured from the middle. For a guest 200 tall, 0.45
        // puts the finger 90 above the middle, and as the finger goes to the seat, the middle ends
        // 90 below it.
        foreach (float grip in new[] { 0, 0.3f, -0.3f, 0.45f })
        {
            var character = player.Put<Resident>(guest, 1250, -290);
            player.Finger.Drag(character.Position + new Vector3(0, grip * character.GetSize().Y, 0), spot.GetChildParent().Position);
            Assert.Equal(spot, character.Holder);
            // The spot has to be empty again before the next grip is tried.
            character.Object.Destroy();
        }
    }

    [Fact]
    public void A_guest_touched_in_bed_is_in_front_of_the_blanket_until_released()
    {
        var bed = player.Furnish("PeaBed", 1000, -220).GetInChildren<SleepSpot>()!;
        var rosa = player.Put<Human>("Rosa", 1000, -250);
        bed.AddChild(rosa, playAnimate: false);
        player.Wait(1);
        // Three points on the blanket, converted from room to view coordinates so that their
        // colors can be read from the picture. The colors before the touch are the reference for
        // the two later comparisons.
        Vector2[] places = [.. new Vector2[] { new(900, 10), new(940, 20), new(980, 10) }.Select(player.Stage.Camera!.ToView)];
        var blanket = SoftwareRenderer.ColorsAt(player.Picture, places);
        player.Finger.Press(rosa.Position);
        player.Frames(4);
        // While touched, she still belongs to the bed. Only the drawing order changes, which the
        // colors show.
        Assert.Equal(bed, rosa.Holder);
        Assert.NotEqual(blanket, SoftwareRenderer.ColorsAt(player.Picture, places));
        player.Finger.Lift();
        player.Wait(0.8);
        Assert.Equal(blanket, SoftwareRenderer.ColorsAt(player.Picture, places));
    }

    /// <summary>Right next to one seat, a guest would hide the one in the other.</summary>
    [Theory]
    [InlineData(840)]
    [InlineData(900)]
    [InlineData(930)]
    [InlineData(1000)]
    public void With_two_seats_taken_a_guest_hides_neither(float x)
    {
        // The seats are 160 apart, so no place between them is more than 100 from both. Felix has
        // to end left of 720 or right of 1080, wherever he is dropped. The x inside the lambda is
        // the place of a seat and hides the parameter of the test.
        SitSpot[] seats = [.. new float[] { 820, 980 }.Select(x => player.Furnish("DeckChair", x, -300).GetInChildren<SitSpot>()!)];
        Array.ForEach(seats, seat => seat.AddChild(player.Put<Human>("Rosa", seat.Position.X, -290), playAnimate: false));
        var third = player.Put<Human>("Felix", 1250, -290);
        player.Finger.Drag(third.Position, new Vector3(x, -220, 0));
        player.Wait(1);
        Assert.Null(third.Holder);
        Assert.All(seats, seat => Assert.True(MathF.Abs(third.Position.X - seat.Position.X) > 100, $"at {third.Position.X} Felix hides the guest at {seat.Position.X}"));
    }

    [Fact]
    public void A_guest_refused_by_a_bench_does_not_hide_a_bird_next_to_it()
    {
        var seat = player.Furnish("Bench", 900, -182).GetInChildren<SitSpot>()!;
        var perch = player.Furnish("BellPerch", 1060, -182).GetInChildren<ClingSpot>()!;
        seat.AddChild(player.Put<Human>("Rosa", 900, -290), playAnimate: false);
        var bird = player.Put<Animal>("BlueBird", 1060, -290);
        perch.AddChild(bird, playAnimate: false);
        var felix = player.Put<Human>("Felix", 1250, -290);
        // Felix is dropped 30 to the right of the seat's middle, so the shorter way out leads
        // towards the bird, which is only 160 from the bench. He has to clear both.
        player.Finger.Drag(felix.Position, seat.Position + new Vector3(30, 100, 0));
        player.Wait(1);
        // Neither Rosa nor the bird may lose their place to the newcomer.
        Assert.Equal((seat, perch, null), (seat.ChildObjects[0].Holder, bird.Holder, felix.Holder));
        Assert.True(MathF.Abs(felix.Position.X - bird.Position.X) > 100, $"at {felix.Position.X} Felix hides the bird at {bird.Position.X}");
    }

    [Fact]
    public void A_guest_who_finds_a_saddle_taken_does_not_hide_the_rider()
    {
        // This seat is on an animal, not on furniture, and the same rule has to hold for it.
        var saddle = player.Put<Animal>("GreenDragon_Perfect", 1000, -290).Object.GetInChildren<SitSpot>()!;
        var cat = player.Put<Animal>("OrangeTabbyCat", 700, -290);
        saddle.AddChild(cat, playAnimate: false);
        var felix = player.Put<Human>("Felix", 1400, -290);
        player.Finger.Drag(felix.Position, saddle.Position);
        player.Wait(1);
        Assert.Equal((saddle, null), (cat.Holder, felix.Holder));
        Assert.True(MathF.Abs(felix.Position.X - cat.Position.X) > 100, $"at {felix.Position.X} Felix hides the cat at {cat.Position.X}");
    }

    /// <summary>Felix already stands next to the seat, and would cover Mimi completely.</summary>
    [Fact]
    public void A_refused_guest_who_comes_out_from_behind_another_one_does_not_hide_the_occupant()
    {
        var seat = player.Furnish("Chair", 900, -300).GetInChildren<SitSpot>()!;
        seat.AddChild(player.Put<Human>("Rosa", 900, -290), playAnimate: false);
        // Felix stands 120 to the left of Rosa, and Mimi is dropped between them, 30 to the left
        // of the seat. Leaving Rosa brings her to Felix, and leaving Felix must not bring her back
        // to Rosa.
        player.Put<Human>("Felix", 780, -300);
        var mimi = player.Put<Human>("Mimi", 1250, -290);
        player.Finger.Drag(mimi.Position, new Vector3(870, -200, 0));
        // Longer than in the similar tests, as she may have to move aside more than once.
        player.Wait(3);
        Assert.True(MathF.Abs(mimi.Position.X - seat.Position.X) > 100, $"at {mimi.Position.X} Mimi hides Rosa");
    }

    /// <summary>At this height above the occupant, the place for items refuses Felix before the seat does.</summary>
    [Theory]
    [InlineData("Toilet", 70)]
    [InlineData("Bench", 90)]
    public void A_guest_refused_by_a_place_for_items_does_not_hide_the_occupant(string furniture, float height)
    {
        var seat = player.Furnish(furniture, 900, -182).GetInChildren<SitSpot>()!;
        var rosa = player.Put<Human>("Rosa", 900, -290);
        seat.AddChild(rosa, playAnimate: false);
        var felix = player.Put<Human>("Felix", 1250, -290);
        // The height counts from Rosa's middle after she was seated, so the drop point follows the
        // height of the furniture's seat.
        player.Finger.Drag(felix.Position, rosa.Position + new Vector3(0, height, 0));
        player.Wait(1);
        Assert.True(MathF.Abs(felix.Position.X - rosa.Position.X) > 100, $"at {felix.Position.X} Felix hides Rosa at {rosa.Position.X}");
    }

    [Theory]
    [InlineData("CloudBed")]
    [InlineData("WhisperingTree")]
    public void A_refused_guest_never_hides_the_occupant(string furniture)
    {
        var place = player.Furnish(furniture, 900, -182).GetInChildren<GuestSpot>()!;
        place.AddChild(player.Put<Human>("Rosa", 900, -290), playAnimate: false);
        var second = player.Put<Human>("Felix", 1250, -290);
        player.Finger.Drag(second.Position, place.GetChildParent().Position);
        player.Wait(1);
        Assert.Null(second.Holder);
        var size = second.GetSize();
        // A distance between the middles wouldn't do here. Felix's whole rectangle, at his full
        // size, has to be clear of the spot's extent.
        Assert.False(place.extentCollider.Bounds.Overlaps(Box.Around(second.Position.AsVector2(), new(size.X, size.Y))));
    }

    /// <summary>The third item alone would leave enough of the first visible, but not together with the second.</summary>
    [Fact]
    public void Items_on_a_table_never_fully_hide_each_other()
    {
        var table = player.Furnish("Table", 900, -300).GetInChildren<KeepSpot>()!;
        var things = new List<Item>();
        // The cup comes first and the other two are dropped 40 to its right and 20 to its left, so
        // each would cover a part of it if it stayed where it was dropped.
        foreach (var (name, x) in new[] { ("Cup_01", 890), ("SqueezeDuck", 930), ("Apple", 870) })
        {
            things.Add(player.Put<Item>(name, 1300, -290));
            player.Finger.Drag(things[^1].Position, new Vector3(x, -130, 0));
            player.Wait(1);
            Assert.Equal(table, things[^1].Holder);
        }
        float cup = things[0].Position.X;
        // Range(-3, 7) counts from -3 to 3, which gives seven vertical lines from 30 left to 30
        // right of the cup's middle. At least one must be free of both later items. An item 60
        // wide covers a line that is no more than 30 from its middle.
        Assert.Contains(Enumerable.Range(-3, 7), step => things[1..].TrueForAll(other => MathF.Abs(cup + step * 10 - other.Position.X) > other.GetSize().X / 2));
    }

    /// <summary>The left side stays inside. Otherwise, each tap would move the toy to the other side.</summary>
    [Fact]
    public void A_toy_that_is_wider_than_its_place_stays_when_it_is_tapped()
    {
        var place = player.Furnish("Bench", 900, -250).Find("keepSpot")!.Get<KeepSpot>()!;
        var owl = player.Put<Item>("BigOwlDoll_01", 860, -290);
        place.AddChild(owl, playAnimate: false);
        // The expected middle puts the owl's left side exactly on the left edge of the place. With
        // a place 100 wide at 900 and an owl that reaches 60 to the left, this is 900 - 50 + 60 =
        // 910.
        float left = place.Position.X - place.keepSpace!.Size.X / 2 + owl.GetLeftExtents(false);
        Assert.Equal((place, left), (owl.Holder, owl.Position.X));
        player.Finger.Tap(owl.Position);
        player.Wait(0.7);
        Assert.Equal((place, left), (owl.Holder, owl.Position.X));
    }

    [Fact]
    public void An_item_dropped_on_a_table_above_a_horses_back_stays_there()
    {
        var table = player.Furnish("Table", 1000, -250).GetInChildren<KeepSpot>()!;
        player.Put<Animal>("WhiteHorse_Junior", 1000, -330);
        var cup = player.Put<Item>("Cup_01", 600, -300);
        player.Finger.Drag("Cup_01", table.Position + new Vector3(60, 50, 0));
        // There is no wait before this check, so the choice of the table has to be made at the
        // release.
        Assert.Equal(table, cup.Holder);
    }

    [Fact]
    public void Two_guests_on_a_balcony_stand_apart()
    {
        var place = player.Furnish("PalaceBalcony", 900, 0).GetInChildren<IdleSpot>()!;
        Human[] both = [player.Put<Human>("Rosa", 500, -290), player.Put<Human>("Felix", 700, -290)];
        // Both guests are dropped at the same point, so the place itself has to move them apart.
        foreach (var guest in both)
        {
            player.Finger.Drag(guest.Position, new Vector3(890, 60, 0));
            player.Wait(1);
            Assert.Equal(place, guest.Holder);
        }
        float before = both[0].Position.X;
        Assert.True(MathF.Abs(before - both[1].Position.X) > 60, "the guests hide each other");
        // Rosa is pulled onto Felix, but so briefly that it counts as a tap, and she has to return
        // to her own place. Then Felix leaves. She must not move into the space he frees, so her X
        // is compared with the one from before the tap.
        player.Finger.Press(both[0].Position);
        player.Finger.MoveTo(both[1].Position, 0.15); // a careless tap
        player.Finger.Lift();
        player.Wait(1);
        both[1].ReleaseParent();
        player.Wait(1);
        Assert.Equal(before, both[0].Position.X, 0.1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guest_faces_like_the_seat_and_the_bubble_is_not_mirrored(bool isMirrored)
    {
        var seat = player.Furnish("Chair", 900, -300, isMirrored).GetInChildren<SitSpot>()!;
        // She comes once from the left and once from the right, as the side she comes from must
        // not decide which way she faces on the seat.
        foreach (float from in new float[] { 700, 1250 })
        {
            var rosa = player.Put<Human>("Rosa", from, -290);
            Drag(rosa, over: seat);
            Assert.Equal(seat, rosa.Holder);
            // A negative X scale means mirrored. The guest takes this over from the seat.
            Assert.Equal(isMirrored, rosa.Object.Scale.X < 0);
            rosa.Mind.SetWant(Want.Bed);
            // The bubble belongs to a guest who may be mirrored, but its own scale has to stay
            // positive for its picture to be the right way round.
            Assert.True(rosa.mindDialog.Scale.X > 0);
            rosa.Object.Destroy();
        }
    }

    /// <summary>
    /// Unlike a seat, a perch doesn't turn its guest. Carried from 500 to the perch at 900, the
    /// bird faces right, and from 1300 it faces left. Its picture faces left when it isn't
    /// mirrored, so facing right means a negative scale.
    /// </summary>
    [Theory]
    [InlineData(500, true)]
    [InlineData(1300, false)]
    public void A_bird_on_a_perch_keeps_the_way_it_faces(float from, bool facesRight)
    {
        var perch = player.Furnish("BellPerch", 900, -182).GetInChildren<ClingSpot>()!;
        var bird = player.Put<Animal>("BlueBird", from, -290);
        Drag(bird, over: perch);
        Assert.Equal((perch, facesRight), (bird.Holder, bird.Object.Scale.X < 0));
    }

    [Theory]
    [InlineData("BirdSwing", 200)]
    [InlineData("Chair", -300)]
    public void A_bird_with_a_long_tail_is_in_the_middle_of_its_place(string furniture, float y)
    {
        var spot = player.Furnish(furniture, 900, y).GetInChildren<GuestSpot>()!;
        var bird = player.Put<Animal>("BluePheasant", 900, -290);
        spot.AddChild(bird, playAnimate: false);
        // The head is measured, not the whole picture, whose middle the long tail would shift. The
        // same must hold after the bird falls asleep and its pose changes.
        Assert.Equal(spot.GetChildParent().Position.X, bird.points.head!.Position.X, 20f);
        bird.LightSleep();
        player.Wait(1);
        Assert.Equal(spot.GetChildParent().Position.X, bird.points.head.Position.X, 20f);
    }

    /// <summary>A berry's touch area is larger than the berry, so that the water notices it before it arrives.</summary>
    [Theory]
    [InlineData("SwimmingPool")]
    [InlineData("Pond")]
    public void Small_items_fall_into_the_water_from_any_height(string furniture)
    {
        var water = player.Furnish(furniture, 900, -310).GetInChildren<WaterArea>()!;
        // The berries start in five columns from 760 to 1040, each 11 higher than the one before.
        // Berry 7, for example, is in column 7 % 5 = 2 at X 900 and height 77. The different
        // heights make them reach the surface at different moments of a frame.
        var berries = Enumerable.Range(0, 20).Select(i => player.Put<Item>("Strawberry", 760 + i % 5 * 70, i * 11)).ToList();
        player.Wait(2);
        Assert.All(berries, berry => Assert.Equal(water, berry.Holder));
    }

    [Fact]
    public void An_item_dropped_below_the_shower_head_stays_in_the_shower()
    {
        var inside = player.Furnish("Shower", 900, -182).GetInChildren<IdleSpot>()!;
        player.Finger.Tap("Shower");
        var apple = player.Put<Item>("Apple", 1200, -280);
        // The apple is released 262 above the shower's own position and must end up in the spot
        // inside.
        player.Finger.Drag("Apple", new Vector3(900, 80, 0));
        player.Wait(1);
        Assert.Equal(inside, apple.Holder);
    }

    [Theory]
    [InlineData("PlantStand", "Lily", "place-plant")]
    [InlineData("Bookshelf", "Book_01", "place-paper")]
    [InlineData("Table", "Apple", "place-crisp")]
    public void Placing_an_item_plays_its_sound(string furniture, string thing, string sound)
    {
        var spot = player.Furnish(furniture, 900, -182).GetInChildren<HoldingSpot>()!;
        Drag(player.Put<Item>(thing, 1250, -290), over: spot);
        player.Wait(1);
        Assert.Single(spot.ChildObjects);
        // Single throws unless exactly one such sound was played, so a missing sound fails the
        // test as well as a repeated one.
        Assert.Equal(sound, player.PlayedSounds.Single(heard => heard.StartsWith("place-")));
    }

    [Fact]
    public void Books_stand_in_a_row_and_close_gaps()
    {
        var shelf = player.Furnish("Bookshelf", 900, -182).GetInChildren<KeepBookSpot>()!;
        var books = new[] { "Book_01", "Book_02", "Book_03" }.Select(name => player.Put<Item_Book>(name, 1200, -290)).ToArray();
        foreach (var book in books)
        {
            shelf.AddChild(book, playAnimate: false);
        }
        // Books stand 30 apart, in the order in which they were added.
        Assert.Equal([0, 30, 60], books.Select(PlaceOf));

        player.Finger.Drag(books[0].Position, new Vector3(1200, -290, 0));
        Assert.Null(books[0].Holder);
        // Off the shelf a book shows its cover, while those still on it show their spines.
        Assert.Equal(("Book_01", "Book_02_Spine"), (books[0].sprite.PictureName, books[1].sprite.PictureName));
        shelf.AddChild(books[0], playAnimate: true);
        player.Wait(0.8);
        // The returning book goes to the right end and the other two have moved up, so the first
        // book is now at 60.
        Assert.Equal([60, 0, 30], books.Select(PlaceOf));

        // This takes the book from between the other two. They are 60 apart until PutBack arranges
        // the row again.
        shelf.RemoveChild(books[2], playAnimate: false);
        books[1].Holder!.PutBack(books[1]); // as after a tap, which closes the gap
        player.Wait(0.8);
        Assert.Equal(30, books[0].LocalPosition.X - books[1].LocalPosition.X, 0.1f);

        // Measures from the leftmost of the three books, so it doesn't matter where the row
        // begins. It includes books that aren't on the shelf, so it is of use only while all three
        // are. After a removal, the distance between the two others is taken directly.
        float PlaceOf(Item_Book book) => MathF.Round(book.LocalPosition.X - books.Min(other => other.LocalPosition.X));
    }

    [Fact]
    public void Every_book_fits_on_the_bookshelf_and_stands_on_its_board()
    {
        var shelf = player.Furnish("Bookshelf", 900, -182).GetInChildren<KeepBookSpot>()!;
        var feet = new Dictionary<string, float>();
        // The names come from the templates, so a new book is tested without a change here. Each
        // one is destroyed after its turn and has the shelf to itself.
        foreach (string name in GameTemplates.All.Names.Where(name => name.StartsWith("Book/")))
        {
            var book = player.Put<Item_Book>(name, 1200, -290);
            shelf.AddChild(book, playAnimate: false);
            Assert.True(shelf.ChildObjects.Contains(book), $"the shelf refuses {name}");
            player.Wait(0.5); // until it has stopped swinging
            feet[name] = book.sprite.BoundsInRoom().Min.Y;
            book.Object.Destroy();
        }
        // The first book gives the height of the board, and the feet of the others may differ from
        // it by no more than 1.
        Assert.DoesNotContain(feet, foot => MathF.Abs(foot.Value - feet["Book/Book_01"]) > 1);
    }

    [Fact]
    public void The_last_item_put_on_a_table_is_in_front()
    {
        var table = player.Furnish("Table", 900, -300).GetInChildren<KeepSpot>()!;
        // The items are created in one order and put down in the reverse one. The sorting order
        // must follow the putting down, with 0 for the first and 2 for the last, which is in
        // front.
        var things = new[] { "Cupcake", "Apple", "Carrot" }.Select((name, i) => player.Put<Item>(name, 1150 + i * 90, -290)).Reverse().ToList();
        foreach (var thing in things)
        {
            Drag(thing, over: table);
        }
        Assert.Equal([0, 1, 2], things.Select(thing => thing.sortingGroup.order));
    }

    [Fact]
    public void A_character_prefers_a_seat_to_the_nearer_ground()
    {
        var ground = player.Furnish("AnythingSpot", 900, -300).GetInChildren<IdleSpot>()!;
        var seat = player.Furnish("Chair", 930, -300).GetInChildren<SitSpot>()!;
        // Both rounds drop Rosa exactly on the middle of the ground's detector, 30 from the chair.
        // In the first she must still get the seat. In the second the seat is gone and the ground
        // takes her, which shows that it would have accepted her before.
        foreach (var expected in new HoldingSpot[] { seat, ground })
        {
            var rosa = player.Put<Human>("Rosa", 1250, -290);
            player.Finger.Drag(rosa.Position, ground.detector.Position);
            Assert.Equal(expected, rosa.Holder);
            rosa.Object.Destroy();
            seat.Object.Destroy(); // now only the ground is left
        }
    }

    /// <summary>Two spots overlap, and each takes only what the other refuses.</summary>
    [Fact]
    public void Overlapping_spots_can_both_have_guests()
    {
        var chair = player.Furnish("Chair", 800, -300);
        var nest = player.Furnish("DragonNest", 1200, -182);
        var (bear, rosa) = (player.Put<Item>("BearDoll_01", 660, -290), player.Put<Human>("Rosa", 540, -290));
        var (egg, dragon) = (player.Put<Item>("BlueStarDragonEgg", 960, -290), player.Put<Animal>("CloudDragon_Baby", 1060, -290));
        // At the chair the item is placed first, at the nest the animal, so both orders are
        // covered. The spot that is already in use must not keep the other from taking its guest.
        Drag(bear, over: chair.GetInChildren<KeepSpot>()!);
        Drag(rosa, over: chair.GetInChildren<SitSpot>()!);
        Drag(dragon, over: nest.GetInChildren<IdleSpot>()!);
        Drag(egg, over: nest.GetInChildren<KeepSpot>()!);
        Assert.Equal(["KeepSpot", "SitSpot", "IdleSpot", "KeepSpot"], new DraggableObject[] { bear, rosa, dragon, egg }.Select(guest => guest.Holder?.GetType().Name));
    }

    [Fact]
    public void A_throne_glows_while_it_is_occupied()
    {
        var throne = player.Furnish("ThroneStairs", 900, -182).GetInChildren<Chair>()!;
        var mouse = throne.Object.Parent!.Find("mouse")!;
        var rosa = player.Put<Human>("Rosa", 1300, -290);
        // Seated without animation, she switches the glow on and the mouse off at once, and no
        // sound is heard. The sound belongs to the animated way, which is tested at the end.
        throne.sitSpot.AddChild(rosa, playAnimate: false);
        Assert.True(throne.sittingLoopEffect!.playWhenShown);
        Assert.False(mouse.IsActive);
        Assert.DoesNotContain("sit", player.PlayedSounds);

        rosa.ReleaseParent();
        Assert.False(throne.sittingLoopEffect.playWhenShown);
        Assert.True(mouse.IsActive);
        throne.sitSpot.AddChild(rosa, playAnimate: true);
        player.Wait(0.6);
        Assert.Contains("sit", player.PlayedSounds);
    }

    [Fact]
    public void Of_three_people_dropped_at_once_one_sits_and_two_stand_aside()
    {
        var seat = player.Furnish("Chair", 900, -300).GetInChildren<SitSpot>()!;
        string[] names = ["Rosa", "Felix", "Mimi"];
        var people = names.Select((name, i) => player.Put<Human>(name, new[] { 600, 1150, 1300 }[i], -290)).ToArray();
        Hand[] fingers = [player.Finger, player.SecondFinger, player.Mouse];
        // All three are held at the same time before any of them moves. Their targets are only 20
        // apart in X and 50 in Y, all close to the seat.
        for (int i = 0; i < fingers.Length; i++)
        {
            fingers[i].Press(people[i].Position);
        }
        player.Wait(0.3);
        for (int i = 0; i < fingers.Length; i++)
        {
            fingers[i].MoveTo(people[i].Position with { X = 870 + i * 20, Y = -240 + i * 50 }, 0.2);
        }
        // The hands are lifted without a wait in between, so the seat has to decide among guests
        // who arrive together.
        foreach (var finger in fingers)
        {
            finger.Lift();
        }
        player.Wait(2);
        Assert.Single(seat.ChildObjects);
        // Who gets the seat is left open. The two others must be loose, outside the area the seat
        // keeps free, and more than 100 from the seated one.
        Assert.All(people.Except(seat.ChildObjects), loose =>
        {
            Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (loose.DraggableMode, loose.State));
            Assert.False(seat.pushOut.IsOverlappingExtent(loose));
            Assert.True(MathF.Abs(loose.Position.X - seat.Position.X) > 100, "the seated guest is hidden");
        });
    }

    /// <summary>The player may seat a saved passenger of the magic carriage elsewhere before the carriage appears again.</summary>
    [Fact]
    public void A_spot_that_appears_later_does_not_lock_a_starter_who_sits_elsewhere()
    {
        var late = player.Stage.CopyInactive(GameTemplates.All.Find("AnythingSpot")!, World.CurrentArea!.EnvironmentParent).Get<IdleSpot>()!;
        var seat = player.Furnish("Chair", 900, -300).GetInChildren<SitSpot>()!;
        var rosa = player.Put<Human>("Rosa", 900, -290);
        // The spot is still inactive when it gets Rosa, and the chair takes her before it is
        // switched on. When it appears, it must not claim or lock her on the strength of the
        // earlier call.
        late.AddChild(rosa, playAnimate: false);
        seat.AddChild(rosa, playAnimate: false);
        late.Object.SetActive(true);
        player.Wait(0.1);
        Assert.Equal((seat, DraggableMode.Child), (rosa.Holder, rosa.DraggableMode));
    }

    [Fact]
    public void A_returning_item_waits_until_its_spot_is_free()
    {
        var spot = player.Stage.CopyInactive(GameTemplates.All.Find("HatStand")!, World.CurrentArea!.EnvironmentParent).Get<KeepSpot>()!;
        (spot.recycleStarterItem, spot.autoDropOldestItem) = (true, true);
        spot.Position = new(900, -100, 0);
        var first = player.Put<Item>("Apple", 900, -100);
        // The apple is put below the spot before the spot is switched on, which makes it the
        // starter item that comes back later.
        first.Object.SetParent(spot.GetChildParent());
        spot.Object.SetActive(true);
        player.Wait(0.2);
        Assert.Equal([first], spot.ChildObjects);

        first.Remove();
        var (second, third) = (player.Put<Item>("Carrot", 1200, -290), player.Put<Item>("Cupcake", 1300, -290));
        spot.AddChild(second, playAnimate: false);
        player.Wait(2);
        // The cupcake drives out the carrot, since the oldest item is dropped when a new one
        // comes. The apple has had two seconds to return, but must not be there as long as the
        // spot is in use.
        spot.AddChild(third, playAnimate: false);
        Assert.Equal([third], spot.ChildObjects);

        // Once the last item is gone, the apple is back within a tenth of a second.
        third.Object.Destroy();
        player.Wait(0.1);
        Assert.Equal([first], spot.ChildObjects);
    }

    [Fact]
    public void A_returning_item_that_finds_a_guest_in_its_spot_lands_in_front_of_it()
    {
        var spot = player.Stage.CopyInactive(GameTemplates.All.Find("AnythingSpot")!, World.CurrentArea!.EnvironmentParent).Get<IdleSpot>()!;
        spot.recycleStarterItem = true;
        spot.Position = new(900, -182, 0);
        var apple = player.Put<Item>("Apple", 900, -182);
        apple.Object.SetParent(spot.GetChildParent());
        spot.Object.SetActive(true);
        player.Wait(0.2);
        Assert.Equal([apple], spot.ChildObjects);

        apple.Remove();
        player.Frames(2);
        // Rosa takes the spot only two frames after the apple was removed. The apple still comes
        // back, but has to end loose, visible and outside the area around her, and she keeps her
        // place.
        var rosa = player.Put<Human>("Rosa", 900, -290);
        spot.AddChild(rosa, playAnimate: false);
        player.Wait(2);
        Assert.Equal([rosa], spot.ChildObjects);
        Assert.Equal((true, null, DraggableMode.Normal), (apple.Object.IsActive, apple.Holder, apple.DraggableMode));
        Assert.False(spot.pushOut.IsOverlappingExtent(apple));
    }

    [Fact]
    public void A_cloud_catches_what_falls_until_it_is_full()
    {
        var cloud = player.Furnish("FloatingCloud", 900, 40).GetInChildren<IdleSpot>()!;
        foreach (string name in new[] { "Apple", "Bo", "OrangeTabbyCat", "SqueezeDuck" })
        {
            // NormalMode lets go of the object at 260, well above the cloud, so that it falls onto
            // it without a finger.
            player.Put<DraggableObject>(name, 900, 260).NormalMode();
            player.Wait(1.5);
        }
        // The cloud has room for three. The toy duck comes fourth and must fall past them to the
        // floor, which the last check confirms by its feet.
        Assert.Equal(["Apple", "Bo", "OrangeTabbyCat"], cloud.ChildObjects.Select(guest => guest.Object.Name));
        Assert.All(cloud.ChildObjects, guest => Assert.Equal((true, 1f), (guest.shadow!.Object.IsActive, guest.shadow.color.A)));
        Assert.InRange(player.Get<Item>("SqueezeDuck").GetBasePosition().Y, Floor.BottomLine, Floor.Line);
    }

    [Fact]
    public void An_item_that_is_flicked_away_does_not_return_to_the_cloud()
    {
        var cloud = player.Furnish("FloatingCloud", 900, 40).GetInChildren<IdleSpot>()!;
        (cloud.autoAddOnTrigger, cloud.pushOut.autoBlockOnTrigger) = (false, false); // as for an apple that lands just beside the cloud
        var rosa = player.Put<Human>("Rosa", 900, -290);
        cloud.AddChild(rosa, playAnimate: false);
        var apple = player.Put<Item>("Apple", 1200, -290);
        // Dropped from the hand of a guest on the cloud, the apple starts within the cloud's
        // reach, without having been placed there by a finger.
        rosa.RightHand!.Take(apple, playAnimate: false);
        rosa.RightHand.Drop(playAnimate: true);
        player.Wait(0.3); // it has landed, but the cloud hasn't taken it yet
        player.Finger.Press(apple.Position);
        // The quick pull away must count as a wish to remove it, not as a tap that puts it back.
        player.Finger.MoveTo(new Vector3(500, -250, 0), 0.1);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Null(apple.Holder);
    }

    [Fact]
    public void Swimmers_are_in_rows_with_the_lowest_in_front()
    {
        var water = AddWater();
        // The feet are in the lowest row, in the middle one and far above the water. The last duck
        // is therefore put in the highest row instead of staying at 400.
        foreach (float foot in new float[] { -120, 20, 400 })
        {
            water.AddChild(player.Put<Item>("SqueezeDuck", 900, foot), playAnimate: false);
        }
        var places = water.ChildObjects.Select(duck => duck.LocalPosition);
        Assert.Equal([-50, 50, 150], places.Select(place => MathF.Round(place.Y)));
        // Each row is 20 nearer to the viewer than the one above it, as a smaller Z is in front.
        Assert.Equal([-40.2f, -20.2f, -0.2f], places.Select(place => MathF.Round(place.Z, 1)));
    }

    [Fact]
    public void A_swimmer_stays_in_the_same_row_when_a_tapping_finger_slips()
    {
        player.Furnish("SwimmingPool", 900, -300);
        var rosa = player.Put<Human>("Rosa", 500, -290);
        player.Finger.Drag("Rosa", new Vector3(900, -50, 0));
        player.Wait(0.6);
        var place = rosa.LocalPosition;
        player.Finger.Press(rosa.Position);
        // The finger slips by 9 in both directions, which still has to count as a tap. The place
        // is compared exactly, so even a small shift fails.
        player.Finger.MoveTo(rosa.Position + new Vector3(9, -9, 0), 0.1);
        player.Finger.Lift();
        player.Wait(0.6);
        Assert.Equal(place, rosa.LocalPosition);
    }

    [Fact]
    public void A_toy_that_runs_into_the_pool_stays_near_the_rim()
    {
        var water = player.Furnish("SwimmingPool", 900, -310).GetInChildren<WaterArea>()!;
        var mouse = player.Put<Item>("ClockworkMouse", 400, -290);
        // The mouse is first dropped over the left part of the pool and then set down to the right
        // of it. When it runs in from there, it must stay on the right side and not go back to
        // where it was before.
        player.Finger.Drag(mouse.Position, new Vector3(700, -100, 0));
        player.Wait(0.6);
        player.Finger.Drag(mouse.Position, new Vector3(1300, -250, 0));
        player.Wait(0.6);
        player.Finger.Tap(mouse.Position);
        player.Wait(2);
        Assert.Equal(water, mouse.Holder);
        Assert.InRange(mouse.Position.X, 1000, 1200);
    }

    [Fact]
    public void An_animal_that_sleeps_in_the_pond_lies_as_high_as_when_awake()
    {
        var water = player.Furnish("Pond", 900, -280).GetInChildren<WaterArea>()!;
        var dog = player.Put<Animal>("DachshundDog", 600, -290);
        water.AddChild(dog, playAnimate: false);
        float height = dog.LocalPosition.Y;
        dog.LightSleep();
        // Arranging the dog again makes the water work out its height anew, now for the sleeping
        // pose, and the result has to match the one from when it was awake.
        water.OrganizeChild(dog, playAnimate: false);
        Assert.Equal(height, dog.LocalPosition.Y, 0.1f);
    }

    [Fact]
    public void Swimmers_hide_toys_rather_than_each_other()
    {
        var water = player.Furnish("SwimmingPool", 900, -300).GetInChildren<WaterArea>()!;
        // The toys take up the left, the middle and the right of the pool, so there is hardly a
        // place where a swimmer covers nothing.
        foreach (var (toy, x) in new[] { ("Boat_01", 710), ("BeachBall_01", 885), ("SunflowerLifering", 1025) })
        {
            water.AddChild(player.Put<Item>(toy, x, -140), playAnimate: false);
        }
        Human[] both = [player.Put<Human>("Marigold", 500, -290), player.Put<Human>("Kim", 400, -290)];
        foreach (var swimmer in both)
        {
            // Both are dropped at the same point. The second one has to move more than 100 away
            // from the first, even if this puts him in front of a toy.
            player.Finger.Drag(swimmer.Position, new Vector3(820, -140, 0));
            player.Wait(1);
            Assert.Equal(water, swimmer.Holder);
        }
        Assert.True(MathF.Abs(both[0].Position.X - both[1].Position.X) > 100, "the swimmers hide each other");
    }

    [Fact]
    public void Swimmers_do_not_hide_the_guest_of_a_life_ring()
    {
        var water = player.Furnish("SwimmingPool", 900, -300).GetInChildren<WaterArea>()!;
        var ring = player.Put<Item>("SunflowerLifering", 900, -140);
        water.AddChild(ring, playAnimate: false);
        // Bo is held by the seat of the ring, not by the water. The water has to find him through
        // the ring when it looks for a place for Rosa, who is dropped only 60 from him.
        ring.Object.GetInChildren<SitSpot>()!.AddChild(player.Put<Human>("Bo", 500, -290), playAnimate: false);
        var rosa = player.Put<Human>("Rosa", 400, -290);
        player.Finger.Drag(rosa.Position, new Vector3(960, -140, 0));
        player.Wait(1);
        Assert.Equal(water, rosa.Holder);
        Assert.True(MathF.Abs(rosa.Position.X - ring.Position.X) > 80, "she hides him");
    }

    [Theory]
    [InlineData("Pond")]
    [InlineData("MoatWater")]
    [InlineData("SwimmingPool")]
    public void The_ring_around_a_floating_toy_lies_on_the_water(string furniture)
    {
        var water = player.Furnish(furniture, 900, -300).GetInChildren<WaterArea>()!;
        var duck = player.Put<Item>("SqueezeDuck", 300, -300);
        water.AddChild(duck, playAnimate: false);
        // The ring is recognized as the only child of the duck with a particle effect. Single
        // fails if there is none or more than one.
        var ring = duck.Object.Children.Single(child => child.Get<ParticleEffect>() is not null);
        Assert.Equal(water.waterSpace.Object.Find("near")!.Position.Y, ring.Position.Y, 0.1f);
    }

    [Fact]
    public void A_toilet_takes_the_next_item_while_it_flushes()
    {
        var bowl = player.Furnish("Toilet", 900, -182).Get<Toilet>()!.keepSpot;
        var (apple, cup) = (player.Put<Item>("Apple", 1200, -290), player.Put<Item>("Cup_01", 1350, -290));
        player.Finger.Drag("Apple", new Vector3(900, -60, 0));
        // The flush starts with the apple in the bowl, and the cup follows half a second later,
        // before the bowl is back to its size.
        player.Finger.Tap("flushUiitem");
        player.Wait(0.5);
        player.Finger.Drag("Cup_01", new Vector3(900, -60, 0));
        player.Wait(0.4);
        // The cup shrinks with the bowl that holds it. A scale below 0.5 proves that it really
        // arrived during the flush, which the rest of the test depends on.
        Assert.True(cup.Object.Scale.X < 0.5f, "the bowl is still small");
        player.Wait(2);
        Assert.False(apple.Object.IsActive);
        // Only what was in the bowl when the flush began may vanish. The cup stays and grows back
        // to full size with the bowl.
        Assert.Equal([cup], bowl.ChildObjects);
        Assert.Equal(1, cup.Object.Scale.X, 0.01f);
    }

    [Fact]
    public void A_mouse_behind_a_pan_shows_while_the_pan_is_touched()
    {
        var hook = player.Furnish("MouseHook", 900, 100);
        var mouse = hook.Find("mouse")!;
        Assert.True(mouse.IsActive);
        var pan = player.Put<Item>("Pan_02", 1250, -290);
        Drag(pan, over: hook.GetInChildren<HangSpot>()!);
        Assert.False(mouse.IsActive);

        // The touch alone uncovers the mouse, before the pan has moved. After the release, the pan
        // needs a moment to return and cover it again.
        player.Finger.Press(pan.Position);
        Assert.True(mouse.IsActive);
        player.Finger.Lift();
        player.Wait(0.8);
        Assert.False(mouse.IsActive);

        player.Finger.Drag(pan.Position, new Vector3(1250, -290, 0));
        Assert.True(mouse.IsActive);
    }

    [Fact]
    public void A_secret_is_heard_only_when_the_player_uncovers_it()
    {
        var perch = player.Furnish("BellPerch", 900, -182).GetInChildren<SecretClingSpot>()!.clingSpot;
        var bird = player.Put<Animal>("BlueBird", 900, -290);
        perch.AddChild(bird, playAnimate: false);
        // Leaving the room and coming back sets up the perch and the bird again, which must not
        // count as uncovering the secret. Each change of area gets three seconds to finish.
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        player.Wait(3);
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        player.Wait(3);
        Assert.DoesNotContain("heart", player.PlayedSounds);
        // The finger can only reach what is in view, so the camera has to show the perch again.
        // The frame lets the move take effect before the bird is touched.
        GameManager.GetPlayScreen()!.MoveCameraTo(900);
        player.Frames(1);
        player.Finger.Drag(bird.Position, new Vector3(1250, -290, 0));
        Assert.Contains("heart", player.PlayedSounds);
    }

    [Fact]
    public void A_BlockArea_keeps_its_floor_free()
    {
        var floor = player.Furnish("Clearance", 900, -250).GetInChildren<BlockArea>()!;
        // With animals allowed, only the apple has to leave. Lower feet are nearer to the viewer,
        // so it ends below the area's lower edge, while the cat stays above it.
        floor.blockAnimal = false;
        var (apple, cat) = (player.Put<Item>("Apple", 1250, -290), player.Put<Animal>("OrangeTabbyCat", 600, -290));
        player.Finger.Drag(apple.Position, apple.Position + new Vector3(-300, 45, 0));
        player.Finger.Drag(cat.Position, cat.Position + new Vector3(200, 45, 0));
        player.Wait(1);
        Assert.True(apple.GetBasePosition().Y < floor.extentCollider.Bounds.Min.Y);
        Assert.True(cat.GetBasePosition().Y > floor.extentCollider.Bounds.Min.Y);

        floor.blockAnimal = true;
        // The cat already stands in the area and nothing new enters it, so the changed rule
        // reaches it only when the detector looks again.
        floor.RefreshDetector();
        player.Wait(1);
        Assert.True(cat.GetBasePosition().Y < floor.extentCollider.Bounds.Min.Y);
    }

    /// <summary>
    /// Gives the height at which a piece is furnished in the tests that take its name as a
    /// parameter. Names not listed get -300, so a new case with a piece that belongs higher up
    /// needs an entry here.
    /// </summary>
    private static float HeightOf(string furniture) => furniture switch
    {
        "KeyHook" => -20,
        "FloatingCloud" => 0,
        "ThroneStairs" or "CloudBed" or "BellPerch" or "Bookshelf" or "PlantStand" or "Toilet" or "PeaBed" or "SwingTree" => -182,
        _ => -300,
    };

    /// <summary>Drags an object by its middle, so that its feet arrive in the lower part of the detector.</summary>
    private void Drag(DraggableObject thing, HoldingSpot over)
    {
        var zone = over.detector.detectorCollider.Bounds;
        var foot = new Vector3(zone.Center.X, zone.Min.Y + 60, 0);
        // Adds the distance from the feet to the middle, since the finger holds the middle. With
        // the detector's lower edge at -300, the feet should reach -240. If the middle is 90 above
        // them, the finger goes to -150. For a hook the distance is 0, so the middle itself
        // arrives at that point.
        player.Finger.Drag(thing.Position, foot + thing.Position - (over is HangSpot ? thing.Position : thing.GetBasePosition()));
        // Long enough for the guest to settle or be pushed out, so callers can check the result at
        // once.
        player.Wait(1.2);
    }

    /// <summary>Adds water of 400 x 300 with rows of 100.</summary>
    private WaterArea AddWater()
    {
        // The copy is inactive while its size and position are set, so the water starts with the
        // final values. The two frames at the end let it get ready before guests are added.
        var water = player.Stage.CopyInactive(GameTemplates.All.Find("Water")!, World.CurrentArea!.EnvironmentParent).Get<WaterArea>()!;
        water.pushOut.autoBlockOnTrigger = false;
        water.waterSpace.Size = new(400, 300);
        water.Position = new(900, 0, 0);
        water.Object.SetActive(true);
        player.Frames(2);
        return water;
    }
}
