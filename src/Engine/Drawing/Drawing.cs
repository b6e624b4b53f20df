using System.Numerics;

namespace Marigold.Engine;

/// <summary>Keeps the drawables and lights of a stage, and draws its frames.</summary>
public sealed class Drawing
{
    /// <summary>Objects at this depth or nearer belong to the interface, like all objects below the camera. They are never dark.</summary>
    public const float InterfaceDepth = -450;

    private readonly Stage stage;
    private readonly List<Drawable> roots = [];
    private readonly List<Light> lights = [];
    private readonly List<Sprite> visibilityChanges = [];

    internal Drawing(Stage stage)
    {
        this.stage = stage;
    }

    /// <summary>The font of all texts.</summary>
    public Font? Font { get; set; }

    /// <summary>Random numbers for visual effects. They are separate from the game's, so that drawing never changes what happens.</summary>
    public Dice Random { get; } = new(1);

    /// <summary>The main light. Without one it is always day.</summary>
    public DayLight? DayLight { get; internal set; }

    /// <summary>Whether the interface covers the whole world, like a closed curtain, so that the world needn't be drawn.</summary>
    public bool IsWorldHidden { get; set; }

    /// <summary>Fills the list with what the camera sees.</summary>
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
                light.Draw(pass);
            }
        }
        SortingGroup.Sort(roots);
        foreach (var root in roots)
        {
            DrawRoot(root, pass);
        }
        list.EndWorld();

        // Listeners may add or remove drawables, so they are notified after drawing.
        for (int i = 0; i < visibilityChanges.Count; i++)
        {
            visibilityChanges[i].NotifyVisibility();
        }
        visibilityChanges.Clear();
    }

    internal void AddVisibilityChange(Sprite sprite) => visibilityChanges.Add(sprite);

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
        bool isInWorld = root.Depth > InterfaceDepth && (stage.Camera is not { } camera || !root.Object.IsBelow(camera.Object));
        if (!isInWorld || root.Layer != SortingLayer.Default)
        {
            pass.List.EndWorld();
        }
        int before = pass.List.QuadCount;
        root.Draw(pass);
        if (isInWorld && pass.List.IsWorldComplete)
        {
            pass.List.ApplyLight(before);
        }
    }
}
