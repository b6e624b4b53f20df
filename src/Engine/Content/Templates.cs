using System.Numerics;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// The objects that content describes, by name. Each is built when it is first needed and never wakes itself; the stage uses copies.
/// All content files are templates, except for the records in "config", the motions and the scenes.
/// </summary>
public sealed class Templates
{
    /// <summary>Converts an "at" in content to the object's local position.</summary>
    public delegate Vector3 Positioning(SceneObject thing, Vector3 at, bool hasDepth);

    private const string Scenes = "scenes/";

    private readonly Lock buildLock = new();
    private readonly RecordReader reader;
    private readonly Lazy<TemplateIndex> index;
    private readonly List<(Type Root, Positioning Rule)> positionings = [];
    private readonly HashSet<string> undrawn = [];

    /// <summary>The names of templates that others are based on. Null unless all content is being checked.</summary>
    private HashSet<string>? bases;

    /// <param name="assemblies">The assemblies that contain the game's components.</param>
    public Templates(RecordReader reader, params Assembly[] assemblies)
    {
        this.reader = reader;
        reader.Templates = this;
        Components = new(assemblies);
        index = new(() => new TemplateIndex(reader.Content, reader.Content.Files.Where(HoldsTemplates), ImpliedEntries));
    }

    /// <summary>Returns whether a missing template is planned and merely hasn't been drawn yet, so that it isn't a mistake.</summary>
    public Func<string, bool> IsPlanned { get; set; } = _ => false;

    /// <summary>Returns whether a table entry needs a picture of its own name, although its template already shows one.</summary>
    public Func<SceneObject, bool> NeedsPicture { get; set; } = _ => false;

    /// <summary>
    /// Returns the templates that a file has even if it doesn't list them, such as "AdultShirt/Shirt_001". They consist of the file's
    /// "each" and of their own entry, if there is one.
    /// </summary>
    public Func<string, IEnumerable<string>> ImpliedEntries { get; set; } = _ => [];

    /// <summary>Called with each new template and its full name.</summary>
    public Action<SceneObject, string>? OnBuilt { get; set; }

    /// <summary>Templates and pictures that content needs and that haven't been drawn yet.</summary>
    public IReadOnlyCollection<string> Undrawn => undrawn;

    /// <summary>The full names of all templates.</summary>
    public IEnumerable<string> Names => index.Value.All.Select(template => template.ToString());

    public IEnumerable<string> SceneNames => reader.Content.Files.Where(static file => file.StartsWith(Scenes)).Select(static file => file[Scenes.Length..]);

    internal ComponentNames Components { get; }
    internal bool IsChecking => bases is not null;

    /// <summary>Sets the positioning rule for all objects in files whose outermost object has this component.</summary>
    public void SetPositioning<T>(Positioning positioning) where T : Component => positionings.Add((typeof(T), positioning));

    /// <summary>Finds a template such as "Rosa" or "Food/Apple". Returns null if there is none, or several.</summary>
    public SceneObject? Find(string name)
    {
        lock (buildLock)
        {
            return index.Value.Find(name) is [var template] ? Build(template) : null;
        }
    }

    public T? Find<T>(string name) where T : Component => Find(name)?.Get<T>();

    /// <summary>Finds a template that must exist.</summary>
    public SceneObject Get(string name) =>
        Find(name) ?? throw new KeyNotFoundException($"There is no template \"{name}\".{Spelling.Hint(name, index.Value.Names)}");

    public T Get<T>(string name) where T : Component => Get(name).Get<T>() ?? throw new KeyNotFoundException($"\"{name}\" has no {typeof(T).Name}.");

    /// <summary>Builds a new copy of a scene, for <see cref="SceneLoader.Read"/>.</summary>
    public Scene ReadScene(string name)
    {
        lock (buildLock)
        {
            var node = reader.Content.Find(Scenes + name) ?? throw new FileNotFoundException($"There is no scene {name}.");
            var builder = new TreeBuilder(this, reader);
            var root = builder.Build(name, null, node) ?? new SceneObject(name);
            builder.Finish();
            return new([root], node.Find("first")?.Text is { } first ? root.Find(first) : null);
        }
    }

    /// <summary>Builds all templates and scenes, in order to report all problems in the content.</summary>
    public void CheckAll()
    {
        lock (buildLock)
        {
            reader.Content.ReadAhead().Wait();
            bases = [.. index.Value.All.Select(template => template.Use?.Text).OfType<string>()];
            foreach (var template in index.Value.All)
            {
                Build(template);
            }
            foreach (string scene in SceneNames)
            {
                ReadScene(scene);
            }
            bases = null;
        }
    }

    /// <summary>Whether other templates are based on it. Then it may lack required members that they add.</summary>
    internal bool IsBase(string name) => bases?.Contains(name) == true;

    internal Positioning? FindPositioning(SceneObject root) => positionings.Find(known => root.Get(known.Root) is not null).Rule;

    internal void AddUndrawn(string picture) => undrawn.Add(picture);

    internal bool Has(string name) => index.Value.Find(name).Count > 0;

    /// <summary>Finds the template that content names. A failure is reported, unless the template is only planned.</summary>
    internal bool TryFind(Node written, out SceneObject? found) => TryFind(written, written.Text ?? "", out found);

    /// <param name="name">The part of the node's text that names the template.</param>
    internal bool TryFind(Node written, string name, out SceneObject? found)
    {
        var templates = index.Value.Find(name);
        found = templates is [var template] ? Build(template) : null;
        if (found is not null)
        {
            return true;
        }
        if (templates.Count > 1)
        {
            reader.Problems.Add(written, $"\"{name}\" could be {string.Join(" or ", templates)}.");
        }
        else if (templates.Count == 1)
        {
            reader.Problems.Add(written, $"\"{name}\" builds on itself.");
        }
        else if (IsPlanned(name))
        {
            undrawn.Add(name);
        }
        else if (Components.Find(name) is not null)
        {
            reader.Problems.Add(written, $"\"{name}\" is a component, not a template: write \"{name}: {{}}\".");
        }
        else
        {
            reader.Problems.Add(written, $"there is no template \"{name}\".{Spelling.Hint(name, index.Value.Names)}");
        }
        return false;
    }

    private static bool HoldsTemplates(string file) =>
        !file.StartsWith("config/") && !file.StartsWith(MotionLibrary.Folder) && !file.StartsWith(Scenes);

    private SceneObject? Build(Template template)
    {
        if (template.Built is { } built)
        {
            return built;
        }
        if (template.IsBegun)
        {
            return null;
        }
        template.IsBegun = true;
        var builder = new TreeBuilder(this, reader);
        var root = builder.Build(template.Name, template.Each, template.Node);
        if (root is not null && template.Table is not null)
        {
            builder.ShowPictureOfName(root, template);
        }

        // Kept before its links are set, so that two templates can refer to each other.
        template.Keep(root);
        builder.Finish();
        if (root is not null)
        {
            OnBuilt?.Invoke(root, template.ToString());
        }
        return root;
    }
}
