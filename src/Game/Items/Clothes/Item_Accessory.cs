using System.Numerics;

namespace Marigold.Game;

/// <summary>A hat, glasses, an earring, wings or a bow. Its drawing says where it belongs: its point "worn" lies on the wearer's.</summary>
public sealed class Item_Accessory : Wearable
{
    private const string Worn = "worn";

    public bool allowHuman = true;
    public bool allowAnimal = true;
    public HumanWearSettings humanWearSettings = new();
    public AnimalWearSettings animalWearSettings = new();

    private SpecialLook? wornLook;

    public AccessoryGearType Gear => (AccessoryGearType)data.subtypeId;

    /// <summary>How it sits on who wears it now.</summary>
    internal WearSettings Fit => Holder?.Owner is Animal ? animalWearSettings : humanWearSettings;

    internal override int LayerOffset => Fit.sortingOrderOffset;

    /// <summary>Whether it is made for such an animal.</summary>
    public bool VerifyAllowAnimalWear(Animal animal) =>
        animalWearSettings.allowAnimalMode.Allows(animal.data.ToAnimalData(), animalWearSettings.customAllowAnimalTypes, animalWearSettings.customAllowAnimals);

    /// <summary>A helm covers eyes and ears.</summary>
    internal override bool Replaces(Wearable other) =>
        other is Item_Accessory worn && (Covers(this, worn) || Covers(worn, this));

    public override void Enter(ObjectState next, bool playAnimate)
    {
        if (wornLook is not null)
        {
            SetSpecialLook(wornLook, false);
            wornLook = null;
        }
        if (next != ObjectState.Custom)
        {
            base.Enter(next, playAnimate);
            return;
        }
        wornLook = new(Fit.wearingActivateObject, Image: Fit.wearingImage ?? WornPicture);
        SetSpecialLook(wornLook, true);
        offsets.custom = Fit.wearingOffset - PlaceOnDrawing + new Vector2(0, AboveEyes);
        rotations.custom = Fit.wearingRotation;
        scales.custom = Fit.wearingScale;
        base.Enter(next, playAnimate);
        DisableDestroyCommand();
    }

    private static bool Covers(Item_Accessory helm, Item_Accessory other) =>
        helm.Gear == AccessoryGearType.HelmGear && other.Gear is AccessoryGearType.EyeGear or AccessoryGearType.EarGear;

    private Texture2dString? WornPicture => sprite.picture?.Beside("_Worn") is { } picture ? new() { Name = picture.Name } : null;

    /// <summary>A cap is made for people: on a frog it would come down over the eyes.</summary>
    private float AboveEyes => Gear == AccessoryGearType.HeadGear && humanWearSettings.hideTopMidBack && Holder?.Owner is Animal animal
        ? MathF.Max(0, PlaceOnDrawing.Y - sprite.Object.LocalPosition.Y - DrawnBox(sprite).Min.Y - animal.HatRoom)
        : 0;

    /// <summary>The place of the wearer, seen from the middle of the thing.</summary>
    private Vector2 PlaceOnDrawing
    {
        get
        {
            var drawing = sprite.Object;
            return drawing.LocalPosition.AsVector2() + (sprite.picture?.Points.GetValueOrDefault(Worn) ?? default) * drawing.LocalScale;
        }
    }
}
