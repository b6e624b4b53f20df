using System.Numerics;

namespace Marigold.Engine;

/// <summary>Everything on the stage that can be seen, and how a frame of it is drawn.</summary>
public sealed class Drawing
{
    /// <summary>What lies nearer than this is the interface, on which no night falls, and so is all that hangs on the camera.</summary>
    public const float InterfaceDepth = -450;

    private readonly Stage stage;
    private readonly List<Drawable> roots = [];
    private readonly List<Light> lights = [];
    private readonly List<Sprite> comingAndGoing = [];

    internal Drawing(Stage stage)
    {
        this.stage = stage;
    }

    /// <summary>The letters of all texts.</summary>
    public Lettering? Lettering { get; set; }

    /// <summary>Dice for mere looks, apart from those of the game: what is seen never changes what happens.</summary>
    public Dice Random { get; } = new(1);

    /// <summary>The main light; without one it is always day.</summary>
    public DayLight? DayLight { get; internal set; }

    /// <summary>Whether the interface hides all of the world, as a closed curtain does. Then a slow computer needn't paint it.</summary>
    public bool IsWorldHidden { get; set; }

    /// <summary>Fills the list with what the camera sees now.</summary>
    public void Draw(DrawList list)
    {
        list.Clear();
        list.Daylight = DayLight?.Color ?? Color.White;
        list.IsWorldHidden = IsWorldHidden;
        var pass = new DrawingPass(list, Matrix3x2.CreateTranslation(-stage.ToWorld(Vector2.Zero)));
        if (list.Daylight != Color.White)
        {
            foreach (var light in lights)
            {
                light.Shine(pass);
            }
        }
        SortingGroup.Sort(roots);
        foreach (var root in roots)
        {
            DrawRoot(root, pass);
        }
        list.EndWorld();

        // Only now, since the listeners may change what there is to draw.
        for (int i = 0; i < comingAndGoing.Count; i++)
        {
            comingAndGoing[i].TellVisibility();
        }
        comingAndGoing.Clear();
    }

    internal void NoteVisibility(Sprite sprite) => comingAndGoing.Add(sprite);

    internal void Add(Drawable drawable) => roots.Add(drawable);

    internal void Remove(Drawable drawable) => roots.Remove(drawable);

    internal void Add(Light light) => lights.Add(light);

    internal void Remove(Light light) => lights.Remove(light);

    private void DrawRoot(Drawable root, in DrawingPass pass)
    {
        if (root is SortingGroup { IsEmpty: true })
        {
            return;
        }
        bool isOfWorld = root.Depth > InterfaceDepth && (stage.Camera is not { } camera || !root.Object.IsBelow(camera.Object));
        if (!isOfWorld || root.Layer != SortingLayer.Default)
        {
            pass.List.EndWorld();
        }
        int before = pass.List.Quads;
        root.Draw(pass);
        if (isOfWorld && pass.List.IsWorldOver)
        {
            pass.List.LightAfter(before);
        }
    }
}
