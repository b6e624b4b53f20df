using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>
/// The whole game in the hands of a rude child, for hours: all areas, the dock, dialogs, gates and quests, quitting and opening again. Now
/// and then all hands are taken off, and everybody and everything has to be there and in reach.
/// </summary>
public sealed class LongPlay
{
    /// <summary>Some acts take that long, and whoever is in one may be out of reach.</summary>
    private const double LongestAct = 45;

    private readonly Preferences save;
    private readonly Dice dice;
    private readonly int seed;
    private readonly HashSet<string> told = [];
    private Player player = null!;
    private RudeChild child = null!;
    private TimeSpan passed;
    private TimeSpan played;
    private readonly HashSet<string> newcomer;
    private HashSet<string> won = [];
    private List<string> everybody = [];
    private string deed = "";

    /// <param name="withLessons">It begins as a new player; else all lessons are done.</param>
    public LongPlay(int seed, bool withLessons, Preferences? save = null)
    {
        this.seed = seed;
        this.save = save ?? new();
        dice = new(seed);
        Open();
        newcomer = won;
        GameData.Quests.ForEach(quest => quest.IsCompleted |= !withLessons);
        GameData.SaveAll();
    }

    /// <summary>What went wrong, each thing once.</summary>
    public Event<string> Fault { get; } = new();

    /// <summary>Each frame of play.</summary>
    public Action? Played { get; set; }

    public Stage Stage => player.Stage;

    /// <summary>Who teaches stands where he is told to.</summary>
    private static bool IsInLesson => GameData.Quests.Exists(quest => quest is { IsActived: true, IsCompleted: false });

    private (Action Do, float Chance)[] Deeds => field ??=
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
        (LeaveForAWhile, 1),
    ];

    public void Play(TimeSpan time)
    {
        var end = played + time;
        while (played < end)
        {
            for (int turn = 0; turn < 12; turn++)
            {
                var (act, chance) = Deeds[dice.PickIndex(Deeds.Select(deed => deed.Chance))];
                Try(act);
                Fumble(dice.Range(0.5f, 8f));
            }
            Look();
            if (dice.Happens(10))
            {
                Reopen();
            }
        }
    }

    /// <summary>Quits, and opens the game again: everybody has to be there. Meanwhile somebody has helped with a lesson.</summary>
    public void Reopen()
    {
        GameData.Quests.Find(quest => !quest.IsCompleted)?.IsCompleted = true;
        Try(player.Stage.Quit);
        player.Stage.Clear();
        passed += TimeSpan.FromHours(dice.Range(0, 20));
        Open();
        Look();
    }

    /// <summary>Buys or finds something, as the game has it bought and found.</summary>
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
            screen.shopDialog!.buyUiItem.Clicked.Raise();
        }
    }

    private void Open()
    {
        player = new Player(GameStage.Open(seed), save, new TrustedClock(new(2026, 5, 1, 9, 0, 0), () => passed));
        child = new(player, seed + (int)passed.TotalSeconds);
        Try(() => player.Start("Game"));
        won = Winnings.Now();
    }

    private void Fumble(double seconds)
    {
        for (double played = 0; played < seconds; played += FrameClock.FrameTime)
        {
            Frame(() => child.Play(FrameClock.FrameTime));
        }
    }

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

    private void Try(Action act)
    {
        try
        {
            act();
        }
        catch (GameFaultException fault)
        {
            Tell(fault.Message);
        }
    }

    /// <summary>What was won in the last frame has been saved in this one.</summary>
    private void CheckWinnings()
    {
        var now = Winnings.Now();
        if (now.Count <= newcomer.Count && won.Count > now.Count)
        {
            everybody = []; // a button of the settings has put everything back to the beginning
        }
        else
        {
            foreach (string prize in won.Where(prize => !now.Contains(prize) || !Winnings.IsSaved(save, prize)))
            {
                Tell($"won and lost: {prize}");
            }
        }
        won = now;
    }

    private void Look()
    {
        Try(child.LetGo);
        player.CloseDialogs();
        Wait(3);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Wait(5);
        var amiss = LostAndFound.Amiss();
        if (amiss.Count > 0 && !IsInLesson)
        {
            Wait(LongestAct);
            LostAndFound.Amiss().Intersect(amiss).ToList().ForEach(thing => Tell($"amiss: {thing}"));
        }
        var now = LostAndFound.Everybody(player.Stage);
        everybody.Except(now).ToList().ForEach(who => Tell($"lost: {who}"));
        now.GroupBy(who => who).Where(who => who.Count() > 1).ToList().ForEach(who => Tell($"there twice: {who.Key}"));
        LostAndFound.Doubled().ToList().ForEach(who => Tell($"saved twice: {who}"));
        everybody = now;
    }

    /// <summary>Takes something that is there and lets it go over something else.</summary>
    private void CarrySomewhere() => Carry(InView<DraggableObject>(World.CurrentArea!.Object));

    private void TakeFromDock()
    {
        var screen = GameManager.GetPlayScreen()!;
        screen.SwitchUiMode(UiMode.Menu, playAnimate: false);
        screen.dockPanel!.SwitchTab(dice.Pick(Enum.GetValues<DockPanel.DockTab>()));
        Wait(0.1);
        Carry(InView<DraggableObject>(screen.dockPanel.Object).FindAll(thing => thing.DraggableMode == DraggableMode.Collect));
    }

    private void Carry(List<DraggableObject> things)
    {
        deed = "";
        child.LetGo();
        var places = InView<TouchItem>(World.CurrentArea!.Object);
        if (things.Count > 0 && places.Count > 0)
        {
            var (thing, place) = (dice.Pick(things), dice.Pick(places));
            deed = $"{thing.Object.Name} to {place.Object.Path}";
            player.Finger.Drag(ToView(thing.UiItem), ToView(place), dice.Range(0.1f, 0.6f));
        }
    }

    private Vector2 ToView(Component thing) =>
        Vector2.Clamp(Stage.Camera!.ToView(MiddleOf(thing)), -Camera.ViewSize / 2, Camera.ViewSize / 2);

    private List<T> InView<T>(SceneObject room) where T : Component
    {
        var found = new List<T>();
        room.GetAllInChildren(found);
        var view = Box.Around(Stage.Camera!.Position.AsVector2(), Camera.ViewSize);
        found.RemoveAll(thing => !thing.Object.IsActive || !view.Contains(MiddleOf(thing)));
        return found;
    }

    private static Vector2 MiddleOf(Component thing) => thing.Object.Get<Collider>()?.Bounds.Center ?? thing.Object.Position.AsVector2();

    /// <summary>A grown-up happens to come by.</summary>
    private void PassGate()
    {
        if (GameManager.GetResultPopup(ResultPopupType.ParentalGate) is { IsActivate: true } gate)
        {
            gate.Complete(true);
            gate.SetActivate(false);
        }
    }

    private void LeaveForAWhile()
    {
        Stage.Pause(true);
        passed += TimeSpan.FromMinutes(dice.Range(0, 60));
        Stage.Pause(false);
        Stage.Focus(true);
    }

    private void Tell(string fault)
    {
        if (told.Add(fault))
        {
            Fault.Raise($"{played:d\\.hh\\:mm\\:ss} in {World.CurrentArea?.AreaId}, {deed}: {fault}");
        }
    }
}
