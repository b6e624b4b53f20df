using System.Numerics;

namespace Marigold.Engine;

/// <summary>Everything on the stage that can be seen, and how a frame of it is drawn.</summary>
public sealed class Drawing
{
    private readonly Stage stage;
    private readonly List<Drawable> roots = [];
    private readonly List<Sprite> comingAndGoing = [];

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
        SortingGroup.DrawMembers(roots, new(list, Matrix3x2.CreateTranslation(-center)));

        // Told only now, since who hears it may change what there is to draw.
        for (int i = 0; i < comingAndGoing.Count; i++)
        {
            comingAndGoing[i].TellVisibility();
        }
        comingAndGoing.Clear();
    }

    internal void NoteVisibility(Sprite sprite) => comingAndGoing.Add(sprite);

    internal void Add(Drawable drawable) => roots.Add(drawable);

    internal void Remove(Drawable drawable) => roots.Remove(drawable);
}
