using System.Numerics;

namespace Marigold.Game;

/// <summary>A hat, glasses, an earring, wings or a bow. The point "worn" of its drawing is where it attaches to the wearer.</summary>
public sealed class Item_Accessory : Wearable
{
    private const string WornPoint = "worn";

    /// <summary>The maximum depth of a hat's rim below the point "worn". Visors and flaps reach lower, but leave the eyes free.</summary>
    private const float MaxRimDepth = 60;

    public bool allowHuman = true;
    public bool allowAnimal = true;
    public HumanWearSettings humanWearSettings = new();
    public AnimalWearSettings animalWearSettings = new();

    private SpecialLook? wornLook;

    public AccessoryGearType Gear => (AccessoryGearType)data.subtypeId;

    /// <summary>The settings for the current wearer.</summary>
    internal WearSettings CurrentSettings => Holder?.Owner is Animal ? animalWearSettings : humanWearSettings;

    internal override int LayerOffset => CurrentSettings.sortingOrderOffset;

    private Texture2dString? WornPicture => sprite.picture?.FindSibling("_Worn") is { } picture ? new() { Name = picture.Name } : null;

    /// <summary>How far a hat is raised on an animal to keep the eyes free. Hats that don't hide hair sit high enough anyway.</summary>
    private float EyeClearance => humanWearSettings.hideTopMidBack && Holder?.Owner is Animal animal
        ? MathF.Max(0, RimDepth - animal.SpaceUnderHat)
        : 0;

    private float RimDepth => MathF.Min(MaxRimDepth, WornPointOffset.Y - sprite.Object.LocalPosition.Y - GetPictureBounds(sprite).Min.Y);

    /// <summary>The point "worn" of the drawing, relative to the centre of the item.</summary>
    private Vector2 WornPointOffset
    {
        get
        {
            var point = sprite.picture?.Points.GetValueOrDefault(WornPoint) ?? default;
            return sprite.Object.LocalPosition.AsVector2() + point * sprite.Object.LocalScale;
        }
    }

    /// <summary>Whether this kind of animal can wear it.</summary>
    public bool VerifyAllowAnimalWear(Animal animal) => animalWearSettings.animalFilter.Allows(animal);

    /// <summary>A helmet can't be worn together with glasses or earrings.</summary>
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
        wornLook = new(CurrentSettings.wearingActivateObject, Image: CurrentSettings.wearingImage ?? WornPicture);
        SetSpecialLook(wornLook, true);
        offsets.custom = CurrentSettings.wearingOffset - WornPointOffset + new Vector2(0, EyeClearance);
        rotations.custom = CurrentSettings.wearingRotation;
        scales.custom = CurrentSettings.wearingScale;
        base.Enter(next, playAnimate);
        DisableDestroyCommand();
    }

    private static bool Covers(Item_Accessory helm, Item_Accessory other) =>
        helm.Gear == AccessoryGearType.HelmGear && other.Gear is AccessoryGearType.EyeGear or AccessoryGearType.EarGear;
}
