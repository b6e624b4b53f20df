using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Desktop;

/// <summary>Runs the game for the window: frames, drawing, sound and the window's events.</summary>
internal sealed class GameLoop
{
    /// <summary>Bytes that pictures may use before those shown least recently are unloaded. The largest area needs 25 MB.</summary>
    public const long MemoryForPictures = 30_000_000;
    private const int FramesBetweenMemoryChecks = 30;

    /// <summary>Frames until all characters and items of a room are in place.</summary>
    private const int FramesToSettle = 3;

    /// <summary>The scene in which players start.</summary>
    public const string FirstScene = "Boot";

    private readonly Stage stage;

    /// <param name="save">Where the player's progress is loaded from and saved to.</param>
    /// <param name="scene">The scene to start in. Progress is saved only if it is <see cref="FirstScene"/>.</param>
    /// <param name="options">The state to start with: names of <see cref="StartProgress"/>.</param>
    public GameLoop(SaveFile save, string scene, IEnumerable<string> options)
    {
        var progress = options.Aggregate(StartProgress.Default, (all, option) => all | Enum.Parse<StartProgress>(option, ignoreCase: true));
        stage = GameStage.Open(Environment.TickCount, progress);
        stage.Scenes.Load(scene); // in the background, while the save is read
        GameData.Open(new Preferences(save));
        if (scene != FirstScene)
        {
            Settle();
        }
    }

    public PointerQueue Fingers => stage.Fingers.Queue;

    /// <summary>Loads in the background what is needed later. Before the first frame this would only delay it.</summary>
    public static void Prepare() => GameContent.ReadAhead();

    public void Advance() => stage.Advance();

    public void Draw(DrawList list)
    {
        stage.Drawing.Draw(list);
        if (stage.Clock.Frame % FramesBetweenMemoryChecks == 0)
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

    /// <summary>Runs the first frames before the room is shown, since no curtain hides it here.</summary>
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
