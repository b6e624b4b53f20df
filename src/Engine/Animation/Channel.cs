namespace Marigold.Engine;

/// <summary>The values of a part that can be animated. All are relative to the part at rest, so that 0 changes nothing.</summary>
internal enum Channel
{
    X,
    Y,
    Turn,
    ScaleX,
    ScaleY,
    Red,
    Green,
    Blue,
    Alpha,
}
