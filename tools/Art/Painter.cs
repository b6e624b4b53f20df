/*
 * Wraps the markup of a drawing in an SVG document, measures what it draws, and paints it on a
 * bitmap of just that size. The view box puts the pivot at (Reach, Reach), so that nothing has
 * negative coordinates within reach; Paint and Measure both subtract this again. The kind of
 * drawing then decides how the painting is cut.
 */
using SkiaSharp;
using Svg.Skia;

namespace Marigold.Art;

/// <summary>Turns drawings into pixels.</summary>
public static class Painter
{
    /// <summary>How far a drawing may extend from its pivot in each direction.</summary>
    private const int Reach = 4096;

    public static Painting Paint(Drawing drawing, float scale, Dye dye)
    {
        using var svg = new SKSvg();
        using var picture = svg.FromSvg(
            $"<svg xmlns=\"{Sheet.Svg}\" viewBox=\"{-Reach} {-Reach} {2 * Reach} {2 * Reach}\">{Light.AddShade(drawing.Markup, dye)}</svg>")!;
        var area = Measure(picture, scale);
        using var bitmap = new SKBitmap(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            // The last transformation applies first: points are moved to the pivot, scaled, then
            // moved into the bitmap. The pivot thus lands at (-Left, -Top), as the painting is
            // told below.
            canvas.Translate(-area.Left, -area.Top);
            canvas.Scale(scale);
            canvas.Translate(-Reach, -Reach);
            canvas.DrawPicture(picture);
        }
        var painting = new Painting(drawing, bitmap.Bytes, area.Width, area.Height, new(-area.Left, -area.Top));
        // FillHoles starts from the top left corner and relies on the clear margin from Measure to
        // get around the drawing.
        return drawing.Kind switch
        {
            DrawingKind.Strip => painting.CutStrip(scale),
            DrawingKind.Rim => painting.FillHoles().Trim(),
            _ => painting.Trim(),
        };
    }

    /// <summary>The bounds of the picture in pixels from its pivot, including a clear pixel on each side.</summary>
    private static SKRectI Measure(SKPicture picture, float scale)
    {
        using var recorder = new SKPictureRecorder();
        // Recording it again with a tree of bounds shrinks the area from the whole view box to
        // what is drawn.
        picture.Playback(recorder.BeginRecording(SKRect.Create(2 * Reach, 2 * Reach), useRTree: true));
        using var tight = recorder.EndRecording();
        var bounds = tight.CullRect;
        bounds.Offset(-Reach, -Reach);
        return new SKRectI(
            (int)MathF.Floor(bounds.Left * scale) - 1,
            (int)MathF.Floor(bounds.Top * scale) - 1,
            (int)MathF.Ceiling(bounds.Right * scale) + 1,
            (int)MathF.Ceiling(bounds.Bottom * scale) + 1);
    }
}
