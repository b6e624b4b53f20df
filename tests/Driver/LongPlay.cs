/*
 * Runs the game on a Player and raises Fault for each different problem that it finds. Play
 * repeats rounds of weighted random actions and random touches, each ending in CheckCharacters and
 * now and then in Reopen. Random touches and waits go through Frame, which moves the time on and
 * compares the winnings after each step. The sets won and characters hold what was there at the
 * last check, and the next check compares against them. GameData and World are static, so only one
 * game can be open at a time.
 */
using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>Plays the whole game with random touches for hours, reopens it, and checks that nothing is lost or out of reach.</summary>
public sealed class LongPlay
{
    /// <summary>Seconds that the longest animation takes. Its characters may be out of reach until it ends.</summary>
    private const double LongestAnimation = 45;

    /// <summary>
    /// Handed to each new Player, so that a reopened game continues from what the last one saved.
    /// </summary>
    private readonly Preferences save;
    private readonly Dice dice;
    private readonly int seed;
    /// <summary>
    /// Fault texts already raised, without their time and place.
    /// </summary>
    private readonly HashSet<string> reported = [];
    private Player player = null!;
    private RandomFingers randomFingers = null!;
    /// <summary>
    /// What the game's clock has moved since the start, including pauses and the hours between two
    /// openings.
    /// </summary>
    private TimeSpan passed;
    /// <summary>
    /// Counts only what goes through Frame. It ends Play and stamps the reports.
    /// </summary>
    private TimeSpan played;
    private readonly HashSet<string> wonAtStart;
    private HashSet<string> won = [];
    /// <summary>
    /// Empty until the first check, which therefore can't report anyone as lost.
    /// </summary>
    private List<string> characters = [];
    private string lastAction = "";

    /// <param name="withQuests">Whether to start as a new player; otherwise all quests are completed.</param>
    public LongPlay(int seed, bool withQuests, Preferences? save = null)
    {
        this.seed = seed;
        this.save = save ?? new();
        dice = new(seed);
        Open();
        // Open has just filled won. CheckWinnings needs this first state to recognise a reset.
        wonAtStart = won;
        // With quests, each keeps its saved state; without them, all become completed.
        GameData.Quests.ForEach(quest => quest.IsCompleted |= !withQuests);
        GameData.SaveAll();
    }

    /// <summary>Raised once for each different fault.</summary>
    public Event<string> Fault { get; } = new();

    /// <summary>Called after each frame.</summary>
    public Action? Played { get; set; }

    /// <summary>
    /// Reopen replaces the stage, so don't keep it across calls of Play.
    /// </summary>
    public Stage Stage => player.Stage;

    /// <summary>Whether a quest is running. It may keep characters in places that would otherwise be faults.</summary>
    private static bool IsQuestRunning => GameData.Quests.Exists(quest => quest is { IsActived: true, IsCompleted: false });

    /// <summary>
    /// The chances are weights that add up to 65, so carrying something takes 30 of 65 turns on
    /// average. The list is built on first use because its actions need the instance.
    /// </summary>
    private (Action Do, float Chance)[] Actions => field ??=
    [
        (() => GameManager.SwitchArea(dice.Pick(Enum.GetValues<AreaId>()), dice.Range(0f, 1f), showAds: true), 5),
        (() => GameManager.SwitchScreen(dice.Pick(Enum.GetValues<ScreenType>()), showAds: true), 1),
        (() => GameManager.SwitchTimeCycle(dice.Pick(Enum.GetValues<DayNightCycle>()), playAnimate: true), 1),
        (() => GameManager.GetPlayScreen()!.SwitchUiMode(dice.Pick(Enum.GetValues<UiMode>()), playAnimate: true), 4),
        (() => GameManager.GetPlayScreen()!.ScrollToSection(dice.Range(0f, 1f)), 8),
        (() => GameManager.GetPopup(dice.Pick([PopupType.Book, PopupType.IapShop, PopupType.Setting]))!.SetActivate(true), 1),
        (PassGate, 3),
        (CarrySomewhere, 30),
        (TakeFromDock, 10),
        (WinSomething, 1),
        (PauseForAWhile, 1),
    ];

    public void Play(TimeSpan time)
    {
        // Counts from what has been played already, so a second call adds its time to the first. A
        // round that has begun is finished, even past the end.
        var end = played + time;
        while (played < end)
        {
            for (int turn = 0; turn < 12; turn++)
            {
                var (action, chance) = Actions[dice.PickIndex(Actions.Select(action => action.Chance))];
                Try(action);
                PlayRandomly(dice.Range(0.5f, 8f));
            }
            CheckCharacters();
            if (dice.Happens(10))
            {
                Reopen();
            }
        }
    }

    /// <summary>Quits, reopens the game some hours later with one more quest completed, and checks that all characters are there.</summary>
    public void Reopen()
    {
        // Must come before Open, which loads GameData anew. Does nothing once all quests are
        // completed.
        GameData.Quests.Find(quest => !quest.IsCompleted)?.IsCompleted = true;
        Try(player.Stage.Quit);
        player.Stage.Clear();
        passed += TimeSpan.FromHours(dice.Range(0, 20));
        Open();
        // characters still holds the names from before quitting, so whoever the save has dropped
        // is reported as lost.
        CheckCharacters();
    }

    /// <summary>Buys or finds something through the game's own code.</summary>
    public void WinSomething()
    {
        var screen = GameManager.GetPlayScreen()!;
        if (dice.Happens(10))
        {
            IapManager.PurchaseProduct(dice.Pick(IapConfig.Products).Id);
        }
        else if (dice.Happens(50))
        {
            var page = dice.Pick(Enum.GetValues<StickerCollection>());
            var sticker = new StickerData(page, dice.Range(0, GameData.StickerCollections[(int)page].Stickers.Count));
            Discoveries.Announce(sticker, screen.dockPanel!);
        }
        else
        {
            MoneyPanel.GiveMoney(Currency.Star, 99, default);
            var kind = dice.Pick([CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Item]);
            screen.Offer(dice.Pick([.. CatalogueTarget.All(kind)]), BoxMode.Shop, () => { });
            // Raises the click of the buy button directly, so no finger has to reach it.
            screen.shopDialog!.buyUiItem.Clicked.Raise();
        }
    }

    private void Open()
    {
        // The clock asks for passed at each reading, so the time added by Frame, pauses and
        // reopening reaches the game without further calls.
        player = new Player(GameStage.Open(seed), save, new TrustedClock(new(2026, 5, 1, 9, 0, 0), () => passed));
        // The elapsed seconds vary the touches from one opening to the next: seed 7 after two
        // hours gives 7207.
        randomFingers = new(player, seed + (int)passed.TotalSeconds);
        Try(() => player.Start("Game"));
        won = Winnings.Now();
    }

    private void PlayRandomly(double seconds)
    {
        // This local variable hides the field of the same name and counts only this call; Frame
        // adds to the field.
        for (double played = 0; played < seconds; played += FrameClock.FrameTime)
        {
            Frame(() => randomFingers.Play(FrameClock.FrameTime));
        }
    }

    /// <summary>
    /// Used instead of the player's own Wait, so that both times and the check of the winnings keep
    /// running.
    /// </summary>
    private void Wait(double seconds)
    {
        for (double waited = 0; waited < seconds; waited += FrameClock.FrameTime)
        {
            Frame(() => player.Frames(1));
        }
    }

    private void Frame(Action play)
    {
        Try(play);
        passed += TimeSpan.FromSeconds(FrameClock.FrameTime);
        played += TimeSpan.FromSeconds(FrameClock.FrameTime);
        CheckWinnings();
        Played?.Invoke();
    }

    /// <summary>
    /// Turns an error logged by the game into a report, and play goes on. Other exceptions pass
    /// through and end the run.
    /// </summary>
    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (GameFaultException fault)
        {
            Report(fault.Message);
        }
    }

    /// <summary>Reports anything won before this frame that is gone or hasn't been saved.</summary>
    private void CheckWinnings()
    {
        var now = Winnings.Now();
        // A reset takes the count back to that of the start or below. If 3 were there at first,
        // going from 10 to 3 is a reset, while going from 10 to 9 is a loss to report.
        if (now.Count <= wonAtStart.Count && won.Count > now.Count)
        {
            characters = []; // the reset button of the settings was pressed
        }
        else
        {
            // Looks only at what was won before this frame, so a new prize has until the next
            // frame to be saved.
            foreach (string prize in won.Where(prize => !now.Contains(prize) || !Winnings.IsSaved(save, prize)))
            {
                Report($"won, but lost or not saved: {prize}");
            }
        }
        won = now;
    }

    private void CheckCharacters()
    {
        // LostAndFound needs all fingers up, and the waits below let things settle before it
        // looks.
        Try(randomFingers.LetGo);
        player.CloseDialogs();
        Wait(3);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Wait(5);
        var faults = LostAndFound.FindFaults();
        if (faults.Count > 0 && !IsQuestRunning)
        {
            // A fault counts only if the same text comes up again after the longest animation. The
            // text contains the position, so something that has moved meanwhile isn't reported.
            Wait(LongestAnimation);
            LostAndFound.FindFaults().Intersect(faults).ToList().ForEach(thing => Report($"out of place: {thing}"));
        }
        var now = LostAndFound.CharacterNames(player.Stage);
        // Names are those of the youngest form, so a character that has evolved isn't taken for
        // lost.
        characters.Except(now).ToList().ForEach(name => Report($"lost: {name}"));
        now.GroupBy(name => name).Where(same => same.Count() > 1).ToList().ForEach(same => Report($"exists twice: {same.Key}"));
        LostAndFound.FindDuplicates().ToList().ForEach(name => Report($"saved twice: {name}"));
        characters = now;
    }

    /// <summary>Drags a character or an item onto something else.</summary>
    private void CarrySomewhere() => Carry(InView<DraggableObject>(World.CurrentArea!.Object));

    private void TakeFromDock()
    {
        var screen = GameManager.GetPlayScreen()!;
        // The menu and the tab have to be open first, because InView skips inactive objects.
        screen.SwitchUiMode(UiMode.Menu, playAnimate: false);
        screen.dockPanel!.SwitchTab(dice.Pick(Enum.GetValues<DockPanel.DockTab>()));
        Wait(0.1);
        Carry(InView<DraggableObject>(screen.dockPanel.Object).FindAll(thing => thing.DraggableMode == DraggableMode.Collect));
    }

    private void Carry(List<DraggableObject> things)
    {
        // If there is nothing to drag, later reports then don't name the previous drag.
        lastAction = "";
        randomFingers.LetGo();
        var places = InView<TouchItem>(World.CurrentArea!.Object);
        if (things.Count > 0 && places.Count > 0)
        {
            var (thing, place) = (dice.Pick(things), dice.Pick(places));
            // Set before the drag, so that a fault during it already names it.
            lastAction = $"{thing.Object.Name} to {place.Object.Path}";
            // Both points are worked out before the finger goes down, so the target doesn't follow
            // if the view scrolls.
            player.Finger.Drag(ToView(thing.UiItem), ToView(place), dice.Range(0.1f, 0.6f));
        }
    }

    /// <summary>
    /// InView tests the middle of the object itself, but Carry grabs its UiItem, whose middle may
    /// lie beyond the edge. In a view 1000 wide, an x of 620 becomes 500.
    /// </summary>
    private Vector2 ToView(Component thing) =>
        Vector2.Clamp(Stage.Camera!.ToView(MiddleOf(thing)), -Camera.ViewSize / 2, Camera.ViewSize / 2);

    private List<T> InView<T>(SceneObject room) where T : Component
    {
        var found = room.FindAll<T>();
        var view = Box.Around(Stage.Camera!.Position.AsVector2(), Camera.ViewSize);
        found.RemoveAll(thing => !thing.Object.IsActive || !view.Contains(MiddleOf(thing)));
        return found;
    }

    /// <summary>
    /// Prefers the middle of the collider, since an object's position may lie away from the area
    /// that can be touched.
    /// </summary>
    private static Vector2 MiddleOf(Component thing) => thing.Object.Get<Collider>()?.Bounds.Center ?? thing.Object.Position.AsVector2();

    /// <summary>Passes the parental gate if it is open.</summary>
    private void PassGate()
    {
        if (GameManager.GetResultPopup(ResultPopupType.ParentalGate) is { IsActivate: true } gate)
        {
            gate.Complete(true);
            gate.SetActivate(false);
        }
    }

    private void PauseForAWhile()
    {
        Stage.Pause(true);
        // Only passed moves on, so the game finds up to an hour gone when it resumes, while the
        // playing time stays the same.
        passed += TimeSpan.FromMinutes(dice.Range(0, 60));
        Stage.Pause(false);
        Stage.Focus(true);
    }

    private void Report(string fault)
    {
        // Compares the bare fault, so the same one in another area or after another drag isn't
        // raised again. The time reads 0.01:02:03 after 1 h, 2 min and 3 s.
        if (reported.Add(fault))
        {
            Fault.Raise($"{played:d\\.hh\\:mm\\:ss} in {World.CurrentArea?.AreaId}, {lastAction}: {fault}");
        }
    }
}
