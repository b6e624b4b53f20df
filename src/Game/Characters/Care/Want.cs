namespace Marigold.Game;

/// <summary>What people and animals long for; only animals want to excrete wherever they are.</summary>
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
