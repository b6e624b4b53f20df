/*
 * Turns classed shapes in SVG text into filled paths with a bright and a dark part. The static
 * AddShade parses the markup and walks it with a new Light, replacing shapes in place and carrying
 * a matrix from the parent's coordinates to those of the drawing. Forms are computed in drawing
 * coordinates, so that the light keeps its direction however a piece is turned, and Fill converts
 * them back. The walk must keep the document's order, since the first shaded form after a "piece"
 * group is the one to which later "worn" groups are clipped.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Marigold.Art;

/// <summary>
/// Adds the shade to drawings, with light from the upper left, so that artists needn't draw it. A shape's class tells what form it has:
/// <list type="bullet">
/// <item><c>ball</c> is round, <c>side</c> upright like a cup, <c>low</c> flat like a brim, <c>edge</c> long or thin;</item>
/// <item><c>shine</c> adds a highlight;</item>
/// <item><c>both</c> adds its mirror image: half an outline that begins and ends at x=0 becomes a whole one;</item>
/// <item><c>join</c> merges outlines that overlap into one form, whatever their direction.</item>
/// </list>
/// In a group with such a class, the first shape is the form and all others are drawn on it: they are clipped to it, and darker in its
/// shade.
/// </summary>
public sealed partial class Light(Dye dye)
{
    private static readonly string[] Builds = ["ball", "side", "low", "edge"];

    private int clips;
    /// <summary>
    /// The first shaded form of the current piece, to which "worn" groups are clipped. It stays
    /// until the first shaded shape after the next "piece" group replaces it.
    /// </summary>
    private Form? baseForm;
    private bool isNewPiece = true;

    /// <summary>The lit and the shaded part of a form, in the coordinates of the drawing.</summary>
    private sealed record Form(SKPath Bright, SKPath Dark);

    public static string AddShade(string markup, Dye dye)
    {
        if (!markup.Contains("class=\""))
        {
            return markup;
        }
        // The wrapper makes one document of several elements and puts them into the SVG namespace,
        // by which groups are told from shapes. Text leaves it out again.
        var root = XElement.Parse($"<g xmlns=\"{Sheet.Svg}\">{markup}</g>", LoadOptions.PreserveWhitespace);
        new Light(dye).AddShade(root, SKMatrix.Identity);
        return Text(root.Elements());
    }

    private void AddShade(XElement parent, SKMatrix parentToDrawing)
    {
        // Comes before the loop, so that the loop meets the two halves as shapes of their own. The
        // loop runs over a copied list because shapes are replaced on the way.
        SplitPairs(parent);
        foreach (var element in parent.Elements().ToList())
        {
            string[] traits = ((string?)element.Attribute("class"))?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
            element.Attribute("class")?.Remove();
            var toDrawing = parentToDrawing.PreConcat(ReadTransform(element));
            string? build = Builds.FirstOrDefault(traits.Contains);
            if (element.Name != Sheet.Svg + "g")
            {
                if (traits.Length > 0)
                {
                    element.ReplaceWith(Shape(element, traits, build, toDrawing, parentToDrawing).Shapes);
                }
                continue;
            }
            isNewPiece |= traits.Contains("piece");
            if (traits.Contains("both"))
            {
                // The copies are made before shading and keep the classes of the children, so the
                // mirrored ones are shaded by their place in the drawing and are also lit from the
                // left.
                element.Add(new XElement(Sheet.Svg + "g", new XAttribute("transform", "scale(-1,1)"), element.Elements().ToList()));
            }
            if (traits.Contains("worn") && baseForm is { } form)
            {
                AddShade(element, toDrawing);
                element.ReplaceNodes(ClipTo(form, element.Elements().ToList(), toDrawing));
            }
            else if (build is not null)
            {
                // The group must have a child. Its first shape bypasses SplitPairs, so "both" on
                // that shape makes one form even of halves that lie apart.
                var first = element.Elements().First();
                var rest = new XElement(Sheet.Svg + "g", first.ElementsAfterSelf().ToList());
                string[] firstTraits = [.. ((string?)first.Attribute("class"))?.Split(' ') ?? [], .. traits.Where(trait => trait != "both")];
                first.Attribute("class")?.Remove();
                var (shapes, shine, lit) = ShapeAndShine(first, firstTraits, build, toDrawing.PreConcat(ReadTransform(first)), toDrawing);
                // Runs after the first shape, so that this one and not a detail becomes the base
                // form of a new piece.
                AddShade(rest, toDrawing);
                element.ReplaceNodes([.. shapes, .. ClipTo(lit!, rest.Elements().ToList(), toDrawing), .. shine]);
            }
            else
            {
                AddShade(element, toDrawing);
            }
        }
    }

    private (List<XElement> Shapes, Form? Form) Shape(XElement shape, string[] traits, string? build, SKMatrix toDrawing, SKMatrix parentToDrawing)
    {
        var (shapes, shine, form) = ShapeAndShine(shape, traits, build, toDrawing, parentToDrawing);
        return ([.. shapes, .. shine], form);
    }

    private (List<XElement> Shapes, List<XElement> Shine, Form? Form) ShapeAndShine(
        XElement shape, string[] traits, string? build, SKMatrix toDrawing, SKMatrix parentToDrawing)
    {
        var outline = Outline(shape, traits);
        outline.Transform(toDrawing);
        // The stroke's colour goes before the fill, because Outline turns a stroked shape into the
        // area of its stroke. Black is SVG's default fill.
        string colour = (string?)shape.Attribute("stroke") ?? (string?)shape.Attribute("fill") ?? "#000000";
        List<XElement> shine = traits.Contains("shine") ? [Fill(Shine(outline, build), dye.Lighter(colour), parentToDrawing)] : [];
        if (build is null)
        {
            return ([Fill(outline, colour, parentToDrawing)], shine, null);
        }
        var dark = outline.Op(Lit(outline, build), SKPathOp.Difference)!;
        var form = new Form(Grow(outline.Op(dark, SKPathOp.Difference)!, outline), dark);
        if (isNewPiece)
        {
            baseForm = form;
            isNewPiece = false;
        }
        // The dark part must come second, as it covers the strip by which Grow extends the bright
        // one.
        return ([Fill(form.Bright, colour, parentToDrawing), Fill(form.Dark, dye.Darker(colour), parentToDrawing)], shine, form);
    }

    /// <summary>Clips shapes to a form, and draws them one tone darker in its shade.</summary>
    private IEnumerable<XElement> ClipTo(Form form, List<XElement> shapes, SKMatrix parentToDrawing)
    {
        // Shapes are drawn twice: as they are within the bright part, and in darker colours within
        // the dark one. Going through text lets the dye reach colours at any depth.
        var dark = XElement.Parse($"<g xmlns=\"{Sheet.Svg}\">{dye.Darken(Text(shapes))}</g>").Elements();
        foreach (var (cut, content) in new[] { (form.Bright, shapes), (form.Dark, dark) })
        {
            string name = $"light{++clips}";
            yield return new XElement(Sheet.Svg + "clipPath", new XAttribute("id", name), Fill(cut, "#000000", parentToDrawing));
            yield return new XElement(Sheet.Svg + "g", new XAttribute("clip-path", $"url(#{name})"), content);
        }
    }

    /// <summary>Splits mirrored shapes that don't reach the middle into two, so that each gets its own shade.</summary>
    private static void SplitPairs(XElement parent)
    {
        foreach (var element in parent.Elements().Where(element => element.Name != Sheet.Svg + "g").ToList())
        {
            string traits = (string?)element.Attribute("class") ?? "";
            // A shape reaches the middle if it comes closer than 1 to x=0: an outline from 0 to 20
            // stays whole, while one from 5 to 20 gets a twin from -20 to -5.
            if (!traits.Contains("both") || Line(element) is not { } line || line.TightBounds is { Left: < 1, Right: > -1 })
            {
                continue;
            }
            line.Transform(SKMatrix.CreateScale(-1, 1));
            // Without "both", neither half is mirrored again. The twin copies colour, stroke and
            // transform and follows directly, so the order of drawing stays.
            element.SetAttributeValue("class", traits.Replace("both", ""));
            var twin = new XElement(element) { Name = Sheet.Svg + "path" };
            twin.SetAttributeValue("d", line.ToSvgPathData());
            element.AddAfterSelf(twin);
        }
    }

    /// <summary>The area that a shape covers.</summary>
    private static SKPath Outline(XElement shape, string[] traits)
    {
        // The steps build on each other: a stroke becomes an area, its contours are merged, and
        // the mirror image is added last, in the shape's own coordinates before its transform.
        var path = Line(shape);
        if (shape.Attribute("stroke") is not null)
        {
            using var pen = new SKPaint
            {
                Style = SKPaintStyle.Stroke,
                StrokeWidth = Number(shape, "stroke-width"),
                StrokeCap = (string?)shape.Attribute("stroke-linecap") == "round" ? SKStrokeCap.Round : SKStrokeCap.Butt,
                StrokeJoin = (string?)shape.Attribute("stroke-linejoin") == "round" ? SKStrokeJoin.Round : SKStrokeJoin.Miter,
            };
            path = pen.GetFillPath(path, 8)!.Simplify()!;
        }
        if (traits.Contains("join"))
        {
            path = Join(path);
        }
        if (traits.Contains("both"))
        {
            using var other = new SKPath(path);
            other.Transform(SKMatrix.CreateScale(-1, 1));
            path = path.Op(other, SKPathOp.Union)!;
        }
        return path;
    }

    private static SKPath Join(SKPath path)
    {
        // Takes each contour alone, closes it and unites it with the rest. Filled together,
        // overlapping contours of opposite direction would cancel out and leave a hole.
        using var parts = new SKPathMeasure(path, true);
        var whole = new SKPath();
        do
        {
            using var part = new SKPathBuilder();
            parts.GetSegment(0, parts.Length, part, true);
            part.Close();
            whole = whole.Op(part.Detach(), SKPathOp.Union)!;
        }
        while (parts.NextContour());
        return whole;
    }

    private static SKPath Line(XElement shape)
    {
        float Get(string name) => Number(shape, name);
        using var simple = new SKPathBuilder();
        switch (shape.Name.LocalName)
        {
            case "circle":
                simple.AddCircle(Get("cx"), Get("cy"), Get("r"));
                break;
            case "ellipse":
                simple.AddOval(SKRect.Create(Get("cx") - Get("rx"), Get("cy") - Get("ry"), 2 * Get("rx"), 2 * Get("ry")));
                break;
            case "rect":
                simple.AddRoundRect(SKRect.Create(Get("x"), Get("y"), Get("width"), Get("height")), Get("rx"), Get("rx"));
                break;
            default:
                return SKPath.ParseSvgPathData((string)shape.Attribute("d")!)!;
        }
        return simple.Detach();
    }

    /// <summary>Extends the lit part a little under the shaded one, so that no seam shows.</summary>
    private static SKPath Grow(SKPath bright, SKPath outline)
    {
        // The pen reaches 0.75 to either side of the border, and the intersection keeps this
        // within the outline.
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 1.5f };
        return pen.GetFillPath(bright, 4)!.Op(bright, SKPathOp.Union)!.Op(outline, SKPathOp.Intersect)!;
    }

    /// <summary>The area that the light reaches, which may extend beyond the form.</summary>
    private static SKPath Lit(SKPath outline, string build)
    {
        var box = outline.TightBounds;
        using var lit = new SKPathBuilder();
        // Measures in halves of the box: its centre is 0,0 and its edges are at -1 and 1. The disc
        // of a ball therefore ends at -0.72 + 1.37 = 0.65, short of the right edge.
        void Disc(float x, float y, float r) => lit.AddOval(SKRect.Create(
            box.MidX + (x - r) * box.Width / 2, box.MidY + (y - r) * box.Height / 2, r * box.Width, r * box.Height));
        switch (build)
        {
            case "ball":
                Disc(-0.72f, -0.55f, 1.37f);
                break;
            case "side":
                // A large, distant disc gives a nearly straight border. It lies at about 0.48 at
                // the top of the box and at 0 at the bottom, so a cup 100 wide is lit up to 74
                // above and 50 below.
                Disc(-6, -1.5f, 6.5f);
                break;
            case "low":
                Disc(-1.5f, -6, 6.5f);
                break;
            default:
                // Uses the form itself, moved left and up: what it no longer covers is a rim of
                // shade at the right and bottom. A thickness of 10 moves it by 3.6 and 2.4.
                float shift = Thickness(outline);
                lit.AddPath(outline, SKMatrix.CreateTranslation(-0.36f * shift, -0.24f * shift));
                break;
        }
        return lit.Detach();
    }

    /// <summary>The average thickness of a form.</summary>
    private static float Thickness(SKPath outline)
    {
        const int Steps = 100;
        float area = 0;
        float length = 0;
        using var measure = new SKPathMeasure(outline, false);
        do
        {
            var last = measure.GetPosition(0);
            for (int i = 1; i <= Steps; i++)
            {
                var next = measure.GetPosition(measure.Length * i / Steps);
                // The shoelace formula yields twice the area. Divided by the perimeter, this is
                // nearly the width of a long form: for a bar of 100 by 10, 2000 / 220 is about
                // 9.1.
                area += last.X * next.Y - last.Y * next.X;
                last = next;
            }
            length += measure.Length;
        }
        while (measure.NextContour());
        return length == 0 ? 0 : Math.Abs(area) / length;
    }

    /// <summary>The highlight: a bar on the left of upright forms, a crescent at the upper left of all others.</summary>
    private static SKPath Shine(SKPath outline, string? build)
    {
        var box = outline.TightBounds;
        using var shine = new SKPathBuilder();
        if (build == "side")
        {
            float wide = Math.Clamp(0.1f * box.Width, 4, 8);
            shine.AddRoundRect(SKRect.Create(box.Left + 0.13f * box.Width, box.Top + 0.2f * box.Height, wide, 0.36f * box.Height), wide / 2, wide / 2);
            return shine.Detach();
        }
        const int Steps = 24;
        SKPoint At(int i, float size)
        {
            // With y down, 180 degrees is left and 270 is top, so the arc from 188 to 246 lies at
            // the upper left.
            float angle = (188 + 58f * i / Steps) * MathF.PI / 180;
            return new(box.MidX + size * box.Width / 2 * MathF.Cos(angle), box.MidY + size * box.Height / 2 * MathF.Sin(angle));
        }
        var steps = Enumerable.Range(0, Steps + 1);
        // Runs back along the inside: at the tips it meets the outer arc at 0.74, and in the
        // middle it goes down to 0.55.
        var inner = steps.Reverse().Select(i => At(i, 0.74f - 0.19f * MathF.Sin(MathF.PI * i / Steps)));
        shine.AddPoly([.. steps.Select(i => At(i, 0.74f)), .. inner], true);
        using var pen = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 3, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(shine.Detach(), 4)!.Simplify()!;
    }

    private static XElement Fill(SKPath shape, string colour, SKMatrix parentToDrawing)
    {
        using var local = new SKPath(shape);
        // The parent's transform will apply to the new path again, so it is undone here. Working
        // on a copy keeps the given path intact, for a base form is used repeatedly.
        local.Transform(parentToDrawing.Invert());
        // Path operations can return even-odd paths, but SVG assumes nonzero, which may fill their
        // holes. The clip-rule does the same for a path inside a clipPath.
        object[] holes = local.FillType == SKPathFillType.EvenOdd ? [new XAttribute("fill-rule", "evenodd"), new XAttribute("clip-rule", "evenodd")] : [];
        return new XElement(Sheet.Svg + "path", new XAttribute("fill", colour), new XAttribute("d", local.ToSvgPathData()), holes);
    }

    private static string Text(IEnumerable<XElement> shapes) =>
        string.Concat(shapes.Select(shape => shape.ToString(SaveOptions.DisableFormatting)));

    private static float Number(XElement shape, string name) =>
        float.Parse((string?)shape.Attribute(name) ?? "0", CultureInfo.InvariantCulture);

    private static SKMatrix ReadTransform(XElement element)
    {
        var matrix = SKMatrix.Identity;
        foreach (Match match in Transformation().Matches((string?)element.Attribute("transform") ?? ""))
        {
            float[] numbers = [.. Numbers().Matches(match.Groups[2].Value).Select(number => float.Parse(number.Value, CultureInfo.InvariantCulture))];
            // PreConcat lets the last transform act first, as in SVG: "translate(10,0) scale(2)"
            // takes x=3 to 6 and then to 16.
            matrix = matrix.PreConcat(match.Groups[1].Value switch
            {
                "translate" => SKMatrix.CreateTranslation(numbers[0], numbers.ElementAtOrDefault(1)),
                "scale" => SKMatrix.CreateScale(numbers[0], numbers.Length > 1 ? numbers[1] : numbers[0]),
                "rotate" when numbers.Length == 3 => SKMatrix.CreateRotationDegrees(numbers[0], numbers[1], numbers[2]),
                "rotate" => SKMatrix.CreateRotationDegrees(numbers[0]),
                _ => SKMatrix.Identity,
            });
        }
        return matrix;
    }

    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex Transformation();

    [GeneratedRegex(@"-?[\d.]+")]
    private static partial Regex Numbers();
}
