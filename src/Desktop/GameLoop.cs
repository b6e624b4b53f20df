using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Desktop;

/// <summary>What the window asks of the game.</summary>
internal sealed class GameLoop
{
    /// <summary>Above this the pictures that nobody has seen for longest give their memory back.</summary>
    public const long MemoryForPictures = 40_000_000;
    private const int FramesBetweenLooks = 30;

    /// <summary>After so many frames everybody and everything in a room is in place.</summary>
    private const int FramesToSettle = 3;

    /// <summary>From here players begin.</summary>
    public const string FirstScene = "Boot";

    private readonly Stage stage;

    /// <param name="save">What the player has reached, and where it goes on.</param>
    /// <param name="scene">Where the play begins. Only from the first scene on anything is saved.</param>
    /// <param name="wishes">What it finds there, by the names of <see cref="Beginning"/>.</param>
    public GameLoop(SaveFile save, string scene, IEnumerable<string> wishes)
    {
        var beginning = wishes.Aggregate(Beginning.Usual, (all, wish) => all | Enum.Parse<Beginning>(wish, ignoreCase: true));
        stage = GameStage.Open(Environment.TickCount, beginning);
        stage.Scenes.Load(scene); // in the background, beside what the player has reached
        GameData.Open(new Preferences(save));
        if (scene != FirstScene)
        {
            Settle();
        }
    }

    public PointerQueue Fingers => stage.Fingers.Queue;

    /// <summary>Gets ready what will be wanted later. Until the first picture is shown it would only be in the way.</summary>
    public static void Prepare() => GameContent.ReadAhead();

    public void Advance() => stage.Advance();

    public void Draw(DrawList list)
    {
        stage.Drawing.Draw(list);
        if (stage.Clock.Frame % FramesBetweenLooks == 0)
        {
            stage.Pictures?.KeepWithin(MemoryForPictures, list);
        }
    }

    public void Mix(Span<short> stereo) => stage.Sound.Fill(stereo);

    public void Focus(bool gained) => stage.Focus(gained);

    public void Pause(bool paused)
    {
        stage.Sound.IsPaused = paused;
        stage.Pause(paused);
    }

    public void Quit() => stage.Quit();

    /// <summary>Before this room there is no curtain: it is in order before anybody sees it.</summary>
    private void Settle()
    {
        stage.Scenes.WaitsForFiles = true;
        for (int i = 0; i < FramesToSettle; i++)
        {
            stage.Advance();
        }
        stage.Scenes.WaitsForFiles = false;
    }
}
