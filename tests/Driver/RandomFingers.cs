/*
 * Feeds random touches into the player's stage. Play gives each finger a chance to press, move,
 * lift or cancel and then runs a frame, and LetGo lifts the fingers that are still down. Both go
 * through Send, which keeps the stored positions in step with the queued events.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>Moves three fingers around at random and fast, and a palm that mostly rests. The same seed gives the same input.</summary>
public sealed class RandomFingers(Player player, int seed = 7)
{
    private static readonly Vector2 Reach = Camera.ViewSize / 2;

    private readonly Dice dice = new(seed);
    /// <summary>
    /// The last position of each finger, or null while it is up.
    /// </summary>
    private readonly Vector2?[] fingers = new Vector2?[4];

    private int Palm => fingers.Length - 1;

    public void Play(double seconds)
    {
        // A frame that has begun counts in full, so the time is rounded up to whole frames.
        for (double played = 0; played < seconds; played += FrameClock.FrameTime)
        {
            for (int finger = 0; finger < fingers.Length; finger++)
            {
                MoveFinger(finger);
            }
            player.Frames(1);
        }
    }

    public void LetGo()
    {
        for (int finger = 0; finger < fingers.Length; finger++)
        {
            if (fingers[finger] is { } at)
            {
                Send(PointerPhase.Up, finger, at);
            }
        }
        player.Frames(1);
    }

    private void MoveFinger(int finger)
    {
        if (fingers[finger] is not { } at)
        {
            if (dice.Happens(15))
            {
                Send(PointerPhase.Down, finger, new(dice.Range(-Reach.X, Reach.X), dice.Range(-Reach.Y, Reach.Y)));
            }
        }
        else if (finger == Palm && dice.Happens(97))
        {
            // rests
        }
        else if (dice.Happens(6))
        {
            Send(dice.Happens(10) ? PointerPhase.Cancel : PointerPhase.Up, finger, at);
        }
        else
        {
            // Reach is half the view and zero its centre, so the clamp keeps the finger inside.
            Send(PointerPhase.Move, finger, Vector2.Clamp(at + dice.InCircle(90), -Reach, Reach));
        }
    }

    private void Send(PointerPhase phase, int finger, Vector2 at)
    {
        fingers[finger] = phase is PointerPhase.Down or PointerPhase.Move ? at : null;
        // Events number the fingers from 1, the array from 0.
        player.Stage.Fingers.Queue.Add(new(phase, finger + 1, at));
    }
}
