using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A grown plant with its roots. In a plant stand it looks as in its bed, and soil takes it back.</summary>
public sealed class Item_Plant : Item
{
    /// <summary>Its point is where it comes out of the ground.</summary>
    public Texture2dString? plantingImage;

    /// <summary>What is seen around it while it stands there.</summary>
    public ParticleEffect? plantingLoopEffect;

    private SpecialLook? planted;
    private Vector3 loosePlace;

    /// <summary>As what it grows on in a bed.</summary>
    public CropType Crop { get; set; }

    protected override void InitItem()
    {
        base.InitItem();
        planted = new(LoopEffect: plantingLoopEffect, Image: plantingImage);
        loosePlace = sprite.Object.LocalPosition;
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        bool isPlanted = State == ObjectState.Custom;
        sprite.Object.LocalPosition = isPlanted ? new(0, -OwnSize.Y / 2, 0) : loosePlace;
        SetSpecialLook(planted!, isPlanted);
    }
}
