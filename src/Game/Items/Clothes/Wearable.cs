namespace Marigold.Game;

/// <summary>An item that can be worn and taken off again.</summary>
public abstract class Wearable : Item
{
    /// <summary>Added to the sorting order of the point where it is worn.</summary>
    internal virtual int LayerOffset => 0;

    /// <summary>Whether the item can be put on now.</summary>
    internal bool CanBeWorn => IsUsable && !IsOnDisplay;

    /// <summary>Whether putting on this item takes off the other one.</summary>
    internal abstract bool Replaces(Wearable other);

    /// <summary>Called when the item is in its place on the wearer, and when it is lifted or taken off.</summary>
    internal virtual void OnWornChanged(bool isWorn)
    {
    }
}
