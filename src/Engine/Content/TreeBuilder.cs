namespace Marigold.Engine;

/// <summary>
/// Builds an object tree from a content file. Capitalised keys are components; lower-case ones set properties of the object or name
/// a child.
/// </summary>
internal sealed partial class TreeBuilder(Templates templates, RecordReader reader)
{
    /// <summary>All objects that this file mentions, with the nodes that describe them.</summary>
    private readonly Dictionary<SceneObject, Node> written = [];

    /// <summary>The objects that this file adds. All others came with the templates that it uses.</summary>
    private readonly HashSet<SceneObject> added = [];

    private readonly List<(Component Component, ReadingContext Reading)> fills = [];
    private readonly List<Action> deferred = [];

    /// <summary>The components that this file adds.</summary>
    private readonly List<Component> addedComponents = [];
    private SceneObject root = null!;

    /// <summary>Whether the file contains several templates, and this is one of them.</summary>
    private bool isEntry;

    /// <summary>Creates an object, from its template if it uses one. Returns null if the template is only planned.</summary>
    public SceneObject? Build(string name, Node? each, Node node)
    {
        if (Create(name, node.Find("use") ?? each?.Find("use"), KindsIn(each, node)) is not { } made)
        {
            return null;
        }
        root ??= made;
        written.Add(made, node);
        added.Add(made);
        if (each is not null)
        {
            isEntry = true;
            WriteKeys(made, each, node);
        }
        WriteKeys(made, node);
        return made;
    }

    private List<Type> KindsIn(params Node?[] written) =>
        [.. written.SelectMany(node => node?.Entries ?? []).Select(entry => templates.Components.Find(entry.Key)).OfType<Type>()];

    private SceneObject? Create(string name, Node? use, List<Type> kinds)
    {
        if (use is null)
        {
            return new SceneObject(name);
        }
        if (templates.TryFind(use, out var template))
        {
            var copy = ObjectCopier.Copy(template!, kinds);
            copy.Name = name;
            return copy;
        }
        return templates.IsPlanned(use.Text ?? "") ? null : new SceneObject(name);
    }

    /// <param name="over">What is written over it next.</param>
    private void WriteKeys(SceneObject target, Node node, Node? over = null)
    {
        if (node.Text is not null)
        {
            // A text in place of a map names the picture.
            WriteKey(target, ObjectKeys.Find("picture")!, node);
        }
        foreach (var (key, line, value) in node.Entries)
        {
            if (char.IsUpper(key[0]))
            {
                WriteComponent(target, key, line, over?.Find(key) is { } own ? value.WithoutReplacedLists(own) : value);
            }
            else if (ObjectKeys.Find(key) is { } known)
            {
                WriteKey(target, known, value);
            }
            else
            {
                WriteChild(target, key, value);
            }
        }
    }

    private void WriteComponent(SceneObject target, string key, int line, Node node)
    {
        if (templates.Components.Find(key) is not { } kind)
        {
            reader.Problems.Add(node.File, line, $"there is no component \"{key}\".{HintForComponent(target, key)}");
            return;
        }
        var component = target.Get(kind);
        if (component is null)
        {
            component = target.Add((Component)Reflected.Make(kind));
            addedComponents.Add(component);
        }
        Fill(component, node);
    }

    private string HintForComponent(SceneObject target, string key) =>
        templates.Has(key) ? $" It is a template: write \"use: {key}\"."
        : Spelling.Hint(key, templates.Components.All) is { Length: > 0 } hint ? hint
        : target == root && !isEntry ? $" A file of several templates needs the entry \"{RecordReader.Each}\"."
        : "";

    /// <summary>Writes the component's values, except for links, which need the complete tree.</summary>
    private void Fill(Component component, Node node)
    {
        var reading = new ReadingContext(component, this);
        if (!node.IsEmpty)
        {
            reader.FillMembers(component, node, reading);
        }
        fills.Add((component, reading));
    }

    private void WriteChild(SceneObject parent, string name, Node node)
    {
        if (node.IsEmpty)
        {
            reader.Problems.Add(node, $"\"{name}\" is empty; write {{}} if it is only a point.");
        }
        else if (FindInside(parent, name, node) is { } existing)
        {
            if (node.Find("use") is { } use)
            {
                reader.Problems.Add(use, $"\"{name}\" already exists and can't get another template; give the new object another name.");
            }
            written.TryAdd(existing, node);
            WriteKeys(existing, node);
        }
        else
        {
            Build(name, null, node)?.SetParent(parent, keepWorldPlacement: false);
        }
    }

    /// <summary>Finds an existing child to change, which may be anywhere in the template that it came with.</summary>
    private SceneObject? FindInside(SceneObject parent, string name, Node node)
    {
        foreach (var child in parent.Children)
        {
            if (child.Name == name)
            {
                return child;
            }
        }
        var found = new List<SceneObject>();
        FindBelow(parent, name, found);
        if (found.Count > 1)
        {
            reader.Problems.Add(node, $"\"{name}\" could be {string.Join(" or ", found)}; write it below its parent.");
        }
        return found.FirstOrDefault();
    }

    private void FindBelow(SceneObject parent, string name, List<SceneObject> found)
    {
        foreach (var child in parent.Children)
        {
            if (added.Contains(child))
            {
                continue;
            }
            if (child.Name == name)
            {
                found.Add(child);
            }
            FindBelow(child, name, found);
        }
    }
}
