using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A marble that starts one of the actions of the magic altar.</summary>
public sealed class Item_MarbleOfSky : Item
{
    /// <summary>The index of the altar's action.</summary>
    [Id(typeof(SkyMarble))] public int MarbleId { get; set; } = -1;
}
