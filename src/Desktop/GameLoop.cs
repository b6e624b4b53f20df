using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Desktop;

/// <summary>What the window asks of the game.</summary>
internal sealed class GameLoop
{
    private readonly Stage stage = GameStage.Open(Environment.TickCount);

    public GameLoop(string scene)
    {
        stage.Scenes.Load(scene);
    }

    public PointerQueue Fingers => stage.Fingers.Queue;

    public void Advance() => stage.Advance();

    public void Draw(DrawList list) => stage.Drawing.Draw(list);

    public void Mix(Span<short> stereo) => stage.Sound.Fill(stereo);

    public void Focus(bool gained) => stage.Focus(gained);

    public void Pause(bool paused)
    {
        stage.Sound.IsPaused = paused;
        stage.Pause(paused);
    }

    public void Quit() => stage.Quit();
}
