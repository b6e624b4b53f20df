using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Holds the objects of a running scene, and advances them frame by frame. Several stages can run side by side, each with its own clock,
/// touches, physics and random numbers.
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

    public Mixer Sound { get; } = new();
    public SceneLoader Scenes { get; }

    public Drawing Drawing { get; }

    public PictureLibrary? Pictures { get; set; }

    /// <summary>The active camera. Without one, the view is centred on 0,0.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The objects without a parent.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    internal Invocations Invocations { get; } = new();
    internal Routines Routines { get; } = new();

    /// <summary>Puts a new object on the stage. If it is active, its components wake at once.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (root.Stage is not null || root.Parent is not null)
        {
            throw new ArgumentException($"{root} already has a parent or is on a stage");
        }
        root.SetStage(this);
        roots.Add(root);
        Activation.Refresh(root);
        return root;
    }

    /// <summary>Puts a whole scene on the stage. Objects that are already there stay.</summary>
    public void Begin(Scene scene)
    {
        foreach (var root in scene.Roots)
        {
            root.SetStage(this);
            roots.Add(root);
        }
        Activation.Begin(scene.Roots, scene.First);
    }

    /// <summary>Destroys everything on the stage at once.</summary>
    public void Clear()
    {
        foreach (var root in roots.ToArray())
        {
            root.Destroy();
        }
        TearDown();
        Tweens.KillAll(); // objects may have started some while they were destroyed
        applicationListeners.Sweep();
    }

    /// <summary>Creates an empty object.</summary>
    public SceneObject Create(string name, SceneObject? parent = null)
    {
        var made = Add(new SceneObject(name));
        made.SetParent(parent, keepWorldPlacement: false);
        return made;
    }

    /// <summary>
    /// Puts a copy of a template, or of any other object, on the stage. It wakes at this position in the world, and gets its parent after
    /// that.
    /// </summary>
    public SceneObject Copy(SceneObject template, SceneObject? parent, Vector3 position, float turn)
    {
        var copy = ObjectCopier.Copy(template);
        copy.LocalPosition = position;
        copy.LocalTurn = turn;
        Add(copy);
        copy.SetParent(parent);
        return copy;
    }

    /// <summary>Adds a copy to a parent at a local position. The scale and turn of the parent apply to it.</summary>
    public SceneObject CopyInto(SceneObject template, SceneObject parent, Vector3 localPosition)
    {
        var copy = ObjectCopier.Copy(template);
        copy.LocalPosition = localPosition;
        copy.SetParent(parent, keepWorldPlacement: false);
        return copy;
    }

    /// <summary>Adds an inactive copy to a parent, for later use. Its components only wake when it is activated.</summary>
    public SceneObject CopyInactive(SceneObject template, SceneObject parent)
    {
        var copy = ObjectCopier.Copy(template);
        copy.SetActive(false);
        copy.SetParent(parent, keepWorldPlacement: false);
        return copy;
    }

    /// <summary>Finds an object by name anywhere on the stage. For start-up, tools and tests.</summary>
    public SceneObject? Find(string name) => SceneObject.Find(name, roots);

    /// <summary>Converts a point in the view, with 0,0 in the centre, to the world.</summary>
    internal Vector2 ToWorld(Vector2 view) => Camera?.ToWorld(view) ?? view;

    internal void AddRoot(SceneObject root) => roots.Add(root);

    internal void RemoveRoot(SceneObject root) => roots.Remove(root);
}
