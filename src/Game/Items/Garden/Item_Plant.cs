using System.Numerics;

namespace Marigold.Game;

/// <summary>A grown plant with its roots. In a plant stand it looks as in its bed.</summary>
public class Item_Plant : Item
{
    /// <summary>Its point is where it comes out of the ground.</summary>
    public Texture2dString? plantingImage;

    private SpecialLook? planted;
    private Vector3 loosePlace;

    protected override void InitItem()
    {
        base.InitItem();
        planted = new(Image: plantingImage);
        loosePlace = sprite.Object.LocalPosition;
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        bool isPlanted = State == ObjectState.Custom;
        sprite.Object.LocalPosition = isPlanted ? new(0, -OwnSize.Y / 2, 0) : loosePlace;
        SetSpecialLook(planted!, isPlanted);
    }
}
