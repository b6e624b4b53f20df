using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A point of the body at which something is worn, such as the head, an ear or the back.</summary>
/// <param name="others">All points of the same body that hold something, including the hands. What is in a hand stays there.</param>
/// <param name="suits">Whether an item belongs at this point.</param>
public sealed class WearPoint(AreaObject wearer, SceneObject point, IReadOnlyList<HeldPoint> others, Func<Wearable, bool> suits)
    : HeldPoint(wearer, point, ObjectState.Custom)
{
    private readonly SortingGroup? layer = point.Get<SortingGroup>();
    private readonly int defaultOrder = point.Get<SortingGroup>()?.order ?? 0;

    /// <summary>The item worn here; null while it is still on its way or a finger has lifted it.</summary>
    public Wearable? WornItem { get; private set; }

    /// <summary>Raised when WornItem changes.</summary>
    public Event OnWornItemChange { get; } = new();

    public bool Suits(DraggableObject thing) => thing is Wearable { CanBeWorn: true } wearable && suits(wearable);

    public override void OnTouched(DraggableObject held)
    {
        SetWornItem(null);
        base.OnTouched(held);
    }

    protected override void MakeRoomFor(DraggableObject thing, bool playAnimate)
    {
        base.MakeRoomFor(thing, playAnimate);
        foreach (var other in others)
        {
            if (thing is Wearable put && other is WearPoint { Thing: Wearable worn } && put.Replaces(worn))
            {
                other.Drop(playAnimate);
            }
        }
    }

    protected override void OnHold()
    {
        layer?.order = defaultOrder + ((Thing as Wearable)?.LayerOffset ?? 0);
        SetWornItem(null);
        base.OnHold();
    }

    protected override void OnSettle(DraggableObject held, bool playAnimate)
    {
        SetWornItem(held as Wearable);
        base.OnSettle(held, playAnimate);
    }

    private void SetWornItem(Wearable? next)
    {
        if (WornItem == next)
        {
            return;
        }
        WornItem?.OnWornChanged(false);
        WornItem = next;
        WornItem?.OnWornChanged(true);
        OnWornItemChange.Raise();
    }
}
