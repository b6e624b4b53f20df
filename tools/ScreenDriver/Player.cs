/*
 * Turns one line of text at a time into mouse, touch and key events, screenshots or pauses on a
 * virtual screen. Do splits the line and picks the action; drags with the mouse and with fingers
 * both run through MoveAlong, which blocks the thread while it spreads the motion over timed
 * steps. State outlives a command: a button held by "press" stays down until a later command
 * releases it, and the last screenshot is kept for "changed".
 */
using System.Drawing;
using System.Globalization;
using Marigold.Driver;

namespace Marigold.ScreenDriver;

/// <summary>Carries out commands at the speed of a human hand.</summary>
internal sealed class Player(XDisplay display, TouchDevice? fingers)
{
    private const int MinColors = 20;
    /// <summary>
    /// Together with Step this sets the pace: 15 steps of 1/30 s make the half second per leg that
    /// the usage text promises.
    /// </summary>
    private const int StepsPerLeg = 15;
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(1 / 30.0);
    private static readonly TimeSpan Tap = TimeSpan.FromSeconds(0.1);

    private byte[] lastPicture = [];

    public void Do(string command)
    {
        string[] words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The patterns also check the number of words, so "drag" with a single position ends in
        // the default case.
        switch (words)
        {
            case ["wait", var seconds]:
                Thread.Sleep(TimeSpan.FromSeconds(double.Parse(seconds, CultureInfo.InvariantCulture)));
                break;
            case ["shot", var path]:
                Shoot(path);
                break;
            case ["changed"]:
                ThrowIfUnchanged();
                break;
            case ["click", var at]:
                Press(ReadPosition(at));
                Thread.Sleep(Tap);
                display.PressMouse(false);
                break;
            case ["press", var at]:
                Press(ReadPosition(at));
                break;
            case ["move", var at]:
                display.MoveMouse(ReadPosition(at));
                break;
            case ["lift"]:
                display.PressMouse(false);
                break;
            case ["drag", var from, _, ..]:
                Press(ReadPosition(from));
                MoveAlong([words[1..]], (_, at) => display.MoveMouse(at));
                display.PressMouse(false);
                break;
            case ["fingers", _, ..]:
                // Joining the words before splitting at the slash makes the spaces around it
                // optional: "1,2 3,4/5,6 7,8" gives two paths as well.
                DragFingers([.. string.Join(' ', words[1..]).Split('/').Select(path => path.Split(' ', StringSplitOptions.RemoveEmptyEntries))]);
                break;
            case ["key", var name]:
                display.PressKey(name);
                break;
            case ["resize", var size]:
                display.ResizeWindow(Options.ReadSize(size));
                break;
            default:
                throw new ScreenException($"Unknown command \"{command}\". For help, run tools/screen without arguments.");
        }
    }

    /// <summary>
    /// Leaves the button down, so the caller has to release it.
    /// </summary>
    private void Press(PointF at)
    {
        display.MoveMouse(at);
        Thread.Sleep(Step);
        display.PressMouse(true);
        Thread.Sleep(Step);
    }

    private void DragFingers(string[][] paths)
    {
        if (fingers is null)
        {
            throw new ScreenException("The command \"fingers\" needs the option --fingers");
        }
        // All fingers go down at their first positions before any moves, and lift at their last
        // (^1) only when the longest path is done.
        Send(TouchDevice.Phase.Down, 0);
        MoveAlong(paths, (finger, at) => fingers.Send(finger + 1, TouchDevice.Phase.Move, ToFraction(at)));
        Send(TouchDevice.Phase.Up, ^1);

        void Send(TouchDevice.Phase phase, Index where)
        {
            for (int finger = 0; finger < paths.Length; finger++)
            {
                fingers.Send(finger + 1, phase, ToFraction(ReadPosition(paths[finger][where])));
            }
            Thread.Sleep(Tap);
        }
    }

    /// <summary>Moves along several paths at once.</summary>
    private static void MoveAlong(string[][] paths, Action<int, PointF> moveTo)
    {
        int longest = paths.Max(path => path.Length);
        // Starts at 1 because the caller has already pressed at the first position. Two positions
        // give 15 steps, three give 30.
        for (int step = 1; step <= (longest - 1) * StepsPerLeg; step++)
        {
            for (int i = 0; i < paths.Length; i++)
            {
                moveTo(i, PositionOn(paths[i], step / (float)StepsPerLeg));
            }
            Thread.Sleep(Step);
        }
        Thread.Sleep(Tap); // a hand pauses before it lets go
    }

    private static PointF PositionOn(string[] path, float progress)
    {
        // The whole part of progress picks the leg, the rest the place on it. For "300,400
        // 600,420", step 3 gives 0.2, thus leg 0 and 360,404; step 15 gives 1, the last index, so
        // the end position itself is returned. Min keeps a shorter path resting at its end while
        // others go on.
        int leg = Math.Min((int)progress, path.Length - 1);
        var from = ReadPosition(path[leg]);
        var to = ReadPosition(path[Math.Min(leg + 1, path.Length - 1)]);
        float fraction = progress - leg;
        return leg == path.Length - 1 ? from : new PointF(from.X + (to.X - from.X) * fraction, from.Y + (to.Y - from.Y) * fraction);
    }

    private void Shoot(string path)
    {
        lastPicture = display.Shoot();
        Png.Save(path, display.Size.Width, display.Size.Height, lastPicture);
        Console.WriteLine($"Saved {path}");
        // The test comes after saving, so that a rejected picture can still be looked at. Take
        // stops the search at the 20th colour.
        if (lastPicture.Chunk(3).Select(pixel => (pixel[0], pixel[1], pixel[2])).Distinct().Take(MinColors).Count() < MinColors)
        {
            throw new ScreenException($"{path} is almost empty");
        }
    }

    /// <summary>
    /// Leaves lastPicture as it is, so repeated checks compare with the same shot.
    /// </summary>
    private void ThrowIfUnchanged()
    {
        if (display.Shoot().AsSpan().SequenceEqual(lastPicture))
        {
            throw new ScreenException("Nothing changed since the last picture");
        }
    }

    private PointF ToFraction(PointF at) => new(at.X / display.Size.Width, at.Y / display.Size.Height);

    private static PointF ReadPosition(string text) =>
        text.Split(',') is [var x, var y]
        && float.TryParse(x, CultureInfo.InvariantCulture, out float left)
        && float.TryParse(y, CultureInfo.InvariantCulture, out float top)
            ? new PointF(left, top)
            : throw new ScreenException($"\"{text}\" is not a position: write 640,360");
}
