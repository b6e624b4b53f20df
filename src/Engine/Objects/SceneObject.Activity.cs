namespace Marigold.Engine;

// Activation and destruction.
public sealed partial class SceneObject
{
    /// <summary>The object's own setting. It is only active while its parents are, too.</summary>
    public bool IsActiveSelf { get; private set; } = true;

    /// <summary>Whether it is on the stage and active, together with all its parents.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>Takes effect at once: when this returns, the components of everything that became active are awake and enabled.</summary>
    public void SetActive(bool active)
    {
        if (IsActiveSelf == active)
        {
            return;
        }
        IsActiveSelf = active;
        if (Stage is not null)
        {
            Activation.Refresh(this);
        }
    }

    /// <summary>Destroys the object and everything below it. They can't be found any more, and are torn down at the frame's end.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }
        MarkDestroyed();
        Parent?.children.Remove(this);
        Stage?.QueueTearDown(this);
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components)
        {
            component.IsDestroyed = true;
        }
        foreach (var child in children)
        {
            child.MarkDestroyed();
        }
    }
}
