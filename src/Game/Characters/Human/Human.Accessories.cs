/*
 * Lets a person wear accessories and hides the top hair under a hat. SetUpAccessories registers
 * the places to wear them; afterwards a change of hat, like a change of hairstyle, ends in
 * RefreshHairTopVisibility.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Hats, glasses, earrings and wings. A hat hides some layers of the hair.
public sealed partial class Human
{
    private WearPoint? hat;

    public void RefreshHairTopVisibility()
    {
        // Null before setup, without a hat, or for a hat without settings; nothing is hidden then.
        var settings = (hat?.WornItem as Item_Accessory)?.humanWearSettings;
        ShowHair(styles.hairTopFrontSprite, settings?.hideTopFront);
        ShowHair(styles.hairTopMiddleFrontSprite, settings?.hideTopMidFront);
        ShowHair(styles.hairTopMiddleBackSprite, settings?.hideTopMidBack);
        ShowHair(styles.hairTopBackSprite, settings?.hideTopBack);
    }

    protected override bool CanWear(Item_Accessory accessory) => accessory.allowHuman;

    /// <summary>
    /// A layer without a picture stays inactive, whatever the hat allows.
    /// </summary>
    private static void ShowHair(Sprite? layer, bool? isHidden) => layer?.Object.SetActive(layer.picture is not null && isHidden != true);

    private void SetUpAccessories()
    {
        hat = WearAt(points.head, 100, accessories.starterHead, AccessoryGearType.HelmGear, AccessoryGearType.HeadGear);
        // Changes before this subscription go unheard, hence the direct call that follows.
        hat?.OnWornItemChange.Add(RefreshHairTopVisibility);
        RefreshHairTopVisibility();
        WearAt(points.eye, 75, accessories.starterEye, AccessoryGearType.EyeGear);
        WearAt(points.leftEar, 50, accessories.starterLeftEar, AccessoryGearType.EarGear);
        WearAt(points.rightEar, 50, accessories.starterRightEar, AccessoryGearType.EarGear);
        WearAt(points.back, 75, accessories.starterBack, AccessoryGearType.BackGear);
    }
}
