using System.Numerics;

namespace Marigold.Engine;

/// <summary>Lets its object fall. All colliders on the object and below it belong to the body, and never trigger each other.</summary>
public sealed class Body : Component
{
    /// <summary>How strongly gravity pulls; at 0 the body floats.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>Whether it is moved only by code and fingers, not by gravity or its velocity.</summary>
    public bool IsKinematic { get; set; }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity { get; set; }

    internal void Move(float seconds)
    {
        if (IsKinematic)
        {
            return;
        }
        if (Velocity != Vector2.Zero)
        {
            Position += new Vector3(Velocity * seconds, 0);
        }

        // Gravity comes last, so that a body stopped by a finger in every step doesn't sink.
        Velocity -= new Vector2(0, PhysicsWorld.Gravity * GravityScale * seconds);
    }

    protected internal override void OnEnable() => Stage.Physics.Add(this);

    protected internal override void OnDisable() => Stage.Physics.Remove(this);
}
