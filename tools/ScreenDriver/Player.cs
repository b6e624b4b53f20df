using System.Drawing;
using System.Globalization;
using Marigold.Driver;

namespace Marigold.ScreenDriver;

/// <summary>Does what a command says, at the pace of a human hand.</summary>
internal sealed class Player(XDisplay display, TouchDevice? fingers)
{
    private const int FewestColors = 20;
    private const int StepsPerWay = 15;
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(1 / 30.0);
    private static readonly TimeSpan Tap = TimeSpan.FromSeconds(0.1);

    private byte[] lastPicture = [];

    public void Do(string command)
    {
        string[] words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries);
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
                Press(Place(at));
                Thread.Sleep(Tap);
                display.PressMouse(false);
                break;
            case ["press", var at]:
                Press(Place(at));
                break;
            case ["move", var at]:
                display.MoveMouse(Place(at));
                break;
            case ["lift"]:
                display.PressMouse(false);
                break;
            case ["drag", var from, _, ..]:
                Press(Place(from));
                Along([words[1..]], (_, at) => display.MoveMouse(at));
                display.PressMouse(false);
                break;
            case ["fingers", _, ..]:
                DragFingers([.. string.Join(' ', words[1..]).Split('/').Select(way => way.Split(' ', StringSplitOptions.RemoveEmptyEntries))]);
                break;
            case ["key", var name]:
                display.PressKey(name);
                break;
            case ["resize", var size]:
                display.ResizeWindow(Options.ReadSize(size));
                break;
            default:
                throw new ScreenException($"What is \"{command}\"? Without arguments, tools/screen explains itself.");
        }
    }

    private void Press(PointF at)
    {
        display.MoveMouse(at);
        Thread.Sleep(Step);
        display.PressMouse(true);
        Thread.Sleep(Step);
    }

    private void DragFingers(string[][] ways)
    {
        if (fingers is null)
        {
            throw new ScreenException("Only a screen with --fingers feels fingers");
        }
        Send(TouchDevice.Phase.Down, 0);
        Along(ways, (finger, at) => fingers.Send(finger + 1, TouchDevice.Phase.Move, Share(at)));
        Send(TouchDevice.Phase.Up, ^1);

        void Send(TouchDevice.Phase phase, Index where)
        {
            for (int finger = 0; finger < ways.Length; finger++)
            {
                fingers.Send(finger + 1, phase, Share(Place(ways[finger][where])));
            }
            Thread.Sleep(Tap);
        }
    }

    /// <summary>Goes along several ways at once, from place to place.</summary>
    private static void Along(string[][] ways, Action<int, PointF> moveTo)
    {
        int longest = ways.Max(way => way.Length);
        for (int step = 1; step <= (longest - 1) * StepsPerWay; step++)
        {
            for (int i = 0; i < ways.Length; i++)
            {
                moveTo(i, PlaceOn(ways[i], step / (float)StepsPerWay));
            }
            Thread.Sleep(Step);
        }
        Thread.Sleep(Tap); // the hand rests before it lets go
    }

    private static PointF PlaceOn(string[] way, float progress)
    {
        int leg = Math.Min((int)progress, way.Length - 1);
        var from = Place(way[leg]);
        var to = Place(way[Math.Min(leg + 1, way.Length - 1)]);
        float share = progress - leg;
        return leg == way.Length - 1 ? from : new PointF(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
    }

    private void Shoot(string path)
    {
        lastPicture = display.Shoot();
        Png.Save(path, display.Size.Width, display.Size.Height, lastPicture);
        Console.WriteLine($"Picture {path}");
        if (lastPicture.Chunk(3).Select(pixel => (pixel[0], pixel[1], pixel[2])).Distinct().Take(FewestColors).Count() < FewestColors)
        {
            throw new ScreenException($"{path} shows next to nothing");
        }
    }

    private void ThrowIfUnchanged()
    {
        if (display.Shoot().AsSpan().SequenceEqual(lastPicture))
        {
            throw new ScreenException("Nothing changed since the last picture");
        }
    }

    private PointF Share(PointF at) => new(at.X / display.Size.Width, at.Y / display.Size.Height);

    private static PointF Place(string text) =>
        text.Split(',') is [var x, var y]
        && float.TryParse(x, CultureInfo.InvariantCulture, out float left)
        && float.TryParse(y, CultureInfo.InvariantCulture, out float top)
            ? new PointF(left, top)
            : throw new ScreenException($"A place looks like 640,360, not \"{text}\"");
}
