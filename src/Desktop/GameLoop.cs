using System.Numerics;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>What the window asks of the game. This one shows a still room until the real one moves in.</summary>
internal sealed class GameLoop
{
    private readonly Stage stage = new();
    private readonly PictureLibrary pictures = new(Path.Combine(ContentHome.Find(), "pictures"));
    private readonly List<Sprite> things = [];
    private readonly PaintedPage canvas = new(new(300, 200));
    private Sprite? held;
    private Vector2 offset;
    private bool isNight;

    public GameLoop()
    {
        stage.Drawing.Lettering = new(pictures, LetterMetrics.Read(Path.Combine(ContentHome.Find(), "letters", "metrics.json")))
        {
            Icons = [.. pictures.In("food").Take(5)],
        };
        int i = 0;
        foreach (string sheet in (string[])["kitchen", "furniture", "food", "things", "animals"])
        {
            foreach (var picture in pictures.In(sheet).Take(sheet == "kitchen" ? 4 : 12))
            {
                var made = stage.Create(picture.Name);
                made.Position = sheet == "kitchen" ? new(-400 + i * 200, 0, 50) : new(-600 + i * 37 % 1200, -250 + i * 91 % 400, 20 - i * 0.1f);
                var sprite = made.Add<Sprite>();
                sprite.picture = picture;
                things.Add(sprite);
                i++;
            }
        }
        Write("Marigold", 0, 250, 160, new(0.94f, 0.4f, 0.37f), Color.White);
        Write("Who wants <#FF0064>pancakes</color>? <sprite=0>12 <size=75%>small</size> 收集永久解锁", 0, 100, 50, Color.White, new(0.8f, 0.27f, 0.35f));
        Write("29:59", -500, -300, 60, Color.White, new(0.35f, 0.24f, 0.31f));
    }

    public PointerQueue Fingers { get; } = new();

    public void Advance()
    {
        while (Fingers.TryTake(out var finger))
        {
            if (finger.Phase == PointerPhase.Down)
            {
                isNight = finger.At.Y > 300 ? !isNight : isNight;
                held = things.LastOrDefault(thing => new Box(thing.picture!.Bounds.Min + Flat(thing), thing.picture.Bounds.Max + Flat(thing)).Contains(finger.At));
                offset = held is null ? default : Flat(held) - finger.At;
            }
            if (held is not null)
            {
                held.Object.Position = new(finger.At + offset, -100);
            }
            if (finger.Phase == PointerPhase.Down || held is null)
            {
                canvas.Dot(finger.At / 4, 8, Color.White);
            }
            if (finger.Phase is PointerPhase.Up or PointerPhase.Cancel)
            {
                held = null;
            }
        }
        stage.Advance();
    }

    public void Draw(DrawList list)
    {
        stage.Drawing.Draw(list);
        if (isNight)
        {
            list.Daylight = new Color(0.4f, 0.4f, 0.62f);
            list.AddLight(new Vector2(-200, 100), 330, new Color(1, 0.8f, 0.45f, 0.9f));
        }
        list.EndWorld();
        Quad.Write(list.AddQuad(canvas), Box.Around(new(450, -230), canvas.Size), uint.MaxValue);
    }

    public void Mix(Span<short> stereo) => stereo.Clear();

    public void Focus(bool gained) => Log.Info($"focus {gained}");

    public void Pause(bool paused) => Log.Info($"paused {paused}");

    public void Quit() => Log.Info("quit");

    private static Vector2 Flat(Sprite thing) => new(thing.Object.Position.X, thing.Object.Position.Y);

    private void Write(string text, float x, float y, float size, Color color, Color rim)
    {
        var made = stage.Create(text);
        made.Position = new(x, y, -300);
        var label = made.Add<Text>();
        (label.text, label.size, label.color, label.rim) = (text, size, color, rim);
    }
}
