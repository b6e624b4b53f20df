namespace Marigold.Game;

/// <summary>What people and animals can want. Only animals want to excrete, which needs no toilet.</summary>
public enum Want
{
    None,
    Food,
    Brush,
    BrushTeeth,
    RubSoap,
    Excrete,
    Toilet,
    Bed,
    Day,
    Night,
}
