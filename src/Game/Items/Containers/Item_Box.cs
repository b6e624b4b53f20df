using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A box that holds items and can be carried about with them.</summary>
public sealed class Item_Box : Item
{
    [Required] public KeepSpot keepSpot = null!;
}
