using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>A corner of a drawn quad, laid out as the graphics card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public uint Color;
    public Vector2 At;
}

/// <summary>How quads are mixed with what lies beneath them.</summary>
public enum Blend
{
    /// <summary>Over it, by their opacity.</summary>
    Over,

    /// <summary>Added to it: glow and sparks.</summary>
    Add,
}

/// <summary>Quads that one draw call can take: the same page, clip and blend.</summary>
public struct DrawRun
{
    /// <summary>The page of pictures or the painted canvas that the quads show.</summary>
    public Page Page;

    /// <summary>The part of the view outside of which nothing shows, in units of the view.</summary>
    public Box? Clip;
    public Blend Blend;
    public int FirstQuad;
    public int Quads;
}

/// <summary>
/// What one frame shows, back to front, in units of the view (1280 x 720, its middle at 0,0, y up). The engine writes it, a
/// window shows it; kept from frame to frame so that drawing allocates nothing.
/// </summary>
public sealed partial class DrawList
{
    private const uint Darkness = 0xFF000000;

    private Vertex[] vertices = new Vertex[4096 * 4];
    private DrawRun[] runs = new DrawRun[256];
    private Vertex[] lights = new Vertex[16 * 4];
    private int quads;
    private int runCount;
    private int lightCount;
    private float foreseenAt;

    public ArraySegment<Vertex> Vertices => new(vertices, 0, quads * 4);
    public ReadOnlySpan<DrawRun> Runs => runs.AsSpan(0, runCount);

    /// <summary>
    /// The lamps: four corners each, to show a round glow. Their colour is the share that they bring back of what the night took, so
    /// that many lamps together make no more than day.
    /// </summary>
    public ArraySegment<Vertex> Lights => new(lights, 0, lightCount * 4);

    /// <summary>The light that falls on all of the world. It has to be known before the lamps are added.</summary>
    public Color Daylight { get; set; } = Color.White;

    /// <summary>Whether the world can't be seen: its pages are wanted, but nothing of it has to be painted.</summary>
    public bool IsWorldHidden { get; set; }

    /// <summary>How many runs show the world, on which the light falls. The interface comes after them and stays bright.</summary>
    public int WorldRuns { get; private set; }

    internal bool IsWorldOver { get; private set; }

    /// <summary>The nearest page beside the view that isn't on the graphics card yet.</summary>
    public PicturePage? Foreseen { get; private set; }

    /// <summary>The clip and blend of the quads that are added from now on.</summary>
    public Box? Clip { get; set; }
    public Blend Blend { get; set; }

    public void Clear()
    {
        Array.Clear(runs, 0, runCount);
        quads = 0;
        runCount = 0;
        lightCount = 0;
        WorldRuns = 0;
        IsWorldOver = false;
        Foreseen = null;
        Daylight = Color.White;
        Clip = null;
        Blend = Blend.Over;
    }

    /// <summary>Room for the four corners of a further quad: lower left, lower right, upper left, upper right.</summary>
    public Span<Vertex> AddQuad(Page page)
    {
        if (runCount == WorldRuns || !Continues(runs[runCount - 1], page))
        {
            StartRun(page);
        }
        if (quads * 4 == vertices.Length)
        {
            Array.Resize(ref vertices, vertices.Length * 2);
        }
        runs[runCount - 1].Quads++;
        return vertices.AsSpan(quads++ * 4, 4);
    }

    /// <summary>
    /// A lamp that shines on the world, weaker towards its radius. It brings the daylight up to its own colour, so that it cuts a hole
    /// into the night and isn't seen by day. Its opacity is its strength.
    /// </summary>
    public void AddLight(Vector2 at, float radius, Color color)
    {
        var share = new Color(Share(color.R, Daylight.R), Share(color.G, Daylight.G), Share(color.B, Daylight.B));
        var box = Box.Around(at, new Vector2(radius * 2));
        uint packed = (share * new Color(color.A, color.A, color.A)).Packed();
        if (packed == Darkness || !box.Meets(Box.Around(Vector2.Zero, Camera.ViewSize)))
        {
            return;
        }
        if (lightCount * 4 == lights.Length)
        {
            Array.Resize(ref lights, lights.Length * 2);
        }
        Quad.Write(lights.AsSpan(lightCount++ * 4, 4), box, packed);
    }

    /// <summary>The world is complete: what is added from now on is the interface.</summary>
    public void EndWorld()
    {
        if (!IsWorldOver)
        {
            IsWorldOver = true;
            WorldRuns = runCount;
        }
    }

    /// <summary>The page may soon be shown: it lies so far from the middle of the view.</summary>
    internal void Foresee(PicturePage page, float distance)
    {
        page.LastShown = Environment.TickCount64; // else it would be let go again
        if (page.Uploaded is null && (Foreseen is null || distance < foreseenAt))
        {
            (Foreseen, foreseenAt) = (page, distance);
        }
    }

    private static float Share(float lamp, float day) => lamp <= day ? 0 : (lamp - day) / (1 - day);

    private bool Continues(in DrawRun run, Page page) =>
        ReferenceEquals(run.Page, page) && run.Clip == Clip && run.Blend == Blend;

    private void StartRun(Page page)
    {
        if (runCount == runs.Length)
        {
            Array.Resize(ref runs, runs.Length * 2);
        }
        page.LastShown = Environment.TickCount64;
        runs[runCount++] = new DrawRun { Page = page, Clip = Clip, Blend = Blend, FirstQuad = quads };
    }
}
