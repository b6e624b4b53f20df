using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A shelf or a jar on which there always is another one.</summary>
public sealed class ItemSpawner : FixedObject
{
    [Required] public KeepSpot keepSpot = null!;
    public Supply supply = new();

    protected override void OnObjectAwake() => supply.Begin(this, keepSpot);
}
