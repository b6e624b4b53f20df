using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>One finger, or the mouse. Places are named objects, or points of the view (its middle at 0,0, y up).</summary>
public sealed class Hand(Player player, long id)
{
    /// <summary>Longer than a tap may last.</summary>
    private const double HoldTime = 0.3;

    private Vector2 at;

    public long Id => id;

    /// <summary>Touches and lets go at once.</summary>
    public void Tap(Place place)
    {
        Press(place);
        player.Frames(2);
        Lift();
    }

    /// <summary>Takes something up, carries it over and lets go.</summary>
    public void Drag(Place from, Place to, double seconds = 0.5)
    {
        Hold(from);
        MoveTo(to, seconds);
        Lift();
    }

    /// <summary>Presses long enough that it is no tap.</summary>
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

    /// <summary>Leaves in the middle of its way.</summary>
    public void LiftAt(Place place)
    {
        at = place.InView(player);
        Lift();
    }

    /// <summary>The system takes the finger away: a palm, or a lost window.</summary>
    public void Cancel()
    {
        Send(PointerPhase.Cancel);
        player.Frames(1);
    }

    private void Send(PointerPhase phase) => player.Stage.Fingers.Queue.Add(new(phase, id, at));
}
