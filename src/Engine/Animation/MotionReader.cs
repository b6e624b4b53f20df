/*
 * Turns the parsed nodes of a motion file into a Motion made of layers of states. Read builds the
 * layers one by one; for each state, ReadState merges in what it copies, hands the settings to
 * ReadSetting and leaves the other entries to a PoseReader made for that state, which calls back
 * here for parts, numbers and problems. Parts and parameters are collected across all layers and
 * referred to by index. Mistakes are added to Problems and reading goes on.
 */
namespace Marigold.Engine;

/// <summary>Reads a motion from its file: the states, and what each does to the parts that it names.</summary>
internal sealed partial class MotionReader(Palette palette, Problems problems)
{
    /// <summary>
    /// A key in this list is never taken for a part's name. "like" has no case in ReadSetting, as
    /// AddCopied deals with it; it is listed so that it doesn't reach the PoseReader.
    /// </summary>
    private static readonly string[] Settings = ["when", "after", "then", "for", "loop", "alone", "blend", "speed", "like"];

    /// <summary>
    /// A parameter's position here is the number that Condition.Parameter and MotionState.Speed
    /// store, so entries may only be appended.
    /// </summary>
    private readonly List<string> parameters = [];

    public Palette Palette => palette;
    public Problems Problems => problems;
    public List<Part> Parts { get; } = [];

    public Motion? Read(string name, Node file)
    {
        var layers = new List<MotionLayer>();
        // The states at the top level form the first layer. If there are none, AddLayer adds
        // nothing, so a file can consist of "layers" alone.
        AddLayer(layers, [.. file.Entries.Where(entry => entry.Key is not ("use" or "layers"))]);
        foreach (var (_, _, written) in file.Find("layers")?.Entries ?? [])
        {
            AddLayer(layers, written.Entries);
        }
        if (layers.Count == 0)
        {
            problems.Add(file, $"{name} has no states.");
            return null;
        }
        // The lists are copied only now because reading any state can still add parts and
        // parameters.
        return new Motion(name, [.. layers], [.. Parts], [.. parameters]);
    }

    /// <summary>
    /// Gives each distinct name one index, in order of first use: "arm", "leg", "arm" yields 0, 1,
    /// 0. Puppet.SlotOf computes slots from this index, so a part must not move within the list.
    /// </summary>
    public int FindOrAddPart(string name)
    {
        int index = Parts.FindIndex(part => part.Name == name);
        if (index < 0)
        {
            Parts.Add(new Part(name));
            index = Parts.Count - 1;
        }
        return index;
    }

    private void AddLayer(List<MotionLayer> layers, IReadOnlyList<Entry> written)
    {
        if (written.Count == 0)
        {
            return;
        }
        // Each state gets the whole layer, so that "like", "after" and "then" can name states
        // written further down.
        var states = written.Select(entry => ReadState(entry, written)).ToArray();
        if (states[0].Conditions.Length > 0)
        {
            problems.Add(written[0].Value, $"\"{states[0].Name}\" is the first state and therefore the default: it can't have a \"when\".");
        }
        layers.Add(new MotionLayer(states));
    }

    private MotionState ReadState(Entry entry, IReadOnlyList<Entry> layer)
    {
        var (name, _, node) = entry;
        var state = new MotionState(name);
        // The state is returned with its defaults even then, so that the layer keeps one state per
        // entry.
        if (!node.IsMap)
        {
            problems.Add(node, $"\"{name}\" must be a map of what it does; write {{}} if it does nothing.");
            return state;
        }
        var poses = new PoseReader(this, state);
        foreach (var (key, _, value) in AddCopied(node, layer).Entries)
        {
            if (Settings.Contains(key))
            {
                ReadSetting(state, key, value, layer);
            }
            else
            {
                poses.Read(key, value);
            }
        }
        // Must come after the loop: the last key pose sets the length only if no "for" was read,
        // and the entries can be in any order.
        poses.Finish();
        return state;
    }

    /// <summary>Merges in the state that "like" names, except for its conditions and the state that follows it.</summary>
    /// <param name="copies">The states that copy this one.</param>
    private Node AddCopied(Node state, IReadOnlyList<Entry> layer, params Node[] copies)
    {
        if (state.Find("like") is not { } like || FindState(like, layer) is not { } other)
        {
            return state;
        }
        // Holds the states on the path so far, which ends the recursion. If a is like b and b is
        // like a, the chain is [a], then [a, b]; there a turns up again, and b is returned without
        // a further merge.
        Node[] chain = [.. copies, state];
        if (chain.Contains(other))
        {
            problems.Add(like, $"\"{like}\" is like itself.");
            return state;
        }
        return state.MergeOver(AddCopied(other, layer, chain), "when", "after", "then", "like");
    }

    private void ReadSetting(MotionState state, string key, Node value, IReadOnlyList<Entry> layer)
    {
        switch (key)
        {
            case "when":
                // A single condition counts as a list of one. ReadCondition returns null for what
                // it can't read, and OfType drops those.
                state.Conditions = [.. (value.IsList ? value.Items : [value]).Select(ReadCondition).OfType<Condition>()];
                break;
            // If the lookup in the guard fails, no case matches and the property stays null;
            // FindState has reported it by then. "then" compares with Stay first, so that "stay"
            // isn't looked up as a state.
            case "after" when FindState(value, layer) is not null:
                state.After = value.Text;
                break;
            case "then" when value.Text == MotionState.Stay || FindState(value, layer) is not null:
                state.Then = value.Text;
                break;
            case "for":
                state.Length = ReadNumber(value);
                break;
            case "blend":
                state.Blend = ReadNumber(value);
                break;
            case "speed":
                state.Speed = FindOrAddParameter(value.Text ?? "");
                break;
            case "alone":
                state.IsAlone = ReadYes(value);
                break;
            case "loop":
                state.Loops = ReadYes(value);
                break;
        }
    }

    private Node? FindState(Node name, IReadOnlyList<Entry> layer)
    {
        foreach (var entry in layer)
        {
            if (entry.Key == name.Text)
            {
                return entry.Value;
            }
        }
        problems.Add(name, $"there is no state \"{name}\" here.{Spelling.Hint(name.Text ?? "", layer.Select(entry => entry.Key))}");
        return null;
    }

    /// <summary>"isSitting", "not isSitting", "speed > 2" or "speed &lt; 2".</summary>
    private Condition? ReadCondition(Node written)
    {
        // The parts must be separated by single spaces: "speed > 2" splits into three. A node
        // without text, or a limit that isn't a number, ends up in the default case.
        switch (written.Text?.Split(' '))
        {
            case [var name]:
                return new(FindOrAddParameter(name), Comparison.IsSet);
            case ["not", var name]:
                return new(FindOrAddParameter(name), Comparison.IsNotSet);
            case [var name, ">" or "<", var limit] when TryNumber(limit, out float number):
                return new(FindOrAddParameter(name), written.Text.Contains('>') ? Comparison.IsAbove : Comparison.IsBelow, number);
            default:
                problems.Add(written, $"{written.Quoted} isn't a condition; write \"isHappy\", \"not isHappy\", \"speed > 2\" or \"speed < 2\".");
                return null;
        }
    }

    private int FindOrAddParameter(string name)
    {
        if (!parameters.Contains(name))
        {
            parameters.Add(name);
        }
        return parameters.IndexOf(name);
    }
}
