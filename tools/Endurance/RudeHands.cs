using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Endurance;

/// <summary>
/// One room for hours: three fingers fumble, two drum on one place, and somebody goes away in the middle of it all. Each quarter of an hour
/// all hands are taken off: then everybody is in reach, and whatever answered a tap at first answers again.
/// </summary>
internal sealed class RudeHands
{
    /// <summary>Some acts take that long, and whoever is in one may be out of reach or busy.</summary>
    private const double LongestAct = 45;

    private readonly Player player;
    private readonly RudeChild child;
    private readonly Dice dice;
    private readonly TextWriter said = Console.Out;
    private readonly HashSet<string> told = [];

    private RudeHands(string area, int seed)
    {
        Console.SetOut(TextWriter.Null); // the game tells much
        Console.SetError(TextWriter.Null);
        player = new(GameStage.Open(seed));
        child = new(player, seed);
        dice = new(seed);
        player.Start(area);
        player.Wait(1);
    }

    public static int Play(string area, int hours, int seed)
    {
        var hands = new RudeHands(area, seed);
        hands.Play(hours);
        return Math.Min(hands.told.Count, 1);
    }

    private void Play(int hours)
    {
        var lively = Scenery().FindAll(item => Answers(item) == true);
        said.WriteLine($"{lively.Count} pieces of scenery answer a tap");
        for (int hour = 1; hour <= hours; hour++)
        {
            for (int quarter = 0; quarter < 4; quarter++)
            {
                for (int turn = 0; turn < 30; turn++)
                {
                    Try(() => child.Play(20));
                    Try(Drum);
                    Try(GoAway);
                }
                Look(hour, lively);
            }
            said.WriteLine($"hour {hour}");
        }
    }

    private void Drum()
    {
        var reach = Camera.ViewSize / 2;
        var place = new Vector2(dice.Range(-reach.X, reach.X), dice.Range(-reach.Y, reach.Y));
        for (int beat = 0; beat < 25; beat++)
        {
            player.FingerNumber(8 + beat % 2).Tap(place);
            player.Frames(1);
        }
    }

    /// <summary>While fingers hold something.</summary>
    private void GoAway()
    {
        child.Play(2);
        player.Stage.Focus(false);
        player.Stage.Pause(true);
        player.Stage.Pause(false);
        player.Stage.Focus(true);
    }

    private void Look(int hour, List<TouchItem> lively)
    {
        Try(child.LetGo);
        player.CloseDialogs();
        Try(() => player.Wait(3));
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Try(() => player.Wait(5));
        var amiss = LostAndFound.Amiss();
        var deaf = lively.FindAll(item => Answers(item) == false);
        if (amiss.Count > 0 || deaf.Count > 0)
        {
            Try(() => player.Wait(LongestAct));
            LostAndFound.Amiss().Intersect(amiss).ToList().ForEach(thing => Tell(hour, $"amiss: {thing}"));
            deaf.FindAll(item => Answers(item) == false).ForEach(item => Tell(hour, $"deaf: {item.Object.Path}"));
        }
    }

    private List<TouchItem> Scenery()
    {
        var items = new List<TouchItem>();
        World.CurrentArea!.Object.GetAllInChildren(items);
        return items.FindAll(static item => item.Object.GetInParents<DraggableObject>() is null && item.Object.Get<WarpGate>() is null);
    }

    /// <summary>Whether it is heard when it is tapped; none if it is hidden now, or lies behind something else.</summary>
    private bool? Answers(TouchItem item)
    {
        player.CloseDialogs();
        if (!item.Exists() || !item.Object.IsActive)
        {
            return null;
        }
        GameManager.GetPlayScreen()!.MoveCameraTo(item.area.Bounds.Center.X);
        Try(() => player.Wait(1.5)); // it may rest a moment after each tap
        var place = item.area.Bounds.Center;
        bool isInView = Box.Around(player.Stage.Camera!.Position.AsVector2(), Camera.ViewSize).Contains(place); // a coach may have left
        if (!isInView || !item.Object.IsActive || Fingertip.FrontMost(player.Stage, place) != item)
        {
            return null;
        }
        int heard = player.Heard.Count;
        Try(() => player.Finger.Tap(new Vector3(place, 0)));
        Try(() => player.Wait(0.3));
        return player.Heard.Count > heard;
    }

    private void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception fault) when (fault is GameFaultException or InvalidOperationException)
        {
            Tell(0, fault.Message);
        }
    }

    private void Tell(int hour, string fault)
    {
        if (told.Add(fault))
        {
            said.WriteLine($"hour {hour}: {fault}");
        }
    }
}
