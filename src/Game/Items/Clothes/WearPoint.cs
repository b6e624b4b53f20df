using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place at which somebody wears something: the head, an ear, the back.</summary>
/// <param name="others">All places of the same body.</param>
/// <param name="gears">What is worn there.</param>
public sealed class WearPoint(AreaObject wearer, SceneObject place, IReadOnlyList<HeldPoint> others, params AccessoryGearType[] gears)
    : HeldPoint(wearer, place, ObjectState.Custom)
{
    private readonly SortingGroup? layer = place.Get<SortingGroup>();
    private readonly int usualOrder = place.Get<SortingGroup>()?.order ?? 0;

    /// <summary>What really sits there: it isn't on its way, and no finger has lifted it.</summary>
    public Item_Accessory? InPlace { get; private set; }

    /// <summary>Something sits there now, or doesn't any more.</summary>
    public Event OnFit { get; } = new();

    public bool Suits(Item_Accessory accessory) => gears.Contains(accessory.Gear);

    public override void Focus(LivelyObject held)
    {
        SetInPlace(null);
        base.Focus(held);
    }

    /// <summary>A helm covers eyes and ears.</summary>
    protected override void MakeRoomFor(LivelyObject thing, bool playAnimate)
    {
        base.MakeRoomFor(thing, playAnimate);
        foreach (var other in others)
        {
            if (other.Thing is Item_Accessory worn && thing is Item_Accessory put && (Covers(put, worn) || Covers(worn, put)))
            {
                other.Drop(playAnimate);
            }
        }
    }

    protected override void OnHold()
    {
        layer?.order = usualOrder + ((Thing as Item_Accessory)?.Fit.sortingOrderOffset ?? 0);
        SetInPlace(null);
        base.OnHold();
    }

    protected override void OnSettle(LivelyObject held, bool playAnimate)
    {
        SetInPlace(held as Item_Accessory);
        base.OnSettle(held, playAnimate);
    }

    private static bool Covers(Item_Accessory helm, Item_Accessory other) =>
        helm.Gear == AccessoryGearType.HelmGear && other.Gear is AccessoryGearType.EyeGear or AccessoryGearType.EarGear;

    private void SetInPlace(Item_Accessory? accessory)
    {
        if (InPlace != accessory)
        {
            InPlace = accessory;
            OnFit.Raise();
        }
    }
}
