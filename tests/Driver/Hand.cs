using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>A finger or the mouse. It goes to named objects or to points of the view, whose centre is (0, 0) with y up.</summary>
public sealed class Hand(Player player, long id)
{
    /// <summary>Seconds; longer than a tap may last.</summary>
    private const double HoldTime = 0.3;

    private Vector2 at;

    public long Id => id;

    /// <summary>Presses and lifts again at once.</summary>
    public void Tap(Place place)
    {
        Press(place);
        player.Frames(2);
        Lift();
    }

    /// <summary>Picks something up, carries it and lets go.</summary>
    public void Drag(Place from, Place to, double seconds = 0.5)
    {
        Hold(from);
        MoveTo(to, seconds);
        Lift();
    }

    /// <summary>Presses for longer than a tap.</summary>
    public void Hold(Place place)
    {
        Press(place);
        player.Wait(HoldTime);
    }

    public void Press(Place place)
    {
        at = place.InView(player);
        Send(PointerPhase.Down);
        player.Frames(1);
    }

    /// <summary>Moves in a straight line, frame by frame.</summary>
    public void MoveTo(Place place, double seconds = 0.5)
    {
        var (from, to) = (at, place.InView(player));
        int frames = Math.Max((int)(seconds / FrameClock.FrameTime), 1);
        for (int i = 1; i <= frames; i++)
        {
            at = Vector2.Lerp(from, to, i / (float)frames);
            Send(PointerPhase.Move);
            player.Frames(1);
        }
    }

    public void Lift()
    {
        Send(PointerPhase.Up);
        player.Frames(1);
    }

    /// <summary>Lifts at another place, without any move event on the way.</summary>
    public void LiftAt(Place place)
    {
        at = place.InView(player);
        Lift();
    }

    /// <summary>Cancels the touch, as the system does for a palm or when the window loses focus.</summary>
    public void Cancel()
    {
        Send(PointerPhase.Cancel);
        player.Frames(1);
    }

    private void Send(PointerPhase phase) => player.Stage.Fingers.Queue.Add(new(phase, id, at));
}
