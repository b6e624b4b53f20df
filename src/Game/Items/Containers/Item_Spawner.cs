using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A portable basket that never runs out of its item. Nothing else can be put into it.</summary>
public sealed class Item_Spawner : Item
{
    [Required] public KeepSpot keepSpot = null!;
    public Supply supply = new();

    protected override ControlSpotMode SpotMode => base.SpotMode == ControlSpotMode.Lock ? ControlSpotMode.Lock : ControlSpotMode.Collect;

    protected override void InitItem()
    {
        base.InitItem();
        RefreshChildObjectMode();
        supply.Begin(this, keepSpot);
    }

    protected override void OnObjectRecycle() => supply.Refresh();
}
