namespace Marigold.Engine;

// Parents and children. Look-ups also find inactive objects.
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>The number of objects in this tree, including this one.</summary>
    internal int ObjectCount => 1 + children.Sum(static child => child.ObjectCount);

    /// <summary>
    /// Gives the object a new parent, or none. By default it keeps its placement in the world. Does nothing if the object is destroyed.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = true)
    {
        if (parent == Parent || IsDestroyed)
        {
            return;
        }
        if (parent is not null && parent.IsBelow(this))
        {
            throw new ArgumentException($"{this} can't be put below itself, under {parent}");
        }
        if (keepWorldPlacement)
        {
            KeepPlacementUnder(parent);
        }
        DetachFromParent();
        Parent = parent;
        parent?.children.Add(this);
        MarkMoved();
        JoinParentStage();
    }

    /// <summary>Whether the object is the other one, or somewhere below it.</summary>
    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at == other)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Finds the nearest component of this type on the object or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>Finds the first component of this type on the object or below it, in written order.</summary>
    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own)
        {
            return own;
        }
        foreach (var child in children)
        {
            if (child.GetInChildren<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>Adds all components of this type on the object and below it to the list, in written order.</summary>
    public void GetAllInChildren<T>(List<T> found) where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
            {
                found.Add(wanted);
            }
        }
        foreach (var child in children)
        {
            child.GetAllInChildren(found);
        }
    }

    /// <summary>Finds the object of this name anywhere below this one. At each level, siblings are checked before their children.</summary>
    public SceneObject? Find(string name) => Find(name, children);

    /// <summary>Finds the object of this name among the siblings or below them.</summary>
    internal static SceneObject? Find(string name, List<SceneObject> siblings)
    {
        foreach (var sibling in siblings)
        {
            if (sibling.Name == name)
            {
                return sibling;
            }
        }
        foreach (var sibling in siblings)
        {
            if (sibling.Find(name) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    internal void SetStage(Stage? stage)
    {
        Stage = stage;
        foreach (var child in children)
        {
            child.SetStage(stage);
        }
    }

    private void DetachFromParent()
    {
        Parent?.children.Remove(this);
        if (Parent is null)
        {
            Stage?.RemoveRoot(this);
        }
    }

    /// <summary>Takes over the stage and activity of a new parent, and notifies the components.</summary>
    private void JoinParentStage()
    {
        var stage = Parent is null ? Stage : Parent.Stage;
        if (Parent is null)
        {
            stage?.AddRoot(this);
        }
        if (stage != Stage)
        {
            SetStage(stage);
        }
        if (Stage is null)
        {
            return;
        }
        Activation.ParentChanged(this);
        Activation.Refresh(this);
    }
}
