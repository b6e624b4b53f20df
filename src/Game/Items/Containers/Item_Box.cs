using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Holds what is put into it and goes about with it.</summary>
public sealed class Item_Box : Item
{
    [Required] public KeepSpot keepSpot = null!;
}
