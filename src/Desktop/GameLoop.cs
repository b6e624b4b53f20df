using System.Numerics;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>What the window asks of the game. This one shows painted dots until the real one moves in.</summary>
internal sealed class GameLoop
{
    private readonly PaintedPage canvas = new(Camera.ViewSize);
    private readonly Dictionary<long, Vector2> last = [];
    private bool isNight;

    public PointerQueue Fingers { get; } = new();

    public void Advance()
    {
        while (Fingers.TryTake(out var finger))
        {
            if (finger.Phase == PointerPhase.Down)
            {
                last[finger.Id] = finger.At;
                isNight = finger.At.X > 500;
            }
            if (last.TryGetValue(finger.Id, out var from))
            {
                canvas.Paint(from, finger.At, 20, finger.Id == 0 ? new Color(0.9f, 0.4f, 0.4f) : new Color(0.3f, 0.7f, 0.7f));
                last[finger.Id] = finger.At;
            }
            if (finger.Phase is PointerPhase.Up or PointerPhase.Cancel)
            {
                last.Remove(finger.Id);
            }
        }
    }

    public void Draw(DrawList list)
    {
        Quad.Write(list.AddQuad(canvas), Box.Around(default, canvas.Size), uint.MaxValue);
        if (isNight)
        {
            list.Daylight = new Color(0.35f, 0.35f, 0.55f);
            list.AddLight(new Vector2(-200, 100), 300, new Color(1, 0.8f, 0.4f));
        }
        list.EndWorld();
    }

    public void Mix(Span<short> stereo) => stereo.Clear();

    public void Focus(bool gained) => Log.Info($"focus {gained}");

    public void Pause(bool paused) => Log.Info($"paused {paused}");

    public void Quit() => Log.Info("quit");
}
