namespace Marigold.Game;

/// <summary>A toy to sit on. Sitting down can start its effects.</summary>
public sealed class Item_RideOnToy : Item_Toy
{
    public bool playOnWasRide;

    protected override void InitItem()
    {
        base.InitItem();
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
