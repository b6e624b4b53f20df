/*
 * Reads the text of one content file into a tree of nodes and adds whatever it finds wrong to the
 * shared problems. Read first lets Correct repair tabs and bare colours, then ReadFile walks the
 * parser's events from the start of the stream to the end of the first document. ReadNode,
 * ReadList and ReadMap call each other for nested values. They share the parser as a cursor: each
 * must leave it on the event after its node, or the next reader starts in the wrong place.
 */
using System.Text.RegularExpressions;
using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace Marigold.Engine;

/// <summary>
/// Parses YAML into nodes and also reports what a YAML parser accepts but content must not contain: duplicate keys, tabs, unquoted
/// colours (which are comments to YAML), anchors and tags.
/// </summary>
public sealed partial class StrictYaml
{
    private const string Advice = "Check the indentation and the space after each colon, and put texts with a colon in quotes.";

    private readonly string file;
    private readonly Problems problems;
    private readonly Parser parser;

    private StrictYaml(string file, string text, Problems problems)
    {
        this.file = file;
        this.problems = problems;
        parser = new Parser(new StringReader(text));
    }

    /// <summary>Parses a whole file. If that fails, the error is reported and the result is empty.</summary>
    public static Node Read(string file, string text, Problems problems)
    {
        bool isCorrected = Correct(file, ref text, problems);
        // Created outside the try block because the second handler needs its parser to find the
        // line.
        var yaml = new StrictYaml(file, text, problems);
        try
        {
            return yaml.ReadFile();
        }
        catch (YamlException exception)
        {
            // Once the text was corrected, a problem is already reported and this error may only
            // follow from it, so it isn't added.
            if (!isCorrected)
            {
                problems.Add(file, (int)exception.Start.Line, $"this can't be read: {exception.Message} {Advice}");
            }
        }
        catch (InvalidOperationException)
        {
            // The parser throws this for a list or a map that is never closed.
            problems.Add(file, (int)(yaml.parser.Current?.End.Line ?? 1), "this can't be read: a list or a map isn't closed.");
        }
        return Node.Empty(file, 1);
    }

    /// <summary>
    /// Reports tabs and unquoted colours, and corrects them in the text so that the rest can be checked, too. Returns whether there were any.
    /// </summary>
    private static bool Correct(string file, ref string text, Problems problems)
    {
        // A quick test that spares most files the split into lines. It can also match a colour
        // within a comment, so the loop below decides anew whether anything was corrected.
        if (!text.Contains('\t') && !BareColor().IsMatch(text))
        {
            return false;
        }
        bool isCorrected = false;
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Contains('\t'))
            {
                problems.Add(file, i + 1, "tabs aren't allowed; use spaces.");
                // Tabs go first, because IsComment looks for a space before the #. Line breaks
                // stay as they are, so later problems still have the right line numbers.
                lines[i] = lines[i].Replace("\t", "  ");
                isCorrected = true;
            }
            if (BareColor().Match(lines[i]) is { Success: true } color && !IsComment(lines[i], color.Index))
            {
                problems.Add(file, i + 1, "a colour with # needs quotes; otherwise it is a comment.");
                // Quotes every match in the line but reports once: [#ff0000, #00ff00] becomes
                // ['#ff0000', '#00ff00'].
                lines[i] = BareColor().Replace(lines[i], "$1'$2'");
                isCorrected = true;
            }
        }
        text = string.Join('\n', lines);
        return isCorrected;
    }

    /// <summary>
    /// The index is where the match starts, at the colon, comma, bracket or dash, so the # of the
    /// colour itself isn't counted. In "a: 1 # b: #ff8800" the earlier # makes the rest a comment.
    /// </summary>
    private static bool IsComment(string line, int index) =>
        line.TrimStart().StartsWith('#') || line.AsSpan(0, index).Contains(" #", StringComparison.Ordinal);

    /// <summary>
    /// Matches six or eight hex digits after a colon, comma, opening bracket or dash. A quoted
    /// colour doesn't match, since the quote stands between.
    /// </summary>
    [GeneratedRegex(@"([:,\[\-]\s*)(#[0-9A-Fa-f]{6}(?:[0-9A-Fa-f]{2})?)\b")]
    private static partial Regex BareColor();

    private Node ReadFile()
    {
        Next<StreamStart>();
        if (parser.Current is StreamEnd)
        {
            return Node.Empty(file, 1);
        }
        Next<DocumentStart>();
        // The document's start is consumed by now, so this is the first event of its content.
        if (parser.Current is { Start.Column: > 1 } first)
        {
            problems.Add(file, (int)first.Start.Line, "the outermost lines must not be indented.");
            return Node.Empty(file, 1);
        }
        var node = ReadNode();
        Next<DocumentEnd>();
        // Only reported; the first document is still returned and the second isn't read.
        if (parser.Current is DocumentStart second)
        {
            problems.Add(file, (int)second.Start.Line, "a second document starts here, but a file can contain only one.");
        }
        return node;
    }

    /// <summary>
    /// Checks the current event and steps past it. Before the first call there is no current event,
    /// so it fetches one. A mismatch throws a YamlException, which Read handles.
    /// </summary>
    private void Next<T>() where T : ParsingEvent
    {
        if (parser.Current is null)
        {
            parser.MoveNext();
        }
        if (parser.Current is not T)
        {
            throw new YamlException(parser.Current!.Start, parser.Current.End, $"{typeof(T).Name} expected");
        }
        parser.MoveNext();
    }

    private Node ReadNode()
    {
        var start = parser.Current!;
        int line = (int)start.Start.Line;
        // Anchors and tags are reported without stopping, so later mistakes show up, too. An alias
        // ends up as an empty node.
        if (start is NodeEvent { Anchor.IsEmpty: false } or AnchorAlias)
        {
            problems.Add(file, line, "anchors and aliases (& and *) aren't supported; use a template instead.");
        }
        if (start is NodeEvent { Tag.IsEmpty: false } tagged)
        {
            problems.Add(file, line, $"tags such as {tagged.Tag} aren't supported.");
        }
        // Moves past the scalar or the opening event, so ReadList and ReadMap begin at their first
        // child.
        parser.MoveNext();
        return start switch
        {
            Scalar { Value: "", Style: ScalarStyle.Plain } => Node.Empty(file, line),
            Scalar scalar => Node.Of(file, line, scalar.Value),
            SequenceStart => ReadList(line),
            MappingStart => ReadMap(line),
            _ => Node.Empty(file, line),
        };
    }

    private Node ReadList(int line)
    {
        var items = new List<Node>();
        while (parser.Current is not SequenceEnd)
        {
            items.Add(ReadNode());
        }
        parser.MoveNext();
        return Node.Of(file, line, items);
    }

    private Node ReadMap(int line)
    {
        var entries = new List<Entry>();
        var keys = new HashSet<string>();
        while (parser.Current is not MappingEnd)
        {
            var key = ReadNode();
            // Read before the key is checked, because even a rejected entry must be consumed to
            // keep keys and values paired.
            var value = ReadNode();
            if (string.IsNullOrEmpty(key.Text))
            {
                problems.Add(key, "a key must be a plain name.");
            }
            else if (!keys.Add(key.Text))
            {
                problems.Add(key, $"\"{key.Text}\" appears twice in this map.");
            }
            else
            {
                entries.Add(new Entry(string.Intern(key.Text), key.Line, value)); // the same few keys appear thousands of times
            }
        }
        parser.MoveNext();
        return Node.Of(file, line, entries);
    }
}
