namespace Marigold.Engine;

/// <summary>
/// The falling things and the triggers of one stage. Nothing pushes anything: a thing falls until somebody who heard that its
/// foot met the floor stops it.
/// </summary>
public sealed partial class PhysicsWorld
{
    /// <summary>In units a second squared, at gravity scale 1.</summary>
    public const float Gravity = 900;

    private readonly List<Body> bodies = [];
    private readonly ColliderTable colliders = new();
    private readonly List<Collider> changed = [];
    private readonly Contacts contacts;

    public PhysicsWorld()
    {
        contacts = new(colliders);
    }

    /// <summary>Lets the bodies fall and fly for this long, then tells who left whom, then who met whom.</summary>
    public void Step(float seconds)
    {
        foreach (var body in bodies)
        {
            body.Move(seconds);
        }
        Settle();
        contacts.Find(changed);
        foreach (var collider in changed)
        {
            collider.HasChanged = false;
            collider.HasBeenOff = false;
        }
        changed.Clear();
        contacts.Tell();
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
        Note(collider);
    }

    internal void Changed(Collider collider, Box bounds)
    {
        colliders.SetBounds(collider, bounds);
        Note(collider);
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

    private void Note(Collider collider)
    {
        if (!collider.HasChanged)
        {
            collider.HasChanged = true;
            changed.Add(collider);
        }
    }

    /// <summary>Catches up with everything that moved since the last step or query.</summary>
    private void Settle()
    {
        for (int i = 0; i < colliders.Count; i++)
        {
            colliders[i].Settle();
        }
    }
}
