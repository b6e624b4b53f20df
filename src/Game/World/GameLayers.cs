using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The layers of the game's objects, by which physics queries choose what they find.</summary>
public static class GameLayers
{
    public const int Ui = 5;

    /// <summary>Furniture, scenery and spots.</summary>
    public const int Environment = 9;

    /// <summary>Everything that can be picked up.</summary>
    public const int SpecialObject = 11;

    /// <summary>Floors.</summary>
    public const int PhysicalObject = 12;

    /// <summary>The space that a piece of furniture takes up.</summary>
    public const int Extent = 13;

    public static readonly NameTable Names = new(new Dictionary<string, int>
    {
        ["Default"] = 0,
        ["UI"] = Ui,
        ["Environment"] = Environment,
        ["SpecialObject"] = SpecialObject,
        ["PhysicalObject"] = PhysicalObject,
        ["Extent"] = Extent,
    });
}
