using Marigold.Engine;

namespace Marigold.Game;

// Falling. Gravity applies in the air until the foot touches the floor, but not on the floor or while something holds the object.
public abstract partial class DraggableObject
{
    /// <summary>An object that reaches the floor more slowly than this was put down rather than dropped.</summary>
    private const float MinLandingSpeed = 100;

    private float defaultGravityScale;

    /// <summary>Raised when the object has reached the floor after a fall, or after it was moved aside.</summary>
    public Event Landed { get; } = new();

    public bool IsNoGravity => objectRigidbody.GravityScale == 0 || Levitate;

    /// <summary>Switches gravity off for a loose object, which then stays where it is.</summary>
    public void ForceDisableGravity()
    {
        if (DraggableMode == DraggableMode.Normal)
        {
            SetGravity(false);
        }
    }

    /// <summary>Called when gravity is switched on or off, which also happens while a finger holds the object.</summary>
    protected virtual void OnGravityChanged()
    {
    }

    private void RefreshGravity() => SetGravity(DraggableMode == DraggableMode.Normal && !IsOnFloor());

    private void SetGravity(bool isOn)
    {
        objectRigidbody.GravityScale = isOn && !Levitate ? defaultGravityScale : 0;
        objectRigidbody.Velocity = default;
        OnGravityChanged();
    }

    private void SetKinematic(bool isKinematic)
    {
        objectRigidbody.IsKinematic = isKinematic;
        objectRigidbody.Velocity = default;
    }

    /// <summary>Whether the foot is on the floor, not in the air above it.</summary>
    private bool IsOnFloor()
    {
        float foot = physicalDetector?.detectorCollider?.Bounds.Min.Y ?? GetBasePosition().Y;
        return Floor.FindTopHeight(Stage, Position.X) is { } floor && foot <= floor;
    }

    private void OnFloorEnter(Collider collider)
    {
        if (collider.Object.Tag != Floor.Tag || Levitate)
        {
            return;
        }
        bool isLanding = !objectRigidbody.IsKinematic && objectRigidbody.Velocity.Y < -MinLandingSpeed;
        bool isLetGo = WasDragged && !IsTouching;
        SetGravity(false);
        UpdateZPosition();
        if (isLanding || isLetGo)
        {
            // Lets detectors that it entered in the air report it again. Otherwise it could lie behind a pool forever.
            RefreshObjectCollider();
        }
        if (isLanding)
        {
            Land();
        }
    }

    private void Land()
    {
        PlayShotEffect(GetDropEffect(), GetBasePosition());
        PlayShotSound(GetDropSound());
        Landed.Raise();
    }

    private void OnFloorExit(Collider collider)
    {
        if (collider.Object.Tag == Floor.Tag && !Levitate)
        {
            RefreshGravity();
            UpdateZPosition();
        }
    }
}
