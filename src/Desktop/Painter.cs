using System.Diagnostics;
using System.Numerics;
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>Shows a draw list on the screen: one draw call for each of its runs.</summary>
internal sealed class Painter : IDisposable
{
    /// <summary>The bars beside the view.</summary>
    private static readonly XnaColor Bars = new(0x32, 0x1F, 0x2C);

    /// <summary>New pages of a room that a curtain hides hold up a frame no longer than this; the rest come with the next ones.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(15);

    private readonly GraphicsDevice device;
    private readonly Shader shader;
    private readonly QuadBuffer quads;
    private readonly CanvasPainter canvases;
    private readonly NightLight light;

    public Painter(GraphicsDevice device)
    {
        this.device = device;
        shader = new Shader(device);
        quads = new QuadBuffer(device);
        canvases = new CanvasPainter(device, shader);
        light = new NightLight(device, shader);
    }

    public void Show(DrawList list)
    {
        if (BringPages(list) && list.Foreseen is { } next)
        {
            next.Prepare();
            Bring(next, TimeSpan.Zero);
        }
        bool isDark = list.WorldRuns > 0 && !list.IsWorldHidden && list.Daylight != Engine.Color.White;
        if (isDark)
        {
            light.Gather(list);
        }
        quads.Fill(list.Vertices);
        device.Clear(Bars);
        var whole = device.Viewport;
        device.Viewport = new Viewport(ToPixels(Box.Around(default, Camera.ViewSize)));
        shader.Begin(Camera.ViewSize);
        if (isDark)
        {
            Draw(list.Runs[..list.WorldRuns]);
            light.Fall();
            Draw(list.Runs[list.WorldRuns..]);
        }
        else
        {
            Draw(list.IsWorldHidden ? list.Runs[list.WorldRuns..] : list.Runs);
        }
        device.Viewport = whole;
    }

    public void Dispose()
    {
        light.Dispose();
        canvases.Dispose();
        quads.Dispose();
        shader.Dispose();
    }

    private void Draw(ReadOnlySpan<DrawRun> runs)
    {
        foreach (ref readonly var run in runs)
        {
            if (run.Page.Uploaded is null)
            {
                continue;
            }
            var seen = run.Clip is { } clip ? ToPixels(clip) : device.Viewport.Bounds;
            if (device.ScissorRectangle != seen)
            {
                device.ScissorRectangle = seen;
            }
            if (run.Page.Uploaded is Canvas canvas)
            {
                device.BlendState = BlendState.AlphaBlend;
                device.Textures[0] = canvas.Target;
            }
            else
            {
                device.BlendState = run.Blend == Engine.Blend.Add ? BlendState.Additive : BlendState.NonPremultiplied;
                device.Textures[0] = (Texture2D?)run.Page.Uploaded;
            }
            quads.Draw(run.FirstQuad, run.Quads);
        }
    }

    /// <summary>
    /// Sees to it that the graphics card has the pages as they are now. Nobody sees half a room: only while a curtain hides it, it comes
    /// bit by bit. Returns whether all are there.
    /// </summary>
    private bool BringPages(DrawList list)
    {
        var runs = list.Runs;
        for (int i = runs.Length - 1; i >= 0; i--)
        {
            (runs[i].Page as PicturePage)?.Prepare(); // all new ones side by side
        }
        long start = Stopwatch.GetTimestamp();
        bool isWhole = true;
        for (int i = runs.Length - 1; i >= 0; i--)
        {
            bool canWait = list.IsWorldHidden && i < list.WorldRuns;
            var left = Patience - Stopwatch.GetElapsedTime(start);
            if (!canWait || left > TimeSpan.Zero)
            {
                Bring(runs[i].Page, canWait ? left : Timeout.InfiniteTimeSpan);
            }
            isWhole &= runs[i].Page.Uploaded is not null;
        }
        return isWhole;
    }

    private void Bring(Page page, TimeSpan most)
    {
        if (page is PaintedPage painted)
        {
            canvases.Bring(painted);
        }
        else if (page is PicturePage { Uploaded: null } pictures && pictures.IsReadyWithin(most))
        {
            page.Uploaded = PictureTexture.Make(device, pictures);
        }
    }

    private Rectangle ToPixels(Box box)
    {
        var screen = device.PresentationParameters;
        var fit = new Letterbox(screen.BackBufferWidth, screen.BackBufferHeight);
        var upperLeft = fit.ToWindow(new Vector2(box.Min.X, box.Max.Y));
        var lowerRight = fit.ToWindow(new Vector2(box.Max.X, box.Min.Y));
        int left = (int)MathF.Round(upperLeft.X);
        int top = (int)MathF.Round(upperLeft.Y);
        return new Rectangle(left, top, (int)MathF.Round(lowerRight.X) - left, (int)MathF.Round(lowerRight.Y) - top);
    }
}
