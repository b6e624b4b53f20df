using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A harvested plant with its roots. It can be planted again, or put into a plant stand, where it looks as in its bed.</summary>
public sealed class Item_Plant : Item
{
    /// <summary>The picture in a plant stand. Its pivot is where the plant comes out of the ground.</summary>
    public Texture2dString? plantingImage;

    /// <summary>Effect played in a plant stand.</summary>
    public ParticleEffect? plantingLoopEffect;

    private SpecialLook? plantedLook;
    private Vector3 defaultPosition;

    /// <summary>The crop that grows when the plant is put into soil.</summary>
    public CropType Crop { get; set; }

    protected override void InitItem()
    {
        base.InitItem();
        plantedLook = new(LoopEffect: plantingLoopEffect, Image: plantingImage);
        defaultPosition = sprite.Object.LocalPosition;
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        bool isPlanted = State == ObjectState.Custom;
        sprite.Object.LocalPosition = isPlanted ? new(0, -OwnSize.Y / 2, 0) : defaultPosition;
        SetSpecialLook(plantedLook!, isPlanted);
    }
}
