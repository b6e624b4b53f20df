using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Desktop;

/// <summary>What the window asks of the game.</summary>
internal sealed class GameLoop
{
    /// <summary>Pictures that nobody has seen for so long give their memory back.</summary>
    private static readonly TimeSpan Unseen = TimeSpan.FromSeconds(30);
    private static readonly int FramesUnseen = (int)(Unseen.TotalSeconds / Clock.FrameTime);

    private readonly Stage stage;

    /// <param name="scene">Where the play begins.</param>
    /// <param name="wishes">What it finds there, by the names of <see cref="Beginning"/>.</param>
    public GameLoop(string scene, IEnumerable<string> wishes)
    {
        var beginning = wishes.Aggregate(Beginning.Usual, (all, wish) => all | Enum.Parse<Beginning>(wish, ignoreCase: true));
        stage = GameStage.Open(Environment.TickCount, beginning);
        stage.Scenes.Load(scene); // in the background, beside what the player has reached
        GameData.Open(new Preferences(new SaveFile(SaveFile.UsualPath)));
        GameData.Load(readOnly: false);
        GameContent.ReadAhead();
    }

    public PointerQueue Fingers => stage.Fingers.Queue;

    public void Advance() => stage.Advance();

    public void Draw(DrawList list)
    {
        stage.Drawing.Draw(list);
        if (stage.Clock.Frame % FramesUnseen == 0)
        {
            stage.Pictures?.LetGoUnseen(Unseen);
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
}
