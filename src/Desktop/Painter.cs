/*
 * Turns a draw list into a frame. Show uploads the pages, renders the light map if it is dark,
 * then clears the screen and draws the runs into the letterboxed view, all from one vertex buffer
 * filled once per frame. Canvas updates and the light map switch render targets, which would lose
 * what is on the screen, so both have to come before the screen is cleared.
 */
using System.Diagnostics;
using System.Numerics;
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Marigold.Desktop;

/// <summary>Draws a draw list on the screen, with one draw call per run.</summary>
internal sealed class Painter : IDisposable
{
    /// <summary>The colour of the bars next to the view.</summary>
    private static readonly XnaColor Bars = new(0x32, 0x1F, 0x2C);

    /// <summary>Time per frame for loading texture pages while the curtain is closed. The rest follow in later frames.</summary>
    private static readonly TimeSpan LoadingTimePerFrame = TimeSpan.FromMilliseconds(15);

    private readonly GraphicsDevice device;
    /// <summary>
    /// Shared with the canvases, which set it to the size of a page. Show therefore has to call
    /// Begin again before it draws the runs.
    /// </summary>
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
        // A page is loaded ahead only when the runs of this frame lack nothing. With a wait of
        // zero it is uploaded only if it is already unpacked, so the frame isn't held up.
        if (UploadPages(list) && list.NextPageToLoad is { } next)
        {
            next.Prepare();
            Upload(next, TimeSpan.Zero);
        }
        // White daylight would multiply the world by one, and a hidden world isn't drawn, so the
        // light is skipped in both cases.
        bool isDark = list.WorldRuns > 0 && !list.IsWorldHidden && list.Daylight != Engine.Color.White;
        if (isDark)
        {
            light.DrawLightMap(list);
        }
        quads.Fill(list.Vertices);
        device.Clear(Bars);
        var window = device.Viewport;
        // The bars lie outside this viewport and so keep the colour of the clearing above.
        device.Viewport = new Viewport(ToPixels(Box.Around(default, Camera.ViewSize)));
        shader.Begin(Camera.ViewSize);
        if (isDark)
        {
            // The light darkens what is on the screen by now. Runs after the world come later and
            // keep their full brightness.
            Draw(list.Runs[..list.WorldRuns]);
            light.Apply();
            Draw(list.Runs[list.WorldRuns..]);
        }
        else
        {
            Draw(list.IsWorldHidden ? list.Runs[list.WorldRuns..] : list.Runs);
        }
        device.Viewport = window;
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
            // Without a texture the run is left out. Drawing it would show the texture of the run
            // before.
            if (run.Page.Uploaded is null)
            {
                continue;
            }
            var scissor = run.Clip is { } clip ? ToPixels(clip) : device.Viewport.Bounds;
            if (device.ScissorRectangle != scissor)
            {
                device.ScissorRectangle = scissor;
            }
            // Canvases hold premultiplied colours, since strokes are written that way, while
            // pictures are blended as not premultiplied. A canvas ignores the blend of its run.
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
    /// Uploads the pages that this frame shows. Only pages that a closed curtain hides may be left for later frames. Returns whether all
    /// are uploaded.
    /// </summary>
    private bool UploadPages(DrawList list)
    {
        var runs = list.Runs;
        for (int i = runs.Length - 1; i >= 0; i--)
        {
            (runs[i].Page as PicturePage)?.Prepare(); // unpacks all new pages in parallel
        }
        long start = Stopwatch.GetTimestamp();
        bool isComplete = true;
        // Goes backwards so that the runs in front of a hidden world come first and the world gets
        // the time that is left. If they took 6 of the 15 ms, a hidden page may wait for 9 ms;
        // once the time is used up, hidden pages are skipped and the result is false. Pages that
        // can be seen are waited for without limit.
        for (int i = runs.Length - 1; i >= 0; i--)
        {
            bool canWait = list.IsWorldHidden && i < list.WorldRuns;
            var remaining = LoadingTimePerFrame - Stopwatch.GetElapsedTime(start);
            if (!canWait || remaining > TimeSpan.Zero)
            {
                Upload(runs[i].Page, canWait ? remaining : Timeout.InfiniteTimeSpan);
            }
            isComplete &= runs[i].Page.Uploaded is not null;
        }
        return isComplete;
    }

    private void Upload(Page page, TimeSpan maxWait)
    {
        // Painted pages are checked each time, as they may have new strokes. A picture page is
        // uploaded only while it has no texture.
        if (page is PaintedPage painted)
        {
            canvases.Update(painted);
        }
        else if (page is PicturePage { Uploaded: null } pictures && pictures.IsReadyWithin(maxWait))
        {
            page.Uploaded = PictureTexture.Make(device, pictures);
        }
    }

    private Rectangle ToPixels(Box box)
    {
        // Uses the size of the back buffer, because the viewport is already narrowed when Draw
        // converts clips.
        var screen = device.PresentationParameters;
        var fit = new Letterbox(screen.BackBufferWidth, screen.BackBufferHeight);
        // The view's y axis points up and the window's points down, so the upper edge is Max.Y.
        var upperLeft = fit.ToWindow(new Vector2(box.Min.X, box.Max.Y));
        var lowerRight = fit.ToWindow(new Vector2(box.Max.X, box.Min.Y));
        int left = (int)MathF.Round(upperLeft.X);
        int top = (int)MathF.Round(upperLeft.Y);
        // Rounds the edges rather than the size, so boxes that share an edge meet without a gap:
        // 10.4 to 20.6 becomes left 10 and width 11.
        return new Rectangle(left, top, (int)MathF.Round(lowerRight.X) - left, (int)MathF.Round(lowerRight.Y) - top);
    }
}
