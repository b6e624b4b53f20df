namespace Marigold.Game;

/// <summary>A portable pot with soil for one or two crops. A tap shakes it, which may make ripe fruit fall.</summary>
public sealed class Item_PlantPot : Item
{
    /// <summary>In percent.</summary>
    public float dropProduceOnClickChance = 50;

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hang or ObjectState.Hold or ObjectState.Stack)
        {
            Shake();
        }
    }

    private void Shake()
    {
        anim?.Play("jelly_soft");
        if (Stage.Random.Happens(dropProduceOnClickChance))
        {
            foreach (var soil in HoldingSpots.OfType<CropSpot>())
            {
                soil.RandomDropProduce(playAnimate: true);
            }
        }
    }
}
