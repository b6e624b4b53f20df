namespace Marigold.Game;

/// <summary>A toy to sit on. Whoever sits down can set it going.</summary>
public sealed class Item_RideOnToy : Item_Toy
{
    public bool playOnWasRide;

    protected override void InitItem()
    {
        base.InitItem();
        foreach (var seat in HoldingSpots)
        {
            seat.OnOrganizeChildComplete.Add((_, _) => BeRidden());
        }
    }

    private void BeRidden()
    {
        if (playOnWasRide && State == ObjectState.Idle)
        {
            Play();
        }
    }
}
