using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A piece of sky under glass. The altar lets it out.</summary>
public sealed class Item_MarbleOfSky : Item
{
    /// <summary>Which of the altar's acts it is for.</summary>
    [Id(typeof(SkyMarble))] public int MarbleId { get; set; } = -1;
}
