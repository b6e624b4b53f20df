using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One leaf of a door, or one drawer.</summary>
internal abstract class Leaf
{
    public bool IsOpen { get; private set; }

    /// <summary>The touch area that is active only while the leaf is closed.</summary>
    public TouchItem? ShutItem { get; init; }

    /// <summary>Visible only while the leaf is open.</summary>
    public List<SceneObject?> Inside { get; init; } = [];

    public bool IsShutAt(Vector2 place) => !IsOpen && ShutItem?.area.Contains(place) == true;

    public void Set(bool isOpen, bool playAnimate)
    {
        IsOpen = isOpen;
        Move(playAnimate);
    }

    /// <summary>Shakes the leaf because it is locked.</summary>
    public abstract void Rattle();

    protected abstract void Move(bool playAnimate);

    protected void ShowInside() => Inside.ForEach(thing => thing?.SetActive(IsOpen));
}
