using System.Numerics;

namespace Marigold.Engine;

/// <summary>Where a line enters a collider: the point, its distance from the start, and that as a share of the whole line.</summary>
public readonly record struct LineHit(Collider Collider, Vector2 Point, float Distance, float Fraction);
