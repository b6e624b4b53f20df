using Marigold.Engine;

namespace Marigold.Game;

// Hats, glasses, earrings and wings. A hat hides the hair that would stick out of it.
public sealed partial class Human
{
    /// <summary>Hair higher than this, such as hair with a ship on it, doesn't fit under a hat and is cut off at the brim.</summary>
    private const float HeadHeight = 133;
    private const float Brim = 98;

    private WearPoint? hat;

    public void RefreshHairTopVisibility()
    {
        var settings = (hat?.WornItem as Item_Accessory)?.humanWearSettings;
        if (styles.hairTopFrontSprite is { } fringe)
        {
            var fullPicture = PictureOf(HumanConfig.Style.GetHairStyle((int)AgeGroup, styles.hairstyleId)!.PartImage("HairTopFront"));
            fringe.picture = settings is { hideTopBack: true } && fullPicture?.Bounds.Max.Y > HeadHeight
                ? fullPicture.CutOffAbove(Brim)
                : fullPicture;
        }
        ShowHair(styles.hairTopFrontSprite, settings?.hideTopFront);
        ShowHair(styles.hairTopMiddleFrontSprite, settings?.hideTopMidFront);
        ShowHair(styles.hairTopMiddleBackSprite, settings?.hideTopMidBack);
        ShowHair(styles.hairTopBackSprite, settings?.hideTopBack);
    }

    protected override bool CanWear(Item_Accessory accessory) => accessory.allowHuman;

    private static void ShowHair(Sprite? layer, bool? isHidden) => layer?.Object.SetActive(layer.picture is not null && isHidden != true);

    private void SetUpAccessories()
    {
        hat = WearAt(points.head, 100, accessories.starterHead, AccessoryGearType.HelmGear, AccessoryGearType.HeadGear);
        hat?.OnWornItemChange.Add(RefreshHairTopVisibility);
        RefreshHairTopVisibility();
        WearAt(points.eye, 75, accessories.starterEye, AccessoryGearType.EyeGear);
        WearAt(points.leftEar, 50, accessories.starterLeftEar, AccessoryGearType.EarGear);
        WearAt(points.rightEar, 50, accessories.starterRightEar, AccessoryGearType.EarGear);
        WearAt(points.back, 75, accessories.starterBack, AccessoryGearType.BackGear);
    }
}
