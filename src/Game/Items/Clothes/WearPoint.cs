using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A point of the body at which something is worn, such as the head, an ear or the back.</summary>
/// <param name="others">All points of the same body that hold something, including the hands. What is in a hand stays there.</param>
/// <param name="suits">Whether an item belongs at this point.</param>
public sealed class WearPoint(AreaObject wearer, SceneObject place, IReadOnlyList<HeldPoint> others, Func<Wearable, bool> suits)
    : HeldPoint(wearer, place, ObjectState.Custom)
{
    private readonly SortingGroup? layer = place.Get<SortingGroup>();
    private readonly int usualOrder = place.Get<SortingGroup>()?.order ?? 0;

    /// <summary>The item worn here; null while it is still on its way or a finger has lifted it.</summary>
    public Wearable? InPlace { get; private set; }

    /// <summary>Raised when InPlace changes.</summary>
    public Event OnFit { get; } = new();

    public bool Suits(DraggableObject thing) => thing is Wearable { CanBeWorn: true } wearable && suits(wearable);

    public override void Focus(DraggableObject held)
    {
        SetInPlace(null);
        base.Focus(held);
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
        layer?.order = usualOrder + ((Thing as Wearable)?.LayerOffset ?? 0);
        SetInPlace(null);
        base.OnHold();
    }

    protected override void OnSettle(DraggableObject held, bool playAnimate)
    {
        SetInPlace(held as Wearable);
        base.OnSettle(held, playAnimate);
    }

    private void SetInPlace(Wearable? next)
    {
        if (InPlace == next)
        {
            return;
        }
        InPlace?.OnInPlaceChanged(false);
        InPlace = next;
        InPlace?.OnInPlaceChanged(true);
        OnFit.Raise();
    }
}
