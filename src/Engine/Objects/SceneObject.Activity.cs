namespace Marigold.Engine;

// Shown and hidden, made and destroyed.
public sealed partial class SceneObject
{
    /// <summary>Whether it wants to be active; it is only while its parents are, too.</summary>
    public bool IsActiveSelf { get; private set; } = true;

    /// <summary>On the stage, and active together with all its parents.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>Takes effect at once: when this returns, what became active is awake and enabled.</summary>
    public void SetActive(bool active)
    {
        if (IsActiveSelf == active)
        {
            return;
        }
        IsActiveSelf = active;
        if (Stage is not null)
        {
            Activation.Follow(this);
        }
    }

    /// <summary>From now on nobody finds it or anything below it. They are torn down at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }
        MarkDestroyed();
        Parent?.children.Remove(this);
        Stage?.Doom(this);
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
