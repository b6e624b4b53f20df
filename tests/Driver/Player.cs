using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>Plays a stage with fingers and by waiting, as fast as the processor allows. Throws when the game logs an error.</summary>
public sealed class Player
{
    private static readonly DateTime Noon = new(2026, 1, 7, 12, 0, 0);

    private readonly List<string> log = Log.Listen();
    private readonly DrawList picture = new();
    private readonly List<Hand> hands = [];

    /// <param name="saved">The saved game to continue and write to. Without it, a new game starts and nothing is saved.</param>
    /// <param name="clock">The time of day. By default the game starts on a Wednesday at noon, and time follows the stage's clock.</param>
    public Player(Stage stage, Preferences? saved = null, TrustedClock? clock = null)
    {
        ResetSurroundings();
        GameData.Open(saved ?? new(), clock ?? new(Noon, () => TimeSpan.FromSeconds(stage.Clock.Now)));
        GameData.Load(readOnly: saved is null);
        Stage = stage;
        stage.Scenes.WaitsForFiles = true;
        stage.Sound.Started = sound => PlayedSounds.Add(sound.Name);
    }

    public Stage Stage { get; }

    /// <summary>The names of all sounds played so far.</summary>
    public List<string> PlayedSounds { get; } = [];

    /// <summary>The draw list of the last frame.</summary>
    public DrawList Picture => picture;

    public Hand Finger => FingerNumber(1);

    public Hand SecondFinger => FingerNumber(2);

    public Hand Mouse => FingerNumber(0);

    /// <summary>Loads a scene and plays its first frame.</summary>
    public void Start(string scene)
    {
        Stage.Scenes.Load(scene);
        Frames(1);
    }

    /// <summary>Starts in an area, with this x in the middle of the view, or as close to it as the area allows.</summary>
    public void Visit(string area, float x)
    {
        Start(area);
        Wait(0.2);
        GameManager.GetPlayScreen()!.MoveCameraTo(x);
        Frames(2);
    }

    public void Wait(double seconds) => Frames((int)Math.Ceiling(seconds / FrameClock.FrameTime - 0.001));

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Stage.Advance();
            Stage.Drawing.Draw(picture);
            if (log.Find(line => line.StartsWith("ERROR")) is { } fault)
            {
                log.Remove(fault);
                throw new GameFaultException(fault);
            }
        }
    }

    /// <summary>Waits until the condition holds. Throws if that takes too long.</summary>
    public void Until(Func<bool> condition, double atMost = 5)
    {
        for (double waited = 0; !condition(); waited += FrameClock.FrameTime)
        {
            if (waited > atMost)
            {
                throw new TimeoutException($"still waiting after {atMost} s");
            }
            Frames(1);
        }
    }

    /// <summary>Finds an object by a path such as "shopDialog/closeUiItem". The current area is searched first.</summary>
    public SceneObject Object(string path)
    {
        string[] names = path.Split('/');
        var room = World.CurrentArea is { } area && area.Object.Stage == Stage ? area.Object : null;
        SceneObject?[] places = [room?.Find(names[0]), Stage.Find("world")?.Find(names[0]), Stage.Find(names[0])];
        var found = places.Select(first => names[1..].Aggregate(first, (above, name) => above?.Find(name))).FirstOrDefault(thing => thing is not null);
        return found ?? throw new KeyNotFoundException($"there is no \"{path}\" on the stage");
    }

    /// <summary>The component of this kind on the named object, or the first one below it.</summary>
    public T Get<T>(string name) where T : class =>
        Object(name).GetInChildren<T>() ?? throw new KeyNotFoundException($"\"{name}\" has no {typeof(T).Name}");

    /// <summary>Closes everything that covers the room.</summary>
    public void CloseDialogs()
    {
        var screen = GameManager.GetPlayScreen()!;
        screen.HideAllDialogs(playAnimate: false);
        screen.SwitchUiMode(UiMode.Normal, playAnimate: false);
        foreach (var popup in Enum.GetValues<PopupType>())
        {
            GameManager.GetPopup(popup)?.SetActivate(false);
        }
        GameManager.GetResultPopup(ResultPopupType.ParentalGate)!.SetActivate(false);
    }

    public Hand FingerNumber(long id)
    {
        var hand = hands.Find(hand => hand.Id == id);
        if (hand is null)
        {
            hand = new(this, id);
            hands.Add(hand);
        }
        return hand;
    }

    /// <summary>Resets what earlier players may have changed outside their stage: the network, video ads and the store.</summary>
    private static void ResetSurroundings()
    {
        Reachability.FixedResult = true;
        GameManager.VideoAdResult = VideoAdResult.Watched;
        (SimulatedStore.Answer, SimulatedStore.AnswerTime, SimulatedStore.CanRestore) = (StoreAnswer.Bought, 1, false);
        SimulatedStore.Account.Clear();
    }
}

/// <summary>Thrown when the game logs an error while it is played.</summary>
public sealed class GameFaultException(string fault) : Exception(fault);
