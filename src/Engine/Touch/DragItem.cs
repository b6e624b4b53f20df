using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Makes its object follow a finger. The distance between them stays as it was at the press, even if the camera or the object's parent
/// moves.
/// </summary>
public sealed class DragItem : SwitchableComponent
{
    private Vector2 offset;

    /// <summary>The finger that drags it.</summary>
    public Finger? Finger { get; private set; }

    /// <summary>Starts to follow a finger that is down. The touch item on the same object calls this by itself.</summary>
    public void Press(Finger by)
    {
        if (!IsEnabled || !by.IsDown)
        {
            return;
        }
        Finger = by;
        offset = Position.AsVector2() - by.WorldPosition;
        Stage.Fingers.AddDragged(this);
    }

    /// <summary>Changes its distance from the finger, because its object has been moved by this much.</summary>
    public void Shift(Vector2 movement) => offset += movement;

    /// <summary>Stops following the finger.</summary>
    public void Release() => Finger = null;

    internal void Place()
    {
        if (Finger is { IsDown: true } && IsEnabled)
        {
            Position = new(Finger.WorldPosition + offset, Position.Z);
        }
    }
}
