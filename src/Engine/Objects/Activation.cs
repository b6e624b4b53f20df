namespace Marigold.Engine;

/// <summary>
/// Activates and deactivates object trees. All components are woken first, parents before children and in written order, and then
/// enabled. Each is checked again when its turn comes, since the ones before it may have changed it.
/// </summary>
internal static class Activation
{
    [ThreadStatic]
    private static Stack<List<Component>>? spareLists;

    /// <summary>Activates or deactivates an object, and all below it, after its own setting or its parent has changed.</summary>
    public static void Refresh(SceneObject root)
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

    /// <summary>Activates all objects of a scene together. The components of <paramref name="first"/> wake before all others.</summary>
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
            if (component.Kind.HandlesParentChange && component.IsEnabled)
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

    // Waking a component may activate other objects, so several lists can be in use at once.
    private static List<Component> Take() => (spareLists ??= new()).TryPop(out var list) ? list : [];

    private static void Return(List<Component> list)
    {
        list.Clear();
        spareLists!.Push(list);
    }
}
