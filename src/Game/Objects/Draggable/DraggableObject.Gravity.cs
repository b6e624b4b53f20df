using Marigold.Engine;

namespace Marigold.Game;

// Falling. In the air gravity pulls until the foot feels the floor; on the floor band and in anybody's hands there is none.
public abstract partial class DraggableObject
{
    /// <summary>Slower than this it was merely put down.</summary>
    private const float SlowestLanding = 60;

    private float defaultGravityScale;

    /// <summary>It fell or was moved aside, and has reached the floor.</summary>
    public Event Landed { get; } = new();

    public bool IsNoGravity => objectRigidbody.GravityScale == 0 || Levitate;

    /// <summary>Leaves a free object hanging where it is.</summary>
    public void ForceDisableGravity()
    {
        if (DraggableMode == DraggableMode.Normal)
        {
            SetGravity(false);
        }
    }

    /// <summary>It begins or ceases to fall, unless a finger holds it.</summary>
    protected virtual void OnGravityChanged()
    {
    }

    private void RefreshGravity() => SetGravity(DraggableMode == DraggableMode.Normal && !IsBelowField());

    private void SetGravity(bool pulls)
    {
        objectRigidbody.GravityScale = pulls && !Levitate ? defaultGravityScale : 0;
        objectRigidbody.Velocity = default;
        OnGravityChanged();
    }

    private void SetKinematic(bool isKinematic)
    {
        objectRigidbody.IsKinematic = isKinematic;
        objectRigidbody.Velocity = default;
    }

    /// <summary>Whether the foot stands on the floor band, not in the air above it.</summary>
    private bool IsBelowField()
    {
        float foot = physicalDetector?.detectorCollider?.Bounds.Min.Y ?? GetBasePosition().Y;
        return Floor.At(Stage, Position.X) is { } floor && foot <= floor;
    }

    private void FeelFloor(Collider met)
    {
        if (met.Object.Tag != Floor.Tag || Levitate)
        {
            return;
        }
        bool isLanding = !objectRigidbody.IsKinematic && objectRigidbody.Velocity.Y < -SlowestLanding;
        bool isLetGo = IsCarried && !IsTouching;
        SetGravity(false);
        UpdateZPosition();
        if (isLanding || isLetGo)
        {
            // Whoever felt it in the air, before its feet were there, decides about it now: else it would lie behind a pool for ever.
            RefreshObjectCollider();
        }
        if (isLanding)
        {
            Land();
            Lie();
        }
        else if (isLetGo)
        {
            Lie(); // it was let go just above the floor
        }
    }

    private void Land()
    {
        PlayShotEffect(GetDropEffect(), GetBasePosition());
        PlayShotSound(GetDropSound());
        Landed.Raise();
    }

    private void LoseFloor(Collider left)
    {
        if (left.Object.Tag == Floor.Tag && !Levitate)
        {
            RefreshGravity();
            UpdateZPosition();
        }
    }
}
