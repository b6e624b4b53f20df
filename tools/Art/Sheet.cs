/*
 * Parses an SVG file into named groups with their points, and turns shapes back into markup along
 * with the shared definitions they use. Read is the way in, since the constructor is private: it
 * sorts the children of the root into definitions and groups, and checks references last, because
 * definitions may stand below the groups that use them. Faults go to the caller's Problems while
 * reading goes on, so one run can report several. A sheet that is no valid XML or has another root
 * comes back empty.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using System.Xml;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>A top-level group of a sheet: a picture, or a piece for recipes. Empty groups inside it with an id are named points.</summary>
public sealed record SheetGroup(string File, int Line, string Name, XElement Shapes, Dictionary<string, Vector2> Points)
{
    /// <summary>
    /// Compares the whole attribute: with class="ball low", Has("ball") is false.
    /// </summary>
    public bool Has(string trait) => (string?)Shapes.Attribute("class") == trait;
}

/// <summary>An SVG file of named groups.</summary>
public sealed partial class Sheet
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>The classes that shapes can have. docs/ART.md explains them.</summary>
    private static readonly string[] Classes = ["ball", "side", "low", "edge", "shine", "both", "join", "pattern", "strip"];

    /// <summary>
    /// The children of &lt;defs&gt; by id. Where two share an id, the later one counts.
    /// </summary>
    private readonly Dictionary<string, XElement> shared = [];

    private Sheet()
    {
    }

    public List<SheetGroup> Groups { get; } = [];

    public static Sheet Read(string file, Problems problems)
    {
        var sheet = new Sheet();
        XElement root;
        try
        {
            root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            problems.Add(file, fault.LineNumber, fault.Message);
            return sheet;
        }
        if (root.Name != Svg + "svg")
        {
            problems.Add(file, 1, $"a sheet begins with <svg xmlns=\"{Svg}\">");
            return sheet;
        }
        foreach (var element in root.Elements())
        {
            if (element.Name == Svg + "defs")
            {
                sheet.ReadDefinitions(element);
            }
            else if (element.Name != Svg + "g" || element.Attribute("id") is not { } id)
            {
                problems.Add(file, Line(element), $"<{element.Name.LocalName}> without a name: a picture is a top-level <g id=\"Name\">");
            }
            else if (!TryReadPosition(element, out _))
            {
                // The position itself is dropped here. A group moved in another way is reported
                // and left out of Groups.
                problems.Add(file, Line(element), $"{id.Value} may only be moved by transform=\"translate(x,y)\": turn or scale a group inside of it");
            }
            else
            {
                sheet.Groups.Add(ReadGroup(file, id.Value, element, problems));
            }
        }
        sheet.CheckReferences(file, problems);
        return sheet;
    }

    /// <summary>The shapes as SVG, with the shared definitions that they use.</summary>
    public string Markup(IEnumerable<XElement> shapes)
    {
        string text = string.Concat(shapes.Select(shape => shape.ToString(SaveOptions.DisableFormatting)));
        // Names that aren't shared are skipped, as they may belong to an element inside the
        // shapes. The definitions go before the shapes.
        var used = References(text).Where(shared.ContainsKey).Select(name => shared[name].ToString(SaveOptions.DisableFormatting));
        return string.Concat(used.Append(text));
    }

    private void ReadDefinitions(XElement definitions)
    {
        foreach (var definition in definitions.Elements())
        {
            if (definition.Attribute("id") is { } id)
            {
                shared[id.Value] = definition;
            }
        }
    }

    private static SheetGroup ReadGroup(string file, string name, XElement element, Problems problems)
    {
        var points = new Dictionary<string, Vector2>();
        // ToList finishes the search before the loop removes elements from the same tree. IsEmpty
        // holds for <g id="eye"/> but not for <g id="eye"></g>.
        foreach (var inner in element.Descendants(Svg + "g").Where(inner => inner.IsEmpty && inner.Attribute("id") is not null).ToList())
        {
            if (inner.Parent != element || !TryReadPosition(inner, out var place))
            {
                problems.Add(file, Line(inner), $"the point {inner.Attribute("id")!.Value} must be a direct child of {name}, moved only by transform=\"translate(x,y)\"");
                continue;
            }
            points[inner.Attribute("id")!.Value] = place;
            // A point is taken out once it is noted, so it doesn't appear in the markup of the
            // shapes.
            inner.Remove();
        }
        foreach (var shape in element.DescendantsAndSelf())
        {
            if (shape.Name.LocalName is "text" or "image")
            {
                problems.Add(file, Line(shape), $"{name} contains <{shape.Name.LocalName}>, which isn't drawn: make it a path");
            }
            // Except also drops repeats, so a wrong class written twice on one shape is reported
            // once.
            foreach (string unknown in ((string?)shape.Attribute("class") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Except(Classes))
            {
                problems.Add(file, Line(shape), $"{name} has the unknown class \"{unknown}\"; there are {string.Join(", ", Classes)}");
            }
        }
        return new SheetGroup(file, Line(element), name, element, points);
    }

    private void CheckReferences(string file, Problems problems)
    {
        foreach (var group in Groups)
        {
            // Points are gone from the tree by now, so a reference to one counts as undefined.
            var own = group.Shapes.Descendants().Select(element => (string?)element.Attribute("id")).ToHashSet();
            foreach (string name in References(group.Shapes.ToString()).Where(name => !shared.ContainsKey(name) && !own.Contains(name)))
            {
                problems.Add(file, group.Line, $"{group.Name} uses #{name}, which this sheet doesn't define");
            }
        }
    }

    /// <summary>
    /// Both fill="url(#gold)" and href="#gold" yield gold, and it is returned once however often it
    /// occurs.
    /// </summary>
    private static IEnumerable<string> References(string markup) =>
        Reference().Matches(markup).Select(match => match.Groups[1].Value).Distinct();

    /// <summary>
    /// An element without a transform is at zero, which is a success. False means that it has a
    /// transform of another form.
    /// </summary>
    private static bool TryReadPosition(XElement element, out Vector2 place)
    {
        place = Vector2.Zero;
        if (element.Attribute("transform") is not { } transform)
        {
            return true;
        }
        var match = Translation().Match(transform.Value);
        if (match.Success)
        {
            place = new Vector2(Number(match.Groups[1]), Number(match.Groups[2]));
        }
        return match.Success;
    }

    /// <summary>
    /// The invariant culture reads 1.5 alike on machines that write a decimal comma.
    /// </summary>
    private static float Number(Group group) => float.Parse(group.ValueSpan, CultureInfo.InvariantCulture);

    private static int Line(XElement element) => ((IXmlLineInfo)element).LineNumber;

    /// <summary>
    /// Both numbers are required, separated by commas or spaces: translate(12,-3.5) matches,
    /// translate(12) doesn't.
    /// </summary>
    [GeneratedRegex(@"^translate\((-?[\d.]+)[ ,]+(-?[\d.]+)\)$")]
    private static partial Regex Translation();

    [GeneratedRegex("""(?:url\(|href=")#([^)"]+)""")]
    private static partial Regex Reference();
}
