using System.Numerics;

namespace Marigold.Engine;

/// <summary>Where a line enters a collider: the point, and its distance from the start, in units and as a fraction of the line.</summary>
public readonly record struct LineHit(Collider Collider, Vector2 Point, float Distance, float Fraction);
