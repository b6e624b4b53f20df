using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A shelf or jar that is refilled whenever its item is taken.</summary>
public sealed class ItemSpawner : FixedObject
{
    [Required] public KeepSpot keepSpot = null!;
    public Supply supply = new();

    protected override void OnObjectAwake() => supply.Begin(this, keepSpot);
}
