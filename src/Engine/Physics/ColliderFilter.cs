namespace Marigold.Engine;

/// <summary>Which colliders a query sees: those on one of the layers whose object stands at a depth from the least to the most.</summary>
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
