using System.Numerics;
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>Keeps the pages that players paint on as textures on the graphics card. Only new strokes are drawn.</summary>
internal sealed class CanvasPainter(GraphicsDevice device, Shader shader) : IDisposable
{
    private readonly Texture2D disc = RoundTextures.Disc(device);
    private readonly QuadBuffer quads = new(device);
    private Vertex[] corners = new Vertex[64 * 4];

    /// <summary>Brings the texture of a page up to date.</summary>
    public void Update(PaintedPage page)
    {
        var canvas = (Canvas?)page.Uploaded;
        if (canvas is not null && canvas.Strokes == page.Strokes.Length && canvas.Wipes == page.Wipes)
        {
            return;
        }
        bool isNew = canvas is null;
        canvas ??= new Canvas(device, page);
        page.Uploaded = canvas;
        device.SetRenderTarget(canvas.Target);
        if (isNew || canvas.Wipes != page.Wipes)
        {
            device.Clear(XnaColor.Transparent);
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
        if (corners.Length < strokes.Length * 12)
        {
            corners = new Vertex[strokes.Length * 12];
        }
        for (int i = 0; i < strokes.Length; i++)
        {
            WriteStroke(corners.AsSpan(i * 12, 12), strokes[i]);
        }
        quads.Fill(new ArraySegment<Vertex>(corners, 0, strokes.Length * 12));
        shader.Begin(page.Size);
        device.BlendState = BlendState.AlphaBlend;
        device.Textures[0] = disc;
        quads.Draw(0, strokes.Length * 3);
    }

    /// <summary>Writes three quads: half a disc at each end, and the middle of the disc stretched between them.</summary>
    private static void WriteStroke(Span<Vertex> corners, in Stroke stroke)
    {
        var direction = stroke.To - stroke.From;
        var along = direction == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(direction);
        along *= stroke.Width / 2;
        var across = new Vector2(-along.Y, along.X);
        uint color = stroke.Color.Premultiplied().Packed();
        ReadOnlySpan<Vector2> points = [stroke.From - along, stroke.From, stroke.To, stroke.To + along];
        ReadOnlySpan<float> textureX = [0, 0.5f, 0.5f, 1];
        for (int part = 0; part < 3; part++)
        {
            for (int corner = 0; corner < 4; corner++)
            {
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
    public RenderTarget2D Target { get; } =
        new(device, page.Width, page.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);

    public int Strokes { get; set; }
    public int Wipes { get; set; }

    public void Dispose() => Target.Dispose();
}
