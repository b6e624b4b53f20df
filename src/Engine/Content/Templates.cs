using System.Numerics;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// The objects that content describes, by name. Each is built once, when it is first needed, into a tree that never wakes; the
/// stage plays copies of it. Everything in the content folder is a template, but for the records in "config", the
/// motions and the scenes.
/// </summary>
public sealed class Templates
{
    /// <summary>The game's own rule for where a thing stands when content writes "at".</summary>
    public delegate Vector3 Standing(SceneObject thing, Vector3 at, bool hasDepth);

    private const string Scenes = "scenes/";

    private readonly Lock gate = new();
    private readonly RecordReader reader;
    private readonly Lazy<TemplateIndex> index;
    private readonly List<(Type Ground, Standing Standing)> grounds = [];
    private readonly HashSet<string> undrawn = [];

    /// <summary>The templates on which others build; only known while all content is checked.</summary>
    private HashSet<string>? bases;

    /// <param name="assemblies">Where the game's components are.</param>
    public Templates(RecordReader reader, params Assembly[] assemblies)
    {
        this.reader = reader;
        reader.Templates = this;
        Components = new(assemblies);
        index = new(() => new TemplateIndex(reader.Content, reader.Content.Files.Where(HoldsTemplates), Unwritten));
    }

    /// <summary>Tells whether a template that doesn't exist is known to the game and merely still to be drawn.</summary>
    public Func<string, bool> IsPlanned { get; set; } = _ => false;

    /// <summary>
    /// By file, the templates that a table has also without a line for them: "AdultShirt/Shirt_001". They are what stands under "each"
    /// there, and whatever a line says about them.
    /// </summary>
    public Func<string, IEnumerable<string>> Unwritten { get; set; } = _ => [];

    /// <summary>Tells the game under which name an object was built.</summary>
    public Action<SceneObject, string>? Named { get; set; }

    /// <summary>Templates and pictures that content asked for and that are still to be drawn.</summary>
    public IReadOnlyCollection<string> Undrawn => undrawn;

    /// <summary>The full names of all templates.</summary>
    public IEnumerable<string> Names => index.Value.All.Select(template => template.ToString());

    public IEnumerable<string> SceneNames => reader.Content.Files.Where(static file => file.StartsWith(Scenes)).Select(static file => file[Scenes.Length..]);

    internal ComponentNames Components { get; }
    internal bool IsChecking => bases is not null;

    /// <summary>Things in a file whose outermost object has this component are placed by the game's own rule.</summary>
    public void PlaceIn<T>(Standing standing) where T : Component => grounds.Add((typeof(T), standing));

    /// <summary>The template "Rosa" or "Food/Apple"; null when there is none.</summary>
    public SceneObject? Find(string name)
    {
        lock (gate)
        {
            return index.Value.Find(name) is [var template] ? Build(template) : null;
        }
    }

    public T? Find<T>(string name) where T : Component => Find(name)?.Get<T>();

    /// <summary>A template that has to be there.</summary>
    public SceneObject Get(string name) =>
        Find(name) ?? throw new KeyNotFoundException($"There is no template \"{name}\".{Spelling.Hint(name, index.Value.Names)}");

    public T Get<T>(string name) where T : Component => Get(name).Get<T>() ?? throw new KeyNotFoundException($"\"{name}\" is no {typeof(T).Name}.");

    /// <summary>Builds a scene anew, for <see cref="SceneLoader.Read"/>.</summary>
    public Scene ReadScene(string name)
    {
        lock (gate)
        {
            var node = reader.Content.Find(Scenes + name) ?? throw new FileNotFoundException($"There is no scene {name}.");
            var builder = new TreeBuilder(this, reader);
            var root = builder.Write(name, null, node) ?? new SceneObject(name);
            builder.Finish();
            return new([root], node.Find("first")?.Text is { } first ? root.Find(first) : null);
        }
    }

    /// <summary>Builds everything there is, so that all problems of the content come to light.</summary>
    public void CheckAll()
    {
        lock (gate)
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

    /// <summary>Whether others build on it: then it may still lack something that they add.</summary>
    internal bool IsBase(string name) => bases?.Contains(name) == true;

    internal Standing? StandingIn(SceneObject root) => grounds.Find(ground => root.Get(ground.Ground) is not null).Standing;

    internal void Miss(string picture) => undrawn.Add(picture);

    /// <summary>Finds what content names. Returns false when there is no such template: it is reported or only planned.</summary>
    internal bool TryFind(Node written, out SceneObject? found) => TryFind(written, written.Text ?? "", out found);

    /// <param name="name">The part of what is written that names it.</param>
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
        var root = builder.Write(template.Name, template.Each, template.Node);
        if (root is not null && template.Table is not null)
        {
            builder.ShowPictureOfName(root, template);
        }

        // Only now, so that two templates can point to each other.
        template.Keep(root);
        builder.Finish();
        if (root is not null)
        {
            Named?.Invoke(root, template.ToString());
        }
        return root;
    }
}
