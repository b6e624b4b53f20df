/*
 * Drags garments onto people in an empty room and checks what is worn afterwards, what lands on
 * the floor and which sounds are heard. Most tests begin with Stand, which places an adult in
 * exactly the clothes named, then drop a garment and let time pass before they look. Worn clothes
 * are read as ids, one for each costume type, where 0 means that nothing of that type is worn. The
 * garment object itself turns inactive once it is put on.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Loose clothes, and people who put them on.</summary>
public class ClothesTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case starts in a room of
    /// its own.
    /// </summary>
    private readonly Player player = EmptyRoom.Open();

    /// <summary>The clothes worn before, the garment dropped on the person, those worn after, and those on the floor.</summary>
    [Theory]
    [InlineData("", "Shirt/Shirt_001", "Shirt", "")]
    [InlineData("Shirt Pant", "Skirt/Skirt_001", "Shirt Skirt", "Pants_001")]
    [InlineData("Onesie Shoe", "Shirt/Shirt_001", "Shirt Shoe", "Onesies_001")]
    [InlineData("Shirt Pant Sock Shoe Underwear", "Onesie/Onesies_001", "Onesie Underwear", "Pants_001 Shirt_001 Shoes_001 Sock_001")]
    [InlineData("Shoe", "Shoe/Shoes_002", "Shoe", "Shoes_001")]
    public void Replaced_clothes_fall_to_the_floor(string worn, string put, string then, string fallen)
    {
        var adult = Stand(worn);
        string name = "Adult" + put;
        var garment = player.Put<Item_Human_Costume>(name, 1500, -300);
        player.Finger.Drag(garment.Position, adult.bodyDetector!.Object.Position);
        player.Wait(1.5);

        Assert.False(garment.Object.IsActive);
        // The worn kinds are listed in the order of the enum, not in the order of dressing, so the
        // expected text has to follow the enum.
        Assert.Equal(then, string.Join(' ', Enum.GetValues<CostumeType>().Where(kind => adult.costumes.IdOf(kind) > 0)));
        var lying = World.CurrentArea!.DraggableObjectParent.FindAll<Item_Human_Costume>();
        // The garment that was put on is inactive and so is not counted. Sorting by name makes the
        // order in which the clothes fell irrelevant.
        Assert.Equal(fallen, string.Join(' ', lying.Where(thing => thing.Object.IsActive).Select(NameOf).Order()));
        // Only garments that have come to rest are measured, since one that is still falling may
        // be higher.
        Assert.All(lying.Where(thing => thing.State == ObjectState.Idle && thing.Object.IsActive), thing => Assert.True(thing.GetBasePosition().Y < -170));
        Assert.Contains("dress", player.PlayedSounds);
    }

    [Theory]
    [InlineData("Adult")]
    [InlineData("Child")]
    public void Shoes_are_put_on_at_the_feet(string age)
    {
        var person = player.Put<Human>(age, 1000, -250);
        // Id 0 takes the shoes off first, so the 1 at the end can only come from the dragged pair.
        person.ChangeCostume(CostumeType.Shoe, 0, false);
        var shoes = player.Put<Item_Human_Costume>($"{age}Shoe/Shoes_001", 1500, -300);
        player.Finger.Drag(shoes.Position, person.GetBasePosition() + new Vector3(10, 12, 0));
        player.Frames(1);
        Assert.Equal(1, person.costumes.shoeId);
    }

    [Fact]
    public void Trousers_held_by_the_hem_are_put_on_where_the_finger_is()
    {
        var adult = Stand("Shirt");
        var trousers = player.Put<Item_Human_Costume>("AdultPant/Pants_005", 1500, -300);
        // The finger grips the trousers near their base and lets go 50 above the body detector, so
        // the finger, not the middle of the garment, is what meets the person.
        player.Finger.Drag(trousers.GetBasePosition() + new Vector3(-16, 10, 0), adult.bodyDetector!.Object.Position + new Vector3(0, 50, 0));
        player.Frames(1);
        Assert.Equal(5, adult.costumes.pantId);
    }

    /// <summary>
    /// The two reasons for a refusal are a child's size on an adult and a locked costume.
    /// </summary>
    [Theory]
    [InlineData("ChildShirt/Shirt_001", false)]
    [InlineData("AdultShirt/Shirt_001", true)]
    public void Refused_clothes_fall_beside_a_person(string name, bool isLocked)
    {
        var adult = Stand("Onesie");
        adult.costumes.lockCostume = isLocked;
        var garment = player.Put<Item_Human_Costume>(name, 1500, -300);
        player.Finger.Drag(garment.Position, adult.Position + new Vector3(0, 40, 0));
        player.Wait(1);
        Assert.True(garment.Object.IsActive);
        Assert.InRange(MathF.Abs(garment.Position.X - adult.Position.X), 60, 300);
        // Stand put on onesie 1, and a refused shirt must not have replaced it.
        Assert.Equal(1, adult.costumes.onesieId);
    }

    [Fact]
    public void Armour_clanks_and_makes_its_wearer_stand_stiffly()
    {
        var adult = Stand("Onesie");
        var armour = player.Put<Item_Human_Costume>("AdultOnesie/Onesies_086", 1500, -300);
        player.Finger.Tap(armour.Position);
        Assert.Contains(armour.tapSound!.Name, player.PlayedSounds);
        Assert.Contains(armour.tapSound.Name, HumanConfig.Costume.Traits["armour"].TapSounds.Select(sound => sound.Name));

        player.Finger.Drag(armour.Position, adult.bodyDetector!.Object.Position);
        player.Wait(1);
        Assert.True(adult.anim.GetBool("isStiff"));
        // Clearing the list makes sure that the clank comes from moving the wearer, not from the
        // earlier tap or from dressing.
        player.PlayedSounds.Clear();
        player.Finger.Drag(adult.Position, adult.Position + new Vector3(100, 0, 0));
        Assert.Contains("clank", player.PlayedSounds);

        adult.ChangeCostume(CostumeType.Onesie, 0, false);
        Assert.False(adult.anim.GetBool("isStiff"));
    }

    [Fact]
    public void People_have_an_animation_for_every_posture()
    {
        var motions = Stand("").anim;
        // Traits without a posture hold null, which OfType drops. A flag that does not read back
        // as true is missing from the animation set.
        foreach (string posture in HumanConfig.Costume.Traits.Values.Select(trait => trait.Posture).OfType<string>())
        {
            motions.SetBool(posture, true);
            Assert.True(motions.GetBool(posture), $"the animation set has no parameter {posture}");
        }
    }

    /// <summary>
    /// Takes the underwear off first, so that the adult wears only what is named, each with id 1.
    /// Empty entries are dropped because Enum.Parse would throw on the empty text that stands for
    /// no clothes.
    /// </summary>
    private Human Stand(string worn)
    {
        var adult = player.Put<Human>("Adult", 1000, -250);
        adult.ChangeCostume(CostumeType.Underwear, 0, false);
        foreach (string kind in worn.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            adult.ChangeCostume(Enum.Parse<CostumeType>(kind), 1, false);
        }
        return adult;
    }

    /// <summary>
    /// Gives the part after the slash, such as Pants_001 for AdultPant/Pants_001. A prefab name
    /// without a slash would throw.
    /// </summary>
    private static string NameOf(Item thing) => ItemConfig.Prefab.GetPrefab(thing.data.ToItemData())!.Name.Split('/')[1];
}
