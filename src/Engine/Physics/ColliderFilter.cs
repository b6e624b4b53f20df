namespace Marigold.Engine;

/// <summary>Limits a query to colliders on certain layers, whose objects are within a range of depths.</summary>
public readonly record struct ColliderFilter(int LayerMask, float MinDepth = float.NegativeInfinity, float MaxDepth = float.PositiveInfinity)
{
    internal bool Sees(Collider collider)
    {
        if ((LayerMask >> collider.Object.Layer & 1) == 0)
        {
            return false;
        }
        float depth = collider.Object.Position.Z;
        return depth >= MinDepth && depth <= MaxDepth;
    }
}
