namespace Marigold.Game;

/// <summary>Soil to carry about, for one crop or for two. Whoever taps it shakes it, and now and then something ripe falls down.</summary>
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
