/*
 * Keeps one render target per painted page and adds to it only the strokes it lacks. Update
 * compares the counts in the page's Canvas with the page itself, and DrawStrokes has WriteStroke
 * turn each missing stroke into quads and draws them as one batch. The Canvas stays in the page's
 * Uploaded property, where Painter finds it. Update switches render targets, so it has to run
 * before the frame itself is drawn.
 */
using System.Numerics;
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>Keeps the pages that players paint on as textures on the graphics card. Only new strokes are drawn.</summary>
internal sealed class CanvasPainter(GraphicsDevice device, Shader shader) : IDisposable
{
    private const int QuadsPerStroke = 3;
    private const int VerticesPerStroke = QuadsPerStroke * 4;

    private readonly Texture2D disc = RoundTextures.Disc(device);
    private readonly QuadBuffer quads = new(device);
    private Vertex[] corners = [];

    /// <summary>Brings the texture of a page up to date.</summary>
    public void Update(PaintedPage page)
    {
        var canvas = (Canvas)(page.Uploaded ??= new Canvas(device, page));
        if (canvas.Strokes == page.Strokes.Length && canvas.Wipes == page.Wipes)
        {
            return;
        }
        device.SetRenderTarget(canvas.Target);
        if (canvas.Wipes != page.Wipes)
        {
            device.Clear(XnaColor.Transparent);
            // The cleared target holds nothing, so all strokes of the page are drawn again.
            // Without a wipe, a canvas with 5 strokes of a page with 7 gets only the last 2.
            canvas.Strokes = 0;
            canvas.Wipes = page.Wipes;
        }
        DrawStrokes(page, canvas.Strokes);
        canvas.Strokes = page.Strokes.Length;
        device.SetRenderTarget(null);
    }

    public void Dispose()
    {
        disc.Dispose();
        quads.Dispose();
    }

    private void DrawStrokes(PaintedPage page, int first)
    {
        var strokes = page.Strokes[first..];
        // Shared by all pages and only ever grown. It may be longer than needed, so only the
        // segment written here is passed on.
        if (corners.Length < strokes.Length * VerticesPerStroke)
        {
            corners = new Vertex[strokes.Length * VerticesPerStroke];
        }
        for (int i = 0; i < strokes.Length; i++)
        {
            WriteStroke(corners.AsSpan(i * VerticesPerStroke, VerticesPerStroke), strokes[i]);
        }
        quads.Fill(new ArraySegment<Vertex>(corners, 0, strokes.Length * VerticesPerStroke));
        shader.Begin(page.Size);
        device.BlendState = BlendState.AlphaBlend;
        device.Textures[0] = disc;
        quads.Draw(0, strokes.Length * QuadsPerStroke);
    }

    /// <summary>Writes three quads: half a disc at each end, and the middle of the disc stretched between them.</summary>
    private static void WriteStroke(Span<Vertex> corners, in Stroke stroke)
    {
        var direction = stroke.To - stroke.From;
        // A tap has no direction, and normalizing zero would give NaN. With UnitX the middle quad
        // has no area and the two half discs form a dot.
        var along = direction == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(direction);
        along *= stroke.Width / 2;
        var across = new Vector2(-along.Y, along.X);
        uint color = stroke.Color.Premultiplied().Packed();
        // From (10, 10) to (20, 10) with width 4, along is (2, 0) and across is (0, 2), so the
        // points have x = 8, 10, 20, 22 and y runs from 8 to 12.
        ReadOnlySpan<Vector2> points = [stroke.From - along, stroke.From, stroke.To, stroke.To + along];
        ReadOnlySpan<float> textureX = [0, 0.5f, 0.5f, 1];
        for (int part = 0; part < QuadsPerStroke; part++)
        {
            for (int corner = 0; corner < 4; corner++)
            {
                // Odd corners lie at the far end of the part and corners 2 and 3 on the upper
                // side, as the index order in QuadBuffer expects.
                int end = part + corner % 2;
                bool above = corner >= 2;
                corners[part * 4 + corner] = new Vertex
                {
                    Position = new Vector3(points[end] + (above ? across : -across), 0),
                    Color = color,
                    TexCoord = new Vector2(textureX[end], above ? 0 : 1),
                };
            }
        }
    }
}

/// <summary>The texture of a painted page, and how many of the page's strokes and wipes it contains.</summary>
internal sealed class Canvas(GraphicsDevice device, PaintedPage page) : IDisposable
{
    /// <summary>
    /// The contents must survive switching targets, because earlier strokes aren't drawn again.
    /// </summary>
    public RenderTarget2D Target { get; } =
        new(device, page.Width, page.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);

    public int Strokes { get; set; }
    public int Wipes { get; set; } = -1; // so that the new texture is cleared

    public void Dispose() => Target.Dispose();
}
