namespace Marigold.Game;

/// <summary>A toy to sit on. Whoever sits down can set it going.</summary>
public sealed class Item_RideOnToy : Item_Toy
{
    public bool playOnWasRide;

    /// <summary>Nobody rides on a table or a bed.</summary>
    internal bool IsRidden => HoldingSpots.Any(static seat => seat.ChildObjects.Count > 0);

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
        (Holder as ItemSpot)?.DropChild(this, playAnimate: true);
        if (playOnWasRide && State == ObjectState.Idle)
        {
            Play();
        }
    }
}
