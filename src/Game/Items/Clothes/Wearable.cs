namespace Marigold.Game;

/// <summary>What can be worn as a thing of its own, and taken off again.</summary>
public abstract class Wearable : Item
{
    /// <summary>So many layers before or behind (below 0) what is usually worn there.</summary>
    internal virtual int LayerOffset => 0;

    /// <summary>Nobody puts on what is shown in a shop, or a hat on which a cup stands.</summary>
    internal bool CanBeWorn => !IsOnDisplay && !IsStackParent && !IsDoingSomething;

    /// <summary>Whoever wears this has no room for the other one.</summary>
    internal abstract bool Replaces(Wearable other);

    /// <summary>It sits where it belongs, or doesn't any more: it was lifted, or taken off.</summary>
    internal virtual void OnFit(bool isInPlace)
    {
    }
}
