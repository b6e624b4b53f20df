/*
 * Dresses people and animals in an empty room and checks where things end up. Most tests go
 * through Put, which creates an accessory away from the wearer, drags it to a point on the body
 * and waits for it to settle. It returns the accessory even if that was refused, so callers look
 * at Holder, State or Parent themselves. Other tests place things straight into a hand with Take,
 * then press or drag to see what the finger picks up.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Hats, glasses, earrings and wings, on people and on animals.</summary>
public class WearTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_hat_hides_hair_until_it_is_touched_or_taken_off()
    {
        var luna = player.Put<Human>("Luna", 1000, -250);
        var hat = Put(luna.points.head!, "StrawHat_01");
        Assert.Equal((luna.points.head, ObjectState.Custom), (hat.Object.Parent, hat.State));
        // Other sounds are filtered out, so this tells which of the two came last.
        Assert.Equal("wear", player.PlayedSounds.Last(sound => sound is "wear" or "hold"));
        Assert.False(luna.styles.hairTopBackSprite!.Object.IsActiveSelf);

        // Pressing without moving is enough to bring the hair back. Lifting at the same spot puts
        // the hat on again, which hides the hair once more.
        player.Finger.Press("StrawHat_01");
        Assert.True(luna.styles.hairTopBackSprite.Object.IsActiveSelf);
        player.Finger.Lift();
        player.Wait(0.7);
        Assert.Equal((luna.points.head, false), (hat.Object.Parent, luna.styles.hairTopBackSprite.Object.IsActiveSelf));

        player.Finger.Drag("StrawHat_01", new Vector3(1400, -250, 0));
        player.Wait(0.5);
        Assert.Equal((ObjectState.Idle, true), (hat.State, luna.styles.hairTopBackSprite.Object.IsActiveSelf));
        // Whatever size the hat had while worn, it must be back at its normal scale.
        Assert.Equal(1, hat.Object.LocalScale.X, 0.01f);
    }

    /// <summary>The accessories worn before, the one put on, and those worn after.</summary>
    [Theory]
    [InlineData("HeartGlasses LilyFlower", "KnightHelm_01", "KnightHelm_01")]
    [InlineData("HeartGlasses LilyFlower", "StrawHat_01", "HeartGlasses LilyFlower StrawHat_01")]
    [InlineData("KnightHelm_01", "HeartGlasses", "HeartGlasses")]
    [InlineData("StrawHat_01", "KnightHelm_01", "KnightHelm_01")]
    [InlineData("KnightHelm_01", "AngelWing_01", "AngelWing_01 KnightHelm_01")]
    public void Helmets_exclude_glasses_and_earrings(string worn, string put, string left)
    {
        var adult = player.Put<Human>("Adult", 1000, -250);
        // The thing put on comes last in the joined list. In the first case glasses, flower and
        // helmet are dragged in this order, and the helmet alone remains.
        foreach (string thing in $"{worn} {put}".Split(' '))
        {
            Put(PlaceFor(adult, thing), thing);
        }
        // Sorted by name, so the order in which things hang on the body doesn't matter. The
        // expected lists must be in alphabetical order, too.
        Assert.Equal(left, string.Join(' ', Worn(adult).Order()));
    }

    /// <summary>In front of a cat, it would hide the face.</summary>
    [Fact]
    public void A_helmet_that_is_replaced_by_glasses_falls_to_the_side()
    {
        var cat = player.Put<Animal>("OrangeTabbyCat", 1000, -250);
        var helmet = Put(cat.points.head!, "KnightHelm_01");
        Put(cat.points.eye!, "HeartGlasses");
        Assert.Null(helmet.Holder);
        // With the cat at 1000, the helmet has to lie left of 920 or right of 1080.
        Assert.NotInRange(helmet.Position.X - cat.Position.X, -80, 80);
    }

    [Theory]
    [InlineData("Adult", "AngelWing_01", -70, 0, "back")]
    [InlineData("Baby", "AngelWing_01", -70, 0, "back")]
    [InlineData("Adult", "KingLongStaff", 0, 100, "leftHand")]
    public void Items_held_by_one_end_go_where_the_finger_is(string age, string name, float x, float y, string place)
    {
        var person = player.Put<Human>(age, 1000, -250);
        var item = player.Put<Item>(name, 1500, -300);
        // The finger grabs the item off its centre, for wings at 1500 about 70 to the left. It is
        // the finger that ends at the place, while the centre of the item stays beside it by the
        // same offset.
        player.Finger.Drag(item.Position + new Vector3(x, y, 0), person.Object.Find(place)!.Position);
        player.Wait(0.8);
        Assert.Equal(place, item.Object.Parent?.Name);
    }

    /// <summary>Otherwise a finger can hardly take them off.</summary>
    [Theory]
    [InlineData("PureAngelWing_01")]
    [InlineData("AngelTailWing")]
    public void Small_wings_stick_out_from_behind_a_baby(string name)
    {
        var baby = player.Put<Human>("Baby", 1000, -250);
        var wings = Put(baby.points.back!, name);
        // The right edge of the wings must be more than 20 beyond that of the baby, which leaves a
        // strip to grab.
        Assert.True(wings.objectCollider.Bounds.Max.X > baby.objectCollider.Bounds.Max.X + 20);
    }

    [Fact]
    public void A_helmet_leaves_glasses_in_the_hand()
    {
        var adult = player.Put<Human>("Adult", 1000, -250);
        var glasses = player.Put<Item_Accessory>("HeartGlasses", 1300, -250);
        adult.LeftHand!.Take(glasses, playAnimate: false);
        // A helmet pushes worn glasses off the face, but these are in a hand and must stay there.
        Put(adult.points.head!, "KnightHelm_01");
        Assert.Equal(glasses, adult.LeftHand.Thing);
    }

    [Fact]
    public void Animals_wear_hats_and_bows_but_no_wings()
    {
        var cat = player.Put<Animal>("OrangeTabbyCat", 1000, -250);
        Put(cat.points.head!, "ChefHat", above: 90);
        Put(cat.points.eye!, "HeartGlasses", above: 65);
        Put(cat.points.ass!, "FrogBow_Red"); // a bow can be let go anywhere on the body
        // Wings are refused, so they end up idle and are missing from the list of worn things
        // above.
        var wings = Put(cat.points.breast!, "AngelWing_01");
        Assert.Equal("ChefHat FrogBow_Red HeartGlasses", string.Join(' ', Worn(cat).Order()));
        Assert.Equal(ObjectState.Idle, wings.State);

        // Removing the wearer must not take the hat along: it is still found by name, and lies
        // idle.
        cat.Remove();
        player.Wait(1);
        Assert.Equal(ObjectState.Idle, player.Get<Item>("ChefHat").State);
    }

    [Theory]
    [InlineData(-20, 20)]
    [InlineData(20, 0)]
    [InlineData(0, 30)]
    public void The_character_in_front_gets_the_dropped_item(float aside, float up)
    {
        var mother = player.Put<Human>("Adult", 1000, -230);
        // The baby stands 40 lower on the floor and thus in front of the adult, and just 30 to the
        // side, so that the two overlap. The offsets move the cup around the baby's position,
        // where either of them might catch it.
        var baby = player.Put<Human>("Baby", 1030, -270);
        var crown = Put(baby.points.head!, "QueenCrown");
        var cup = player.Put<Item>("Cup_01", 1300, -250);
        player.Finger.Drag("Cup_01", baby.Position + new Vector3(aside, up, 0));
        player.Wait(1);
        Assert.Equal((baby, baby), (crown.Holder?.Owner, cup.Holder?.Owner));

        // The adult's head must still be reachable with the baby in front.
        player.Finger.Drag("QueenCrown", mother.points.head!.Position);
        player.Wait(1);
        Assert.Equal(mother, crown.Holder?.Owner);
    }

    [Fact]
    public void Sleepers_can_wear_hats()
    {
        var bed = player.Furnish("PeaBed", 1100, -190).GetInChildren<SleepSpot>()!;
        var adult = player.Put<Human>("Adult", 1100, -250);
        bed.AddChild(adult, playAnimate: false);
        player.Wait(0.1);
        Assert.Equal(ObjectState.Sleep, adult.State);
        var cap = Put(adult.points.head!, "NightHat_Mint");
        Assert.Equal(ObjectState.Custom, cap.State);
        // A sleeper lies down, so the head is far to the side of the body's position. A cap that
        // went to where the head is when standing would be nearer than 60.
        Assert.True(MathF.Abs(cap.Position.X - adult.Position.X) > 60);
    }

    /// <summary>Behind the dog, it would look worn.</summary>
    [Theory]
    [InlineData("LilyFlower", false)]
    [InlineData("StrawHat_01", true)]
    public void An_accessory_that_an_animal_refuses_falls_in_front(string name, bool isFrozen)
    {
        var dog = player.Put<Animal>("PugDog", 1000, -300);
        // The flower is refused by a healthy dog, the hat by a frozen one.
        if (isFrozen)
        {
            dog.Ailments.Set(CharacterStatus.Frozen, 5);
        }
        var accessory = Put(dog.points.head!, name, above: 20);
        Assert.Null(accessory.Holder);
        // A smaller Z is nearer to the player.
        Assert.True(accessory.Position.Z < dog.Position.Z);
    }

    [Fact]
    public void Greta_comes_with_a_book_in_her_hand()
    {
        var greta = player.Put<Human>("Greta", 1000, -250);
        var book = greta.LeftHand!.Thing!;
        // The animator's flag has to agree with the hand, although the book was there from the
        // start and wasn't taken by a finger.
        Assert.Equal((ObjectState.Hold, true), (book.State, greta.anim.GetBool("isHoldItemOnLeftHand")));
        player.Finger.Drag(book.Position, new Vector3(700, -300, 0));
        Assert.Null(greta.LeftHand.Thing);
    }

    /// <summary>Players often pull at an item without wanting to take it away.</summary>
    [Theory]
    [InlineData("Adult")]
    [InlineData("Baby")]
    public void An_item_put_back_close_to_where_a_hand_held_it_returns_there(string age)
    {
        var person = player.Put<Human>(age, 1000, -250);
        var apple = player.Put<Item>("Apple", 1300, -250);
        person.LeftHand!.Take(apple, playAnimate: false);
        player.Wait(0.5);
        // Read after the item has settled in the hand. As a copied value it stays put while the
        // apple follows the finger 80 up and back to 25 above.
        var place = apple.Position;
        player.Finger.Hold(place);
        player.Finger.MoveTo(place + new Vector3(0, 80, 0));
        player.Finger.MoveTo(place + new Vector3(0, 25, 0)); // farther away than a finger may slip
        player.Finger.Lift();
        player.Wait(1);
        Assert.Same(person.LeftHand, apple.Holder);
    }

    /// <summary>A baby must not be out of reach behind the transparent corners of a sword.</summary>
    [Theory]
    [InlineData("Sword_01")]
    [InlineData("Knife_01")]
    [InlineData("ToothBrush_01")]
    public void A_finger_next_to_a_held_item_picks_up_the_person(string name)
    {
        var baby = player.Put<Human>("Bo", 1000, -250);
        var item = player.Put<Item>(name, 1300, -250);
        baby.LeftHand!.Take(item, playAnimate: false);
        player.Wait(0.5);
        // The first press aims at the face and must get the baby, the second at the item's own
        // drawing and must get the item. The lift and the wait between them put the baby down, so
        // the item's position is read afresh.
        player.Finger.Press(baby.points.face!.Position);
        Assert.Equal((true, false), (baby.IsTouching, item.IsTouching));
        player.Finger.Lift();
        player.Wait(0.5);
        player.Finger.Press(item.sprite.Object.Position);
        Assert.Equal((false, true), (baby.IsTouching, item.IsTouching));
    }

    /// <summary>The head is in front of the cat.</summary>
    [Fact]
    public void A_finger_on_the_face_of_a_baby_with_a_cat_picks_up_the_baby()
    {
        var baby = player.Put<Human>("Bo", 1000, -250);
        var cat = player.Put<Animal>("WhiteCat", 1300, -250);
        baby.LeftHand!.Take(cat, playAnimate: false);
        player.Wait(0.5);
        player.Finger.Press(baby.points.face!.Position);
        Assert.Equal((true, false), (baby.IsTouching, cat.IsTouching));
    }

    [Fact]
    public void A_finger_on_the_face_below_a_small_hat_picks_up_the_person()
    {
        var baby = player.Put<Human>("Bo", 1000, -250);
        var hat = Put(baby.points.head!, "PrinceHat_03");
        player.Finger.Press(baby.points.face!.Position);
        Assert.Equal((true, false), (baby.IsTouching, hat.IsTouching));
    }

    /// <summary>Clothes have several drawings, unlike other items.</summary>
    [Fact]
    public void A_baby_who_holds_clothes_does_not_cover_them()
    {
        var baby = player.Put<Human>("Bo", 1000, -250);
        var shirt = player.Put<Item>("AdultShirt/Shirt_001", 1300, -250);
        baby.LeftHand!.Take(shirt, playAnimate: false);
        player.Wait(0.5);
        var sleeve = shirt.Axis.Position + new Vector3(15, 0, 0);
        // Makes sure that the point lies on the baby, too. Otherwise the press below would prove
        // nothing about which of the two wins.
        Assert.True(baby.objectCollider.Contains(sleeve.AsVector2()));
        player.Finger.Press(sleeve);
        Assert.Equal((false, true), (baby.IsTouching, shirt.IsTouching));
    }

    [Fact]
    public void A_fixed_item_cannot_be_put_into_a_hand()
    {
        var luna = player.Put<Human>("Luna", 1000, -250);
        var egg = player.Put<Item>("CommonEgg_01", 1300, -250);
        // The egg lies right at the hand, so if it weren't fixed, letting go here could put it
        // there.
        egg.Position = luna.points.leftHand!.Position;
        egg.FixedMode();
        player.Finger.Press(egg.Position);
        player.Finger.MoveTo(egg.Position + new Vector3(40, 0, 0), 0.03); // a tap that slips, as with small children
        player.Finger.Lift();
        player.Wait(1);
        Assert.Null(egg.Holder);
    }

    [Fact]
    public void A_worn_hat_moves_with_the_person_and_is_replaced_by_the_next()
    {
        var marigold = player.Put<Human>("Marigold", 1000, -250);
        // She comes with a crown on, so there is nothing to put on first.
        var crown = marigold.Object.GetInChildren<Item_Accessory>()!;
        player.Finger.Hold("Marigold");
        player.Finger.MoveTo(new Vector3(1300, 0, 0));
        Assert.Equal(DraggableMode.Collect, crown.DraggableMode);
        // The crown must keep up while she is still held, not just after she is put down.
        Assert.True(Vector3.Distance(crown.Position, marigold.points.head!.Position) < 5);
        player.Finger.Lift();
        player.Wait(1.5);
        Put(marigold.points.head, "StrawHat_01");
        player.Wait(1);
        // The replaced crown must become an ordinary loose item again, out of the mode it had
        // while worn.
        Assert.Equal((ObjectState.Idle, DraggableMode.Normal), (crown.State, crown.DraggableMode));
        Assert.True(crown.GetBasePosition().Y < -170);
    }

    /// <summary>A frog's eyes are on top of its head.</summary>
    [Theory]
    [InlineData("Frog_01")]
    [InlineData("Owl")]
    [InlineData("OrangeTabbyCat")]
    public void A_cap_never_covers_an_animals_eyes(string name)
    {
        var animal = player.Put<Animal>(name, 1000, -250);
        var cap = Put(animal.points.head!, "YarnHat_01").sprite;
        var eyes = animal.face!.eyeSprite;
        // Distance from the top of the eyes to the lower edge of the cap. With the eyes ending at
        // 100, the cap may begin between 98 and 120: it may overlap by 2, but not float higher
        // than 20 above them.
        Assert.InRange(cap.BoundsInRoom().Min.Y - eyes.BoundsInRoom().Max.Y, -2, 20);
    }

    [Theory]
    [InlineData("DachshundDog", "PartyHat_Yellow")]
    [InlineData("OrangeTabbyCat", "PrinceHat_03")]
    [InlineData("OrangeTabbyCat", "MiniAristocratHat")]
    public void There_is_no_gap_between_a_hat_and_an_animals_head(string name, string hat)
    {
        var animal = player.Put<Animal>(name, 1000, -250);
        var top = Put(animal.points.head!, hat).sprite.BoundsInRoom().Center;
        float height = top.Y - animal.face!.eyeSprite.BoundsInRoom().Center.Y;
        // Fifty points straight down from the middle of the hat towards the eyes. With a height of
        // 100 they are 2 apart, and the last is at 98, just short of the eyes' centre.
        Vector2[] down = [.. Enumerable.Range(0, 50).Select(i => player.Stage.Camera!.ToView(top - new Vector2(0, height * i / 50)))];
        // W is the opacity. A point between hat and head where nothing is drawn would fall below
        // 0.9.
        Assert.All(SoftwareRenderer.ColorsAt(player.Picture, down), color => Assert.Equal(1, color.W, 0.1f));
    }

    /// <summary>
    /// Creates the accessory at a spot away from the wearers and drags it by name. "above" raises
    /// the point where the finger lets go, measured from the place.
    /// </summary>
    private Item_Accessory Put(SceneObject place, string name, float above = 0)
    {
        var thing = player.Put<Item_Accessory>(name, 1500, -300);
        player.Finger.Drag(name, place.Position + new Vector3(0, above, 0));
        player.Wait(0.8);
        return thing;
    }

    /// <summary>
    /// Whatever isn't listed goes to the head, so a new thing for eyes, ears or back needs its own
    /// line here.
    /// </summary>
    private static SceneObject PlaceFor(Human human, string thing) => thing switch
    {
        "HeartGlasses" => human.points.eye!,
        "LilyFlower" => human.points.leftEar!,
        "AngelWing_01" => human.points.back!,
        _ => human.points.head!,
    };

    /// <summary>
    /// Looks through the whole wearer, not at certain points, so an accessory held in a hand would
    /// count as well.
    /// </summary>
    private static IEnumerable<string> Worn(Resident wearer) => wearer.Object.FindAll<Item_Accessory>().Select(thing => thing.Object.Name);
}
