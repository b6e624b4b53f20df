/*
 * Turns the text of content nodes into animated numbers, picture names, plain numbers and yes or
 * no. Two patterns split the longer forms into named groups, from which NumberIn takes the
 * numbers. Text that doesn't fit a pattern gives null and isn't reported, while a wrong
 * combination, number or yes/no is added to the problems and still gives a value.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marigold.Engine;

/// <summary>An animated value as written in content: "3", "-3..3 every 4 late 0.2", "5 for 1 every 8", "-9..9 every 0.2 fading".</summary>
internal readonly record struct AnimatedValue(float From, float? To, float Length, float Every, float Late, bool IsFading)
{
    /// <summary>
    /// Also true for "3 for 1", since only a range or a period counts as movement here.
    /// </summary>
    public bool IsStill => To is null && Every == 0;
}

// Parses the values of a motion.
internal sealed partial class MotionReader
{
    private const string Number = @"-?\d+(?:\.\d+)?";

    /// <summary>Reads an animated value. Returns null if the text is something else, such as the name of a picture.</summary>
    public AnimatedValue? ReadAnimatedValue(Node node)
    {
        var match = AnimatedValueForm().Match(node.Text ?? "");
        if (!match.Success)
        {
            return null;
        }
        var value = new AnimatedValue(
            NumberIn(match, "from"),
            match.Groups["to"].Success ? NumberIn(match, "to") : null,
            NumberIn(match, "for"),
            NumberIn(match, "every"),
            NumberIn(match, "late"),
            match.Groups["fading"].Success);
        // "-3..3 every 4" is a swing, which may also be late or fading.
        bool isSwing = value is { To: not null, Length: 0, Every: > 0 };
        // The period must exceed the length: "5 for 1 every 8" passes, "5 for 8 every 1" is
        // reported.
        bool isPulse = value is { To: null, Length: > 0, IsFading: false } && value.Every > value.Length;
        if (!isSwing && !isPulse && value is not { To: null, Length: 0, Every: 0, Late: 0, IsFading: false })
        {
            problems.Add(node, $"\"{node}\" must be like \"3\", \"-3..3 every 4\" or \"3 for 1 every 8\".");
        }
        return value;
    }

    /// <summary>Reads the name of a picture, which may show only now and then: "Eye_Closed for 0.1 every 4".</summary>
    public (string Name, Pulse? Pulse)? ReadNamed(Node node)
    {
        var match = NamedForm().Match(node.Text ?? "");
        if (!match.Success)
        {
            return null;
        }
        float every = NumberIn(match, "every");
        // A bare name, or a period of 0, gives no pulse.
        return (match.Groups["name"].Value, every > 0 ? new Pulse(NumberIn(match, "for"), every, 0) : null);
    }

    /// <summary>
    /// Returns 0 after reporting text that isn't a number.
    /// </summary>
    public float ReadNumber(Node node)
    {
        if (!TryNumber(node.Text, out float number))
        {
            problems.Add(node, $"this must be a number, not {node.Quoted}.");
        }
        return number;
    }

    public bool ReadYes(Node node)
    {
        if (node.Text is not ("yes" or "no"))
        {
            problems.Add(node, $"this must be yes or no, not {node.Quoted}.");
        }
        return node.Text == "yes";
    }

    /// <summary>
    /// The invariant culture keeps "0.5" readable where the system writes decimals with a comma.
    /// </summary>
    public static bool TryNumber(string? text, out float number) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// The clauses are optional, but their order and single spaces are fixed.
    /// </summary>
    [GeneratedRegex($@"^(?<from>{Number})(?:\.\.(?<to>{Number}))?(?: for (?<for>{Number}))?(?: every (?<every>{Number}))?(?: late (?<late>{Number}))?(?<fading> fading)?$")]
    private static partial Regex AnimatedValueForm();

    [GeneratedRegex($@"^(?<name>[A-Za-z_]\w*)(?: for (?<for>{Number}) every (?<every>{Number}))?$")]
    private static partial Regex NamedForm();

    /// <summary>
    /// An omitted clause has an empty group, which fails to parse, so it equals a written 0.
    /// </summary>
    private static float NumberIn(Match match, string name) =>
        TryNumber(match.Groups[name].Value, out float number) ? number : 0;
}
