using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Base of everything that the player can pick up: people, animals, spirits and items. It handles touches, drags and clicks, falls to
/// the floor, is sorted by depth, and can be held by a spot, a hand or another object.
/// </summary>
public abstract partial class DraggableObject : SoundingObject
{
    [OwnPart] public TouchItem UiItem { get; set; } = null!;
    [OwnPart] public DragItem uiDragItem = null!;
    [OwnPart] public Body objectRigidbody = null!;

    /// <summary>The collider that spots and furniture detect.</summary>
    [OwnPart(typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))] public Collider objectCollider = null!;

    /// <summary>The foot, which detects the floor.</summary>
    public Detector? physicalDetector;
    [OwnPart] public SortingGroup sortingGroup = null!;

    public ObjectEvent objectEvents = new();
    public ObjectShotEffect objectShotEffects = new();
    public ObjectShotSound objectShotSounds = new();

    /// <summary>Width, height, and depth on the floor, which is also how far in front of its holder it is put down.</summary>
    public Vector3 objectSize = new(100, 100, 10);

    /// <summary>Seconds after a click in which further clicks do nothing.</summary>
    public float clickCooldown = 1;

    /// <summary>Whether it is centred under the finger when it is dragged.</summary>
    public bool forceTouchPosition;

    /// <summary>Whether it faces the direction in which it is dragged.</summary>
    public bool InvertScaleOnDrag { get; set; }
    public bool Levitate { get; set; }

    /// <summary>How high above its ground line a floating object is.</summary>
    public float levitateHeight = 100;

    /// <summary>The initial offset of the collider, for subclasses that shift it.</summary>
    protected Vector2 DefaultColliderOffset { get; private set; }

    /// <summary>Whether its tap actions may move it now.</summary>
    public bool IsEnableMovementCommand { get; private set; }

    /// <summary>Whether it may be used up now: eaten, mixed, thrown away.</summary>
    public bool IsEnableDestroyCommand { get; private set; }

    protected override int ObjectLayer => GameLayers.SpecialObject;

    public void EnableMovementCommand() => IsEnableMovementCommand = true;

    public void DisableMovementCommand() => IsEnableMovementCommand = false;

    public void EnableDestroyCommand() => IsEnableDestroyCommand = true;

    public void DisableDestroyCommand() => IsEnableDestroyCommand = false;

    /// <summary>The outermost object that carries this one, or itself: the woman who holds the cat that wears this hat.</summary>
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
        EndClickCooldown();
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
            WhileEnabled(physicalDetector.OnDetectorTriggerEnter, OnFloorEnter);
            WhileEnabled(physicalDetector.OnDetectorTriggerExit, OnFloorExit);
        }
        base.OnAwake();
    }

    protected override void OnStart()
    {
        UpdateZPosition();
        base.OnStart();
    }

    /// <summary>Checks the floor again, because the foot detects nothing while the area is hidden.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        Disturb(Stage.Clock.Now);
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
