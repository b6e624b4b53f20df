namespace Marigold.Engine;

/// <summary>What can move softly about a part. Everything counts from how the part is at rest, so that 0 changes nothing.</summary>
internal enum Channel
{
    X,
    Y,
    Turn,
    Wide,
    Tall,
    Red,
    Green,
    Blue,
    Alpha,
}
