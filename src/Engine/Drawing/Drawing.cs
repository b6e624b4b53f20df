using System.Numerics;

namespace Marigold.Engine;

/// <summary>Everything on the stage that can be seen, and how a frame of it is drawn.</summary>
public sealed class Drawing
{
    /// <summary>The interface begins here and comes nearer.</summary>
    private const float InterfaceDepth = -500;

    private readonly Stage stage;
    private readonly List<Drawable> roots = [];
    private readonly List<Sprite> comingAndGoing = [];
    private readonly List<Light> lights = [];

    /// <summary>The letters of all texts.</summary>
    public Lettering? Lettering { get; set; }

    internal Drawing(Stage stage)
    {
        this.stage = stage;
    }

    /// <summary>Fills the list with what the camera sees now.</summary>
    public void Draw(DrawList list)
    {
        list.Clear();
        var center = stage.Camera?.ToWorld(Vector2.Zero) ?? Vector2.Zero;
        var pass = new DrawingPass(list, Matrix3x2.CreateTranslation(-center));
        SortingGroup.Sort(roots);
        int world = 0;
        while (world < roots.Count && IsLit(roots[world]))
        {
            roots[world++].Draw(pass);
        }
        list.EndWorld();
        for (int i = world; i < roots.Count; i++)
        {
            roots[i].Draw(pass);
        }
        foreach (var light in lights)
        {
            light.Shine(pass);
        }

        // Told only now, since who hears it may change what there is to draw.
        for (int i = 0; i < comingAndGoing.Count; i++)
        {
            comingAndGoing[i].TellVisibility();
        }
        comingAndGoing.Clear();
    }

    internal void Add(Light light) => lights.Add(light);

    internal void Remove(Light light) => lights.Remove(light);

    /// <summary>Neither the interface nor what a finger holds in front of it gets dark.</summary>
    private static bool IsLit(Drawable root) => root.Layer == SortingLayer.Default && root.Depth > InterfaceDepth;

    internal void NoteVisibility(Sprite sprite) => comingAndGoing.Add(sprite);

    internal void Add(Drawable drawable) => roots.Add(drawable);

    internal void Remove(Drawable drawable) => roots.Remove(drawable);
}
