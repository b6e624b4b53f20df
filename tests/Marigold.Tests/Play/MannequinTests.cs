/*
 * Dresses mannequins by dragging items onto them, and checks what they wear or hold and what is
 * pushed off. The constructor places one mannequin in an empty room, and the Put helper drags a
 * new item to the part of the body where it belongs and waits for it to settle. Worn lists what
 * hangs on that mannequin afterwards. Tests about starting conditions make an inactive copy
 * instead, prepare it and only then activate it, because a mannequin takes up its contents and
 * random clothes at that moment.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Dressing and undressing a mannequin.</summary>
public class MannequinTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly SceneObject mannequin;

    public MannequinTests()
    {
        mannequin = player.Furnish("Mannequin", 1100, -190);
    }

    /// <summary>The clothes put on first, the garment added, and the result. The mannequin holds in its hand what doesn't fit.</summary>
    [Theory]
    [InlineData("AdultShirt/Shirt_001 AdultSkirt/Skirt_001 AdultShoe/Shoes_001", "AdultOnesie/Onesies_001", "Onesies_001 Shoes_001")]
    [InlineData("AdultShirt/Shirt_001 AdultSkirt/Skirt_001", "AdultPant/Pants_001", "Pants_001 Shirt_001")]
    [InlineData("AdultOnesie/Onesies_001", "AdultShirt/Shirt_001", "Shirt_001")]
    [InlineData("AdultShirt/Shirt_001", "AdultShirt/Shirt_002", "Shirt_002")]
    [InlineData("AdultShirt/Shirt_001", "ChildShirt/Shirt_001", "Shirt_001 Shirt_001")]
    [InlineData("AdultShirt/Shirt_001", "AdultSock/Sock_001", "Shirt_001 Sock_001")]
    [InlineData("HelmGear/KnightHelm_01", "EyeGear/HeartGlasses", "HeartGlasses")]
    [InlineData("HeadGear/StrawHat_01 AdultOnesie/Onesies_001", "BackGear/AngelWing_01", "AngelWing_01 Onesies_001 StrawHat_01")]
    public void New_clothes_on_a_mannequin_replace_those_in_their_place(string worn, string put, string left)
    {
        // ToList carries out the drags now, once and in the written order. Without it they would
        // run only when the list is read, and again at each further reading.
        var things = $"{worn} {put}".Split(' ').Select(Put).ToList();
        player.Wait(1);
        // Sorting makes the order of dressing irrelevant. In the case of the child's shirt the
        // name appears twice, because the adult shirt is worn and the other is held.
        Assert.Equal(left, string.Join(' ', Worn().Order()));

        // All other clothes lie on the floor.
        Assert.All(things.FindAll(thing => !thing.IsHasParent), thing =>
        {
            Assert.True(thing.Object.IsActive);
            Assert.Equal((ObjectState.Idle, DraggableMode.Normal), (thing.State, thing.DraggableMode));
            // The clothes must have come down from the body, with their lower edge below -170.
            Assert.True(thing.GetBasePosition().Y < -170);
        });
    }

    [Fact]
    public void A_drag_takes_off_one_garment_and_a_tap_takes_off_none()
    {
        var trousers = Put("AdultPant/Pants_001");
        var shirt = Put("AdultShirt/Shirt_001");
        player.Finger.Tap(shirt.Position);
        player.Wait(0.7);
        Assert.True(shirt.IsHasParent, "a tap took the shirt off");

        player.Finger.Hold(shirt.Position);
        player.Finger.MoveTo(new Vector3(1500, -250, 0));
        // The shirt leaves the mannequin as soon as it is dragged, not when it is dropped, and the
        // trousers stay where they are.
        Assert.Equal((true, false, true), (shirt.IsDragging, shirt.IsHasParent, trousers.IsHasParent));
        player.Finger.Lift();
        player.Finger.Hold(trousers.Position);
        Assert.True(trousers.IsDragging);
        player.Finger.Lift();
        player.Wait(0.7);
        // The trousers were lifted but let go in the same place, so they are back on the
        // mannequin.
        Assert.Equal((false, true), (shirt.IsHasParent, trousers.IsHasParent));
    }

    [Fact]
    public void Shoes_are_put_on_at_the_feet_and_a_hat_stays_on_if_it_is_tapped_too_early()
    {
        var shoes = player.Put<Item>("AdultShoe/Shoes_001", 1500, -300);
        // The target is just above the mannequin's base, far below the 150 at which Put drops
        // clothes.
        player.Finger.Drag(shoes.Position, mannequin.Position + new Vector3(10, 12, 0));
        Assert.True(shoes.IsHasParent);

        var hat = player.Put<Item>("WizardHat", 1500, -300);
        player.Finger.Drag(hat.Position, mannequin.Find("head")!.Position + new Vector3(0, 85, 0));
        Assert.True(hat.IsHasParent);
        // There is no wait after the drop, so the tap hits the hat while it is still being put on.
        // The hat must nevertheless end in the normal mode of a worn item.
        player.Finger.Press(hat.Position);
        player.Finger.Lift();
        player.Wait(1.5);
        Assert.Equal((true, DraggableMode.Child), (hat.IsHasParent, hat.DraggableMode));
    }

    [Fact]
    public void Clothes_flicked_from_a_mannequin_into_the_dock_are_stored()
    {
        var shirt = Put("AdultShirt/Shirt_001");
        player.Finger.Tap("openMenuButton");
        // The menu needs time to open, as the shirt can only be stored once the dock is in place
        // under the target.
        player.Wait(1.2);
        player.Finger.Press(shirt.Position);
        player.Finger.MoveTo((0, -240), 0.1);
        player.Finger.Lift();
        player.Wait(1.5);
        Assert.Equal(ObjectState.Collect, shirt.State);
    }

    [Fact]
    public void Hands_hold_only_small_items_and_a_lock_keeps_clothes_on()
    {
        var bag = player.Put<Item>("Bag_01", 1500, -300);
        player.Finger.Drag(bag.Position, mannequin.Find("rightHand")!.Position);
        player.Wait(0.7);
        Assert.Equal(ObjectState.Hold, bag.State);
        var harp = player.Put<Item>("Harp_01", 1600, -300);
        player.Finger.Drag(harp.Position, mannequin.Find("leftHand")!.Position);
        player.Wait(1);
        Assert.False(harp.IsHasParent);

        var shirt = Put("AdultShirt/Shirt_001");
        mannequin.Get<Mannequin>()!.SwitchControlSpotMode(ControlSpotMode.Lock);
        player.Finger.Hold(shirt.Position);
        // Under the lock the shirt does not even react to the touch, so no drag can begin.
        Assert.False(shirt.IsTouching);
        player.Finger.Lift();
    }

    [Fact]
    public void A_mannequin_moves_aside_what_content_does_not_allow()
    {
        // The copy is inactive so that the flags and its contents are in place before it starts.
        // Set after activation, they would come too late for the starting clothes.
        var strict = player.Stage.CopyInactive(GameTemplates.All.Find("Mannequin")!, World.CurrentArea!.EnvironmentParent).Get<Mannequin>()!;
        strict.allowWearCostume = strict.allowWearInHead = strict.allowCarryInLeftHand = strict.allowCarryInRightHand = false;
        strict.randomCostumeOnInit = true;
        strict.Position = new(700, -190, 0);
        Item[] things = [player.Put<Item>("StrawHat_01", 700, -290), player.Put<Item>("AdultShirt/Shirt_001", 1500, -300)];
        // The hat becomes a child of the mannequin beforehand, as if the room had been furnished
        // that way. On activation it must be moved aside.
        things[0].Object.SetParent(strict.Object);
        strict.Object.SetActive(true);
        player.Finger.Drag(things[1].Position, strict.Object.Find("head")!.Position);
        player.Wait(1);
        Assert.All(things, thing => Assert.False(thing.IsHasParent || strict.pushOut.IsOverlappingExtent(thing)));
        // Random clothes were requested too, but an empty result shows that the ban on costumes
        // takes precedence.
        Assert.Empty(strict.Object.FindAll<Item>());
    }

    [Theory]
    [InlineData("Apple", "Cup_01")]
    [InlineData("LilyFlower", "ButterflyRibbon")]
    public void A_mannequin_can_start_with_something_in_each_hand_or_on_each_ear(string left, string right)
    {
        var full = player.Stage.CopyInactive(GameTemplates.All.Find("Mannequin")!, World.CurrentArea!.EnvironmentParent);
        Item[] things = [player.Put<Item>(left, 700, -290), player.Put<Item>(right, 700, -290)];
        // Both things lie at the same point, so their position does not tell which hand or ear is
        // meant. The mannequin has to share them out when it starts.
        Array.ForEach(things, thing => thing.Object.SetParent(full));
        full.SetActive(true);
        Assert.All(things, thing => Assert.True(thing.IsHasParent));
    }

    [Fact]
    public void A_closed_wardrobe_door_covers_the_clothes_behind_it()
    {
        mannequin.Destroy();
        var wardrobe = player.Furnish("EndlessWardrobe", 1300, -190);
        // This opens the left door only, so the right one still covers the coat.
        player.Finger.Tap(wardrobe.Position + new Vector3(-90, 60, 0));
        player.Wait(1.1);
        var coat = wardrobe.Find("coat")!.Get<Item>()!;
        // The tap is aimed at the coat but reaches the closed door in front of it, which opens.
        // Only then does a touch at the same point pick up the coat.
        player.Finger.Tap(coat.Position);
        player.Wait(1.1);
        Assert.False(wardrobe.Find("offStateRightUiItem")!.IsActiveSelf);
        player.Finger.Hold(coat.Position);
        Assert.True(coat.IsDragging);
        player.Finger.Lift();
    }

    [Fact]
    public void Random_clothes_form_a_complete_set()
    {
        // The choice is random, so several copies are tried to see different sets.
        for (int i = 0; i < 12; i++)
        {
            var copy = player.Stage.CopyInactive(GameTemplates.All.Find("Mannequin")!, World.CurrentArea!.EnvironmentParent);
            copy.Get<Mannequin>()!.randomCostumeOnInit = true;
            copy.SetActive(true);
            var worn = copy.FindAll<Item_Human_Costume>();
            // Sorting by kind gives each set a single spelling, such as "Shirt Pant Shoe". Shoes
            // are optional, and a onesie excludes both shirt and trousers or skirt.
            Assert.Matches("^(Onesie|Shirt (Pant|Skirt))( Shoe)?$", string.Join(' ', worn.Select(thing => thing.Kind).Order()));
            Assert.All(worn, thing => Assert.True(thing.IsHasParent));
            copy.Destroy();
        }
    }

    /// <summary>
    /// Eye gear goes to the eyes and other accessories to the head. Clothes and back gear go to a
    /// point 150 above the base, because the pattern leaves out BackGear. An item that the
    /// mannequin refuses is returned as well, so callers check IsHasParent.
    /// </summary>
    private Item Put(string name)
    {
        var thing = player.Put<Item>(name, 1500, -300);
        var place = thing is Item_Accessory { Gear: not AccessoryGearType.BackGear } accessory
            ? mannequin.Find(accessory.Gear == AccessoryGearType.EyeGear ? "eye" : "head")!.Position
            : mannequin.Position + new Vector3(0, 150, 0);
        player.Finger.Drag(thing.Position, place);
        player.Wait(0.7);
        return thing;
    }

    /// <summary>
    /// Keeps the part after the slash, so "AdultShirt/Shirt_001" becomes "Shirt_001". A name
    /// without a slash would throw here. Items held in the hands are listed too.
    /// </summary>
    private IEnumerable<string> Worn() => mannequin.FindAll<Item>().Select(thing => thing.Object.Name.Split('/')[1]);
}
