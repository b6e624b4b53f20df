using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Where scenes play: it holds the objects, and leads them through every frame. Several can run side by side; each has its own clock,
/// fingers, physics and dice.
/// </summary>
public sealed partial class Stage
{
    private readonly List<SceneObject> roots = [];

    public Stage(int seed = 1)
    {
        Random = new(seed);
        Physics = new();
        Fingers = new(this);
        Scenes = new(this);
        Drawing = new(this);
    }

    public FrameClock Clock { get; } = new();
    public Dice Random { get; }
    public Tweens Tweens { get; } = new();
    public PhysicsWorld Physics { get; }
    public Fingers Fingers { get; }

    /// <summary>Everything that can be heard.</summary>
    public Mixer Sound { get; } = new();
    public SceneLoader Scenes { get; }

    public Drawing Drawing { get; }

    /// <summary>Where things find the other pictures of their collection.</summary>
    public PictureLibrary? Pictures { get; set; }

    /// <summary>The camera that looks at the stage; without one the view lies around 0,0.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The objects without a parent.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    internal Invocations Invocations { get; } = new();
    internal Routines Routines { get; } = new();

    /// <summary>Puts an object, made off the stage, onto it: from now on it lives.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (root.Stage is not null || root.Parent is not null)
        {
            throw new ArgumentException($"{root} already hangs somewhere");
        }
        root.Enter(this);
        roots.Add(root);
        Activation.Follow(root);
        return root;
    }

    /// <summary>Puts a whole scene onto the stage, beside what is there.</summary>
    public void Begin(Scene scene)
    {
        foreach (var root in scene.Roots)
        {
            root.Enter(this);
            roots.Add(root);
        }
        Activation.Begin(scene.Roots, scene.First);
    }

    /// <summary>Ends everything that is on the stage, at once.</summary>
    public void Clear()
    {
        foreach (var root in roots.ToArray())
        {
            root.Destroy();
        }
        TearDown();
        listening.Sweep();
    }

    /// <summary>A new empty object.</summary>
    public SceneObject Create(string name, SceneObject? parent = null)
    {
        var made = Add(new SceneObject(name));
        made.SetParent(parent, keepWorldPlacement: false);
        return made;
    }

    /// <summary>
    /// A living copy of a template, or of anything else. It wakes where it is to stand, and only then gets its parent.
    /// </summary>
    public SceneObject Copy(SceneObject template, SceneObject? parent, Vector3 position, float turn)
    {
        var copy = Copying.Copy(template);
        copy.LocalPosition = position;
        copy.LocalTurn = turn;
        Add(copy);
        copy.SetParent(parent);
        return copy;
    }

    /// <summary>A living copy that belongs to its parent like what content has put there, however that is scaled or turned just now.</summary>
    public SceneObject CopyInto(SceneObject template, SceneObject parent, Vector3 localPosition)
    {
        var copy = Copying.Copy(template);
        copy.LocalPosition = localPosition;
        copy.SetParent(parent, keepWorldPlacement: false);
        return copy;
    }

    /// <summary>A copy that is kept for later: it is not active, and has not woken.</summary>
    public SceneObject CopyAsleep(SceneObject template, SceneObject parent)
    {
        var copy = Copying.Copy(template);
        copy.SetActive(false);
        copy.SetParent(parent, keepWorldPlacement: false);
        return copy;
    }

    /// <summary>The object of this name, however deep; for start-up, tools and tests.</summary>
    public SceneObject? Find(string name) => SceneObject.Find(name, roots);

    /// <summary>From a place in the view, its middle at 0,0, to the world.</summary>
    internal Vector2 ToWorld(Vector2 view) => Camera?.ToWorld(view) ?? view;

    internal void AddRoot(SceneObject root) => roots.Add(root);

    internal void RemoveRoot(SceneObject root) => roots.Remove(root);
}
