using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Endurance;

/// <summary>
/// Plays in one area for hours: touches it at random, taps rapidly with two fingers, and sends the game to the background meanwhile. Every
/// quarter of an hour all fingers lift. Then everything has to be in reach, and respond to taps as it did in the beginning.
/// </summary>
internal sealed class RoughPlay
{
    /// <summary>Seconds that the longest animation takes. Until then, characters may be busy or out of reach.</summary>
    private const double LongestAnimation = 45;

    private readonly Player player;
    private readonly RandomFingers randomFingers;
    private readonly Dice dice;
    private readonly TextWriter output = Console.Out;
    private readonly HashSet<string> reported = [];

    private RoughPlay(string area, int seed)
    {
        Console.SetOut(TextWriter.Null); // hides the game's own log
        Console.SetError(TextWriter.Null);
        player = new(GameStage.Open(seed));
        randomFingers = new(player, seed);
        dice = new(seed);
        player.Start(area);
        player.Wait(1);
    }

    public static int Play(string area, int hours, int seed)
    {
        var hands = new RoughPlay(area, seed);
        hands.Play(hours);
        return Math.Min(hands.reported.Count, 1);
    }

    private void Play(int hours)
    {
        var responsive = Scenery().FindAll(item => Responds(item) == true);
        output.WriteLine($"{responsive.Count} pieces of scenery respond to a tap");
        for (int hour = 1; hour <= hours; hour++)
        {
            for (int quarter = 0; quarter < 4; quarter++)
            {
                for (int turn = 0; turn < 30; turn++)
                {
                    Try(() => randomFingers.Play(20));
                    Try(TapRapidly);
                    Try(Interrupt);
                }
                Check(hour, responsive);
            }
            output.WriteLine($"hour {hour}");
        }
    }

    private void TapRapidly()
    {
        var reach = Camera.ViewSize / 2;
        var place = new Vector2(dice.Range(-reach.X, reach.X), dice.Range(-reach.Y, reach.Y));
        for (int beat = 0; beat < 25; beat++)
        {
            player.FingerNumber(8 + beat % 2).Tap(place);
            player.Frames(1);
        }
    }

    /// <summary>Sends the game to the background and back while fingers hold something.</summary>
    private void Interrupt()
    {
        randomFingers.Play(2);
        player.Stage.Focus(false);
        player.Stage.Pause(true);
        player.Stage.Pause(false);
        player.Stage.Focus(true);
    }

    private void Check(int hour, List<TouchItem> responsive)
    {
        Try(randomFingers.LetGo);
        player.CloseDialogs();
        Try(() => player.Wait(3));
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Try(() => player.Wait(5));
        var stuck = LostAndFound.FindFaults();
        var silent = responsive.FindAll(item => Responds(item) == false);
        if (stuck.Count > 0 || silent.Count > 0)
        {
            Try(() => player.Wait(LongestAnimation));
            LostAndFound.FindFaults().Intersect(stuck).ToList().ForEach(thing => Report(hour, $"stuck: {thing}"));
            silent.FindAll(item => Responds(item) == false).ForEach(item => Report(hour, $"doesn't respond: {item.Object.Path}"));
        }
    }

    private List<TouchItem> Scenery()
    {
        var items = new List<TouchItem>();
        World.CurrentArea!.Object.GetAllInChildren(items);
        return items.FindAll(static item => item.Object.GetInParents<DraggableObject>() is null && item.Object.Get<WarpGate>() is null);
    }

    /// <summary>Whether an object makes a sound when it is tapped. Null if it is hidden or covered.</summary>
    private bool? Responds(TouchItem item)
    {
        player.CloseDialogs();
        if (!item.Exists() || !item.Object.IsActive)
        {
            return null;
        }
        GameManager.GetPlayScreen()!.MoveCameraTo(item.area.Bounds.Center.X);
        Try(() => player.Wait(1.5)); // some objects ignore taps for a moment after the last one
        var place = item.area.Bounds.Center;
        bool isInView = Box.Around(player.Stage.Camera!.Position.AsVector2(), Camera.ViewSize).Contains(place); // a carriage may have left
        if (!isInView || !item.Object.IsActive || TouchFinder.FrontMost(player.Stage, place) != item)
        {
            return null;
        }
        int heard = player.PlayedSounds.Count;
        Try(() => player.Finger.Tap(new Vector3(place, 0)));
        Try(() => player.Wait(0.3));
        return player.PlayedSounds.Count > heard;
    }

    private void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception fault) when (fault is GameFaultException or InvalidOperationException)
        {
            Report(0, fault.Message);
        }
    }

    private void Report(int hour, string fault)
    {
        if (reported.Add(fault))
        {
            output.WriteLine($"hour {hour}: {fault}");
        }
    }
}
