namespace Marigold.Engine;

/// <summary>
/// Carries activity down the tree. One activation first wakes everything that it reaches, parents before children and in written
/// order, and then enables it; each component is tested again when its turn comes, since others may have changed it.
/// </summary>
internal static class Activation
{
    [ThreadStatic]
    private static Stack<List<Component>>? spareLists;

    /// <summary>Activates or deactivates an object, and all below it, as it and its parents now want it.</summary>
    public static void Follow(SceneObject root)
    {
        bool active = root.IsActiveSelf && !root.IsDestroyed && (root.Parent is null || root.Parent.IsActive);
        if (active == root.IsActive)
        {
            return;
        }
        var reached = Take();
        Mark(root, active, reached);
        WakeAndEnable(reached);
        Return(reached);
    }

    /// <summary>Begins a scene: all its objects are one activation, but one of them may wake before everything else.</summary>
    public static void Begin(IReadOnlyList<SceneObject> roots, SceneObject? first)
    {
        var reached = Take();
        foreach (var root in roots)
        {
            Mark(root, true, reached);
        }
        if (first is { IsActive: true })
        {
            foreach (var component in first.Components)
            {
                component.WakeIfDue();
            }
        }
        WakeAndEnable(reached);
        Return(reached);
    }

    public static void ParentChanged(SceneObject root)
    {
        var reached = Take();
        Collect(root, reached);
        foreach (var component in reached)
        {
            if (component.Kind.HearsParentChange && component.IsEnabled)
            {
                component.Send(Message.ParentChanged);
            }
        }
        Return(reached);
    }

    public static void TearDown(SceneObject root)
    {
        var reached = Take();
        Mark(root, false, reached);
        foreach (var component in reached)
        {
            component.RefreshEnabled();
        }
        reached.Clear();
        Collect(root, reached);
        foreach (var component in reached)
        {
            component.End();
        }
        Return(reached);
    }

    private static void WakeAndEnable(List<Component> reached)
    {
        foreach (var component in reached)
        {
            component.WakeIfDue();
        }
        foreach (var component in reached)
        {
            component.RefreshEnabled();
        }
    }

    private static void Mark(SceneObject at, bool active, List<Component> reached)
    {
        if (active && !at.IsActiveSelf)
        {
            return;
        }
        if (!active && !at.IsActive)
        {
            return;
        }
        at.IsActive = active;
        reached.AddRange(at.Components);
        foreach (var child in at.Children)
        {
            Mark(child, active, reached);
        }
    }

    private static void Collect(SceneObject at, List<Component> reached)
    {
        reached.AddRange(at.Components);
        foreach (var child in at.Children)
        {
            Collect(child, reached);
        }
    }

    // Waking may activate other things, so that several lists can be in use at once.
    private static List<Component> Take() => (spareLists ??= new()).TryPop(out var list) ? list : [];

    private static void Return(List<Component> list)
    {
        list.Clear();
        spareLists!.Push(list);
    }
}
