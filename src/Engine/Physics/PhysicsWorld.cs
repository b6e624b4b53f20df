namespace Marigold.Engine;

/// <summary>
/// Moves the bodies of a stage and reports overlapping colliders. Colliders don't block each other: an object falls until the game is told
/// that it has reached the floor, and stops it.
/// </summary>
public sealed partial class PhysicsWorld
{
    /// <summary>In units per second squared, at a gravity scale of 1.</summary>
    public const float Gravity = 900;

    private readonly List<Body> bodies = [];
    private readonly ColliderTable colliders = new();
    private readonly List<Collider> changed = [];
    private readonly Contacts contacts;

    public PhysicsWorld()
    {
        contacts = new(colliders);
    }

    /// <summary>Moves all bodies, then reports the contacts that have ended or begun.</summary>
    public void Step(float seconds)
    {
        foreach (var body in bodies)
        {
            body.Move(seconds);
        }
        UpdateColliders();
        contacts.Find(changed);
        foreach (var collider in changed)
        {
            collider.HasChanged = false;
            collider.HasBeenOff = false;
        }
        changed.Clear();
        contacts.Notify();
    }

    internal void Add(Body body)
    {
        bodies.Add(body);
        ForgetBodiesBelow(body.Object);
    }

    internal void Remove(Body body)
    {
        bodies.Remove(body);
        ForgetBodiesBelow(body.Object);
    }

    internal void Add(Collider collider) => colliders.Add(collider);

    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        collider.HasBeenOff = true;
        MarkChanged(collider);
    }

    internal void Changed(Collider collider, Box bounds)
    {
        colliders.SetBounds(collider, bounds);
        MarkChanged(collider);
    }

    private void ForgetBodiesBelow(SceneObject top)
    {
        candidates.Clear();
        top.GetAllInChildren(candidates);
        foreach (var collider in candidates)
        {
            collider.ForgetBody();
        }
    }

    private void MarkChanged(Collider collider)
    {
        if (!collider.HasChanged)
        {
            collider.HasChanged = true;
            changed.Add(collider);
        }
    }

    /// <summary>Updates all colliders that have moved since the last step or query.</summary>
    private void UpdateColliders()
    {
        for (int i = 0; i < colliders.Count; i++)
        {
            colliders[i].UpdateShape();
        }
    }
}
