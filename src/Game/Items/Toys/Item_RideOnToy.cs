using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A toy to sit on. Sitting down can start its effects.</summary>
public sealed class Item_RideOnToy : Item_Toy
{
    public bool playOnWasRide;

    /// <summary>A part that is drawn in front of the rider. A press there takes the toy, not the rider.</summary>
    public TouchItem? front;

    protected override void InitItem()
    {
        base.InitItem();
        if (front is not null)
        {
            WhileEnabled(front.Pressed, () => UiItem.TakeOver(front.Finger!));
        }
        foreach (var seat in HoldingSpots)
        {
            seat.OnOrganizeChildComplete.Add((_, _) => OnRidden());
        }
    }

    private void OnRidden()
    {
        if (playOnWasRide && State == ObjectState.Idle)
        {
            Play();
        }
    }
}
