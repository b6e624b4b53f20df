using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Carries its object along with the finger, which keeps the distance it had at the press, whatever happens meanwhile to the camera
/// or to the object's parent.
/// </summary>
public sealed class DragItem : SwitchableComponent
{
    private Vector2 offset;

    /// <summary>The finger that carries it.</summary>
    public Finger? Finger { get; private set; }

    /// <summary>Begins to follow a finger that is down; the touch item on the same object does so by itself.</summary>
    public void Press(Finger by)
    {
        if (!IsEnabled || !by.IsDown)
        {
            return;
        }
        Finger = by;
        offset = Position.AsVector2() - by.WorldPosition;
        Stage.Fingers.Dragging(this);
    }

    /// <summary>Stays where it is; the finger may go on.</summary>
    public void Release() => Finger = null;

    internal void Place()
    {
        if (Finger is { IsDown: true } && IsEnabled)
        {
            Position = new(Finger.WorldPosition + offset, Position.Z);
        }
    }
}
