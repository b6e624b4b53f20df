/*
 * Collects the movements and swaps of one state. MotionReader calls Read for each entry that isn't
 * a setting, then Finish once, which stores the result in the state. An entry passes from ReadPart
 * through ReadProperty to Animate, Tint or Swap. Swings and pulses become tracks at once, while
 * plain numbers wait in a list per slot until Finish can sort them. While a key pose is read, its
 * time and ease are kept in fields that the deeper methods use.
 */
namespace Marigold.Engine;

/// <summary>Reads what a state does: values for its whole length, constant or swinging, and key poses, written under their times.</summary>
internal sealed class PoseReader(MotionReader reader, MotionState state)
{
    /// <summary>
    /// Only used to suggest a spelling for an unknown property; the names that work are the cases
    /// in ReadProperty, so the two must be changed together.
    /// </summary>
    private static readonly string[] Properties =
        ["turn", "x", "y", "scale", "wide", "tall", "grow", "squash", "alpha", "color", "picture", "shown", "order", "mirror"];

    /// <summary>
    /// The plain numbers by slot, which is one channel of one part. They can come from several key
    /// poses, in any order.
    /// </summary>
    private readonly SortedDictionary<int, List<Keys.Key>> keys = [];
    private readonly List<Track> tracks = [];
    private readonly List<Swap> swaps = [];

    /// <summary>The time of the key pose that is being read, if any.</summary>
    private float? time;
    private Ease ease;
    /// <summary>
    /// The latest key time so far, or 0; Finish may use it as the state's length.
    /// </summary>
    private float lastTime;

    public void Read(string key, Node node)
    {
        // A key that is a number, such as "0.5", opens a key pose; any other is a part's name.
        // Within a key pose the keys go straight to ReadPart, so times don't nest.
        if (!MotionReader.TryNumber(key, out float at))
        {
            ReadPart(key, node);
            return;
        }
        time = at;
        lastTime = Math.Max(lastTime, at);
        // Read before the parts, wherever "ease" is written, because each key takes its ease from
        // this field.
        ease = node.Find("ease") is { } written ? ReadEase(written) : Ease.Gentle;
        foreach (var (part, _, value) in node.Entries.Where(entry => entry.Key != "ease"))
        {
            ReadPart(part, value);
        }
        // Without this, later entries for the whole state would be placed at this key pose's time.
        time = null;
    }

    public void Finish()
    {
        foreach (var (slot, written) in keys)
        {
            // Keys.At searches forwards and needs ascending times.
            written.Sort((a, b) => a.Time.CompareTo(b.Time));
            // Values are stored as differences, so 0 means unchanged. A turn of 30 written only at
            // 0.4 thus grows from 0 to 30 in that time; without the extra key, Keys.At would
            // return 30 from the start.
            if (written[0].Time > 0)
            {
                written.Insert(0, new(0, 0, Ease.Linear));
            }
            tracks.Add(new(slot, new Keys([.. written])));
        }
        // Key poses at 0.5 and 1.2 make the state 1.2 seconds long unless "for" gave a length.
        // With no key pose after 0 it stays endless.
        if (lastTime > 0 && state.Length == float.PositiveInfinity)
        {
            state.Length = lastTime;
        }
        state.Tracks = [.. tracks];
        state.Swaps = [.. swaps];
    }

    private void ReadPart(string name, Node node)
    {
        int part = reader.FindOrAddPart(name);
        if (node.Text is not null)
        {
            // Short forms: a number is a turn, a name is a picture.
            ReadProperty(part, reader.ReadAnimatedValue(node) is null ? "picture" : "turn", node, node.Line);
            return;
        }
        foreach (var (property, line, value) in node.Entries)
        {
            ReadProperty(part, property, value, line);
        }
        if (node.Entries.Count == 0)
        {
            reader.Problems.Add(node, $"\"{name}\" needs a value: a number turns it, a name is its picture, and a map can set all properties.");
        }
    }

    private void ReadProperty(int part, string property, Node node, int line)
    {
        switch (property)
        {
            case "turn":
                Animate(part, node, 0, (Channel.Turn, 1));
                break;
            case "x":
                Animate(part, node, 0, (Channel.X, 1));
                break;
            case "y":
                Animate(part, node, 0, (Channel.Y, 1));
                break;
            case "scale":
                Animate(part, node, 1, (Channel.ScaleX, 1), (Channel.ScaleY, 1));
                break;
            case "wide":
                Animate(part, node, 1, (Channel.ScaleX, 1));
                break;
            case "tall":
                Animate(part, node, 1, (Channel.ScaleY, 1));
                break;
            case "grow":
                // The anchor belongs to the part, which all states of the motion share, so it also
                // applies where another state scales this part.
                reader.Parts[part].Anchor = Anchor.Middle;
                Animate(part, node, 1, (Channel.ScaleX, 1), (Channel.ScaleY, 1));
                break;
            case "squash":
                reader.Parts[part].Anchor = Anchor.Foot;
                // Widens by as much as it flattens: 0.1 gives a width of 1.1 and a height of 0.9,
                // with the lower edge fixed.
                Animate(part, node, 0, (Channel.ScaleX, 1), (Channel.ScaleY, -1));
                break;
            case "alpha":
                Animate(part, node, 1, (Channel.Alpha, 1));
                break;
            case "color":
                Tint(part, node);
                break;
            // If ReadNamed returns null, this case is skipped and the second "picture" case
            // reports the value.
            case "picture" when reader.ReadNamed(node) is var (name, pulse):
                reader.Parts[part].Pictures.Add(name);
                Swap(new(part) { Picture = name, Pulse = pulse });
                break;
            case "shown":
                Swap(new(part) { IsShown = reader.ReadYes(node) });
                break;
            case "order":
                Swap(new(part) { Order = (int)reader.ReadNumber(node) });
                break;
            case "mirror":
                // Mirroring is done by negating the pose's X scale in Puppet, so the part needs a
                // pose even if nothing else moves it.
                reader.Parts[part].HasPose = true;
                Swap(new(part) { IsMirrored = reader.ReadYes(node) });
                break;
            case "picture":
                reader.Problems.Add(node, $"{node.Quoted} isn't a picture; write \"Eye_Closed\" or \"Eye_Closed for 0.1 every 4\".");
                break;
            default:
                reader.Problems.Add(node.File, line, $"there is no property \"{property}\".{Spelling.Hint(property, Properties)}");
                break;
        }
    }

    /// <summary>Animates channels of a part.</summary>
    /// <param name="rest">The written value that changes nothing, such as 1 for a scale.</param>
    private void Animate(int part, Node node, float rest, params ReadOnlySpan<(Channel Channel, float Factor)> channels)
    {
        if (reader.ReadAnimatedValue(node) is not { } value)
        {
            reader.Problems.Add(node, $"this must be a number, not {node.Quoted}.");
            return;
        }
        if (time is not null && !value.IsStill)
        {
            reader.Problems.Add(node, "a key pose can only contain plain numbers; swinging values belong outside of it.");
        }
        foreach (var (channel, factor) in channels)
        {
            // Stores the difference from rest, since the puppet adds 1 back to scales and alpha: a
            // scale of 1.2 becomes 0.2, and a swing from 0.9 to 1.1 runs from -0.1 to 0.1. If To
            // is null it stays null, so the value doesn't turn into a swing.
            Add(part, channel, value with { From = (value.From - rest) * factor, To = (value.To - rest) * factor });
        }
    }

    private void Add(int part, Channel channel, AnimatedValue value)
    {
        // Relies on the order of Channel: those before Red count as pose, the rest as look. The
        // flags decide whether Puppet attaches a Pose or a SpriteOverride to the object.
        if (channel < Channel.Red)
        {
            reader.Parts[part].HasPose = true;
        }
        else
        {
            reader.Parts[part].HasLook = true;
        }
        int slot = Puppet.SlotOf(part, channel);
        if (value.To is { } to)
        {
            tracks.Add(new(slot, new Swing(value.From, to, value.Every, value.Late, value.IsFading)));
        }
        else if (value.Every > 0)
        {
            tracks.Add(new(slot, new PulseMovement(value.From, new(value.Length, value.Every, value.Late))));
        }
        else
        {
            if (!keys.TryGetValue(slot, out var written))
            {
                keys.Add(slot, written = []);
            }
            // A number outside a key pose becomes a key at 0, where later keys start from: a turn
            // of 10 there and 20 at 0.5 moves from 10 to 20.
            written.Add(new(time ?? 0, value.From, ease));
        }
    }

    private void Tint(int part, Node node)
    {
        if (!reader.Palette.TryRead(node.Text ?? "", out var color))
        {
            reader.Problems.Add(node, $"{node.Quoted} isn't a colour.{Spelling.Hint(node.Text ?? "", reader.Palette.Names)}");
        }
        ReadOnlySpan<(Channel, float)> channels =
            [(Channel.Red, color.R), (Channel.Green, color.G), (Channel.Blue, color.B)];
        foreach (var (channel, value) in channels)
        {
            // White changes nothing, so each channel is stored relative to 1: a green of 0.4
            // becomes -0.6, and the puppet adds the 1 again.
            Add(part, channel, new AnimatedValue { From = value - 1 });
        }
    }

    private void Swap(Swap swap)
    {
        // A mirror swap needs no look, as it acts on the pose.
        reader.Parts[swap.Part].HasLook |= swap.IsMirrored is null;
        swap = swap with { From = time ?? 0 };
        // Ends the swaps that this one replaces when it begins: a picture for the whole state ends
        // by 0.5 if another is written there. The new swap is added afterwards so that it isn't
        // compared with itself.
        foreach (var earlier in swaps.Where(other => other.Replaces(swap)))
        {
            earlier.Until = Math.Min(earlier.Until, swap.From);
        }
        swaps.Add(swap);
    }

    private Ease ReadEase(Node node)
    {
        // Compares with the lower-case names of the enum, so "gentle" matches but "Gentle"
        // doesn't. An unknown name is reported and the default ease is used, so the key pose is
        // still read.
        foreach (var ease in Enum.GetValues<Ease>())
        {
            if (ease.ToString().ToLowerInvariant() == node.Text)
            {
                return ease;
            }
        }
        reader.Problems.Add(node, $"{node.Quoted} isn't an ease; choose from {string.Join(", ", Enum.GetNames<Ease>()).ToLowerInvariant()}.");
        return default;
    }
}
