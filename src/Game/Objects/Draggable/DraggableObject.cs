using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Everything that a child can pick up: people, animals, spirits and things. It turns a finger into touches, drags and clicks, falls to
/// the floor and stands in front of what is farther back. Who holds things or takes them in listens to its events.
/// </summary>
public abstract partial class DraggableObject : SoundingObject
{
    [OwnPart] public TouchItem UiItem { get; set; } = null!;
    [OwnPart] public DragItem uiDragItem = null!;
    [OwnPart] public Body objectRigidbody = null!;

    /// <summary>The collider that spots and furniture detect.</summary>
    [OwnPart(typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))] public Collider objectCollider = null!;

    /// <summary>The foot, which feels the floor.</summary>
    public Detector? physicalDetector;
    [OwnPart] public SortingGroup sortingGroup = null!;

    public ObjectEvent objectEvents = new();
    public ObjectShotEffect objectShotEffects = new();
    public ObjectShotSound objectShotSounds = new();

    /// <summary>Width, height, and the depth of floor that it needs: so far in front of its holder it is put down.</summary>
    public Vector3 objectSize = new(100, 100, 10);

    /// <summary>For so many seconds after a click another one does nothing.</summary>
    public float clickCooldown = 1;

    /// <summary>When dragged it comes under the finger.</summary>
    public bool forceTouchPosition;

    /// <summary>Looks where it is dragged.</summary>
    public bool InvertScaleOnDrag { get; set; }
    public bool Levitate { get; set; }

    /// <summary>How high above its ground line a floating object is.</summary>
    public float levitateHeight = 100;

    /// <summary>Where the collider was at first, for kinds that shift it.</summary>
    protected Vector2 DefaultColliderOffset { get; private set; }

    /// <summary>Whether its own actions may move it now.</summary>
    public bool IsEnableMovementCommand { get; private set; }

    /// <summary>Whether it may be used up now: eaten, mixed, thrown away.</summary>
    public bool IsEnableDestroyCommand { get; private set; }

    protected override int HomeLayer => GameLayers.SpecialObject;

    public void EnableMovementCommand() => IsEnableMovementCommand = true;

    public void DisableMovementCommand() => IsEnableMovementCommand = false;

    public void EnableDestroyCommand() => IsEnableDestroyCommand = true;

    public void DisableDestroyCommand() => IsEnableDestroyCommand = false;

    /// <summary>Who is really being carried: the woman who holds the cat that wears this hat.</summary>
    public DraggableObject GetDragObjectParent()
    {
        var outermost = this;
        for (var at = Object.Parent; at is not null; at = at.Parent)
        {
            outermost = at.Get<DraggableObject>() ?? outermost;
        }
        return outermost;
    }

    public override void CancelActions()
    {
        base.CancelActions();
        StopClickCooldown();
    }

    protected override void InitObject()
    {
        FitToDrawing();
        base.InitObject();
        objectRigidbody.GravityScale *= 2;
        defaultGravityScale = objectRigidbody.GravityScale;
        objectCollider.IsTrigger = true;
        DefaultColliderOffset = objectCollider.Offset;
        if (physicalDetector?.detectorCollider is { } foot)
        {
            foot.IsTrigger = false;
        }
        NormalMode();
    }

    protected override void OnAwake()
    {
        WhileEnabled(UiItem.Pressed, TouchDown);
        WhileEnabled(UiItem.Released, TouchRelease);
        if (physicalDetector is not null)
        {
            WhileEnabled(physicalDetector.OnDetectorTriggerEnter, FeelFloor);
            WhileEnabled(physicalDetector.OnDetectorTriggerExit, LoseFloor);
        }
        base.OnAwake();
    }

    protected override void OnStart()
    {
        UpdateZPosition();
        base.OnStart();
    }

    /// <summary>While its area wasn't shown it felt no floor, and may have left it.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (DraggableMode == DraggableMode.Normal)
        {
            RefreshGravity();
        }
    }

    protected override void OnDisable()
    {
        ResetTouch();
        base.OnDisable();
    }
}
