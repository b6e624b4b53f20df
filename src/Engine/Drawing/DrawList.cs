using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>A vertex of a quad, in the memory layout that the graphics card expects.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public uint Color;

    /// <summary>The texture coordinates.</summary>
    public Vector2 TexCoord;
}

/// <summary>How quads are blended with what is behind them.</summary>
public enum Blend
{
    /// <summary>Alpha blending.</summary>
    Over,

    /// <summary>Additive blending, for glow and sparks.</summary>
    Add,
}

/// <summary>Consecutive quads with the same page, clip and blend, which one draw call can draw.</summary>
public struct DrawRun
{
    /// <summary>The texture of the quads: a page of pictures or a painted canvas.</summary>
    public Page Page;

    /// <summary>The box that the quads are clipped to, in view units.</summary>
    public Box? Clip;
    public Blend Blend;
    public int FirstQuad;
    public int Quads;
}

/// <summary>
/// The quads of one frame, from back to front, in view units (1280 x 720, with 0,0 in the centre and y up). The engine fills the list
/// and the window renders it. It is reused for every frame, so that drawing allocates nothing.
/// </summary>
public sealed partial class DrawList
{
    private const uint OpaqueBlack = 0xFF000000;

    private Vertex[] vertices = new Vertex[4096 * 4];
    private DrawRun[] runs = new DrawRun[256];
    private Vertex[] lights = new Vertex[16 * 4];
    private int runCount;
    private int lightCount;
    private float nextPageDistance;

    public ArraySegment<Vertex> Vertices => new(vertices, 0, QuadCount * 4);
    public ReadOnlySpan<DrawRun> Runs => runs.AsSpan(0, runCount);

    /// <summary>
    /// The lamps, with four vertices each. A lamp's colour is the fraction of the missing daylight that it restores, so overlapping lamps
    /// never get brighter than day.
    /// </summary>
    public ArraySegment<Vertex> Lights => new(lights, 0, lightCount * 4);

    /// <summary>The colour of the light on the whole world. Must be set before lamps are added.</summary>
    public Color Daylight { get; set; } = Color.White;

    /// <summary>Whether the interface covers the whole world. The window then loads the world's textures, but doesn't draw it.</summary>
    public bool IsWorldHidden { get; set; }

    /// <summary>The number of runs that belong to the world and are lit. Those of the interface follow and stay bright.</summary>
    public int WorldRuns { get; private set; }

    internal bool IsWorldComplete { get; private set; }

    /// <summary>The number of quads added so far.</summary>
    internal int QuadCount { get; private set; }

    /// <summary>The page to load next: the one closest to the view that isn't on the graphics card yet.</summary>
    public PicturePage? NextPageToLoad { get; private set; }

    /// <summary>Applies to the quads that are added from now on, like <see cref="Blend"/>.</summary>
    public Box? Clip { get; set; }
    public Blend Blend { get; set; }

    public void Clear()
    {
        Array.Clear(runs, 0, runCount);
        QuadCount = 0;
        runCount = 0;
        lightCount = 0;
        WorldRuns = 0;
        IsWorldComplete = false;
        NextPageToLoad = null;
        Daylight = Color.White;
        Clip = null;
        Blend = Blend.Over;
    }

    /// <summary>Adds a quad and returns its vertices to fill in: lower left, lower right, upper left, upper right.</summary>
    public Span<Vertex> AddQuad(Page page)
    {
        if (runCount == WorldRuns || !CanExtend(runs[runCount - 1], page))
        {
            StartRun(page);
        }
        if (QuadCount * 4 == vertices.Length)
        {
            Array.Resize(ref vertices, vertices.Length * 2);
        }
        runs[runCount - 1].Quads++;
        return vertices.AsSpan(QuadCount++ * 4, 4);
    }

    /// <summary>
    /// Adds a lamp that lights the world and fades towards its radius. It raises the daylight to its own colour, so it has no effect by
    /// day. The colour's alpha is its strength.
    /// </summary>
    public void AddLight(Vector2 at, float radius, Color color)
    {
        var restored = new Color(Restored(color.R, Daylight.R), Restored(color.G, Daylight.G), Restored(color.B, Daylight.B));
        var box = Box.Around(at, new Vector2(radius * 2));
        uint packed = (restored * new Color(color.A, color.A, color.A)).Packed();
        if (packed == OpaqueBlack || !box.Overlaps(Box.Around(Vector2.Zero, Camera.ViewSize)))
        {
            return;
        }
        if (lightCount * 4 == lights.Length)
        {
            Array.Resize(ref lights, lights.Length * 2);
        }
        Quad.Write(lights.AsSpan(lightCount++ * 4, 4), box, packed);
    }

    /// <summary>Ends the world's part of the list. Quads added from now on belong to the interface.</summary>
    public void EndWorld()
    {
        if (!IsWorldComplete)
        {
            IsWorldComplete = true;
            WorldRuns = runCount;
        }
    }

    /// <summary>Suggests a page to load next, because it may soon scroll into view.</summary>
    internal void SuggestPreload(PicturePage page, float distance)
    {
        page.LastShown = Environment.TickCount64; // so that it isn't unloaded again
        if (page.Uploaded is null && (NextPageToLoad is null || distance < nextPageDistance))
        {
            (NextPageToLoad, nextPageDistance) = (page, distance);
        }
    }

    /// <summary>The fraction of the missing daylight that a lamp restores.</summary>
    private static float Restored(float lamp, float day) => lamp <= day ? 0 : (lamp - day) / (1 - day);

    private bool CanExtend(in DrawRun run, Page page) => run.Page == page && run.Clip == Clip && run.Blend == Blend;

    private void StartRun(Page page)
    {
        if (runCount == runs.Length)
        {
            Array.Resize(ref runs, runs.Length * 2);
        }
        page.LastShown = Environment.TickCount64;
        runs[runCount++] = new DrawRun { Page = page, Clip = Clip, Blend = Blend, FirstQuad = QuadCount };
    }
}
