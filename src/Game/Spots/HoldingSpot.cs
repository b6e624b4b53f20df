using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Takes objects that the player drops over it, and arranges them: a table top, a hook, a seat, a bed. Objects that it refuses are moved
/// aside. Subclasses decide which objects a spot accepts, and their state and place in it.
/// </summary>
public abstract partial class HoldingSpot : ControlSpot, IHolder
{
    /// <summary>Draws everything that the spot holds as one group, at the depth of the spot.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    /// <summary>If not 0, new objects move in this far behind the spot (negative: in front), and join its group on arrival.</summary>
    public float maskOffset;

    private readonly List<DraggableObject> children = [];

    /// <summary>Raised when an object was taken in, has left, or has reached its place. The flag says whether that was animated.</summary>
    public Event<DraggableObject, bool> OnAddChild { get; } = new();
    public Event<DraggableObject, bool> OnRemoveChild { get; } = new();
    public Event<DraggableObject, bool> OnOrganizeChildComplete { get; } = new();

    /// <summary>Raised when an object was refused.</summary>
    public Event<DraggableObject> OnRefuse { get; } = new();

    /// <summary>Raised when a finger touches a held object.</summary>
    public Event<DraggableObject> OnTouchChild { get; } = new();

    /// <summary>The held objects, in the order in which they came.</summary>
    public IReadOnlyList<DraggableObject> ChildObjects => children;

    /// <summary>The maximum number of held objects.</summary>
    protected abstract int Capacity { get; }

    /// <summary>Whether a full spot drops its oldest object to take a new one.</summary>
    protected virtual bool MakesRoom => false;

    /// <summary>All held objects are at this point, one in front of the other, unless there is a space.</summary>
    protected virtual SceneObject? Point => null;

    /// <summary>The held objects are in this box, each where it was put down.</summary>
    protected virtual BoxCollider? Space => null;

    /// <summary>Whether a held object is drawn in front of the others while it is touched.</summary>
    protected virtual bool ShowsTouchedInFront => true;

    private protected virtual DropRank Rank => DropRank.Furniture;

    protected override float MaxDepth => maskOffset == 0 ? -1 : maskOffset;

    protected override IEnumerable<DraggableObject> Held => children;

    protected bool IsFull => children.Count >= Capacity;

    private bool HasRoom => !IsFull || MakesRoom;

    /// <summary>The parent of the held objects.</summary>
    public SceneObject GetChildParent() => Space?.Object ?? Point ?? Object;

    /// <summary>Whether it would take an object that is dropped now.</summary>
    public bool WouldTake(DraggableObject thing) =>
        ControlSpotMode == ControlSpotMode.Normal && WouldTakeBack(thing) && IsOver(thing) && CanBePlaced(thing);

    public bool WouldTakeBack(DraggableObject thing) =>
        Object.IsActive && ControlSpotMode != ControlSpotMode.Lock && HasRoom && Accepts(thing);

    /// <summary>Where the object's centre has to be when it is dropped, so that it is taken in.</summary>
    public Vector3 DropPositionFor(DraggableObject thing) =>
        new Vector3(detector.detectorCollider.Bounds.Center, 0) + thing.Position - DropPointOf(thing);

    /// <summary>Takes an object in, or moves it aside.</summary>
    public void AddChild(DraggableObject thing, bool playAnimate) => AddChild(thing, playAnimate, isNew: true);

    /// <param name="isNew">Whether others may have to make room. Otherwise the object only returns, or replaces one that was here.</param>
    private void AddChild(DraggableObject thing, bool playAnimate, bool isNew)
    {
        if (!IsReady || starters.Count > 0)
        {
            starters.Add(thing); // what belongs here from the start comes first
            return;
        }
        bool canBePlaced = isNew ? CanBePlaced(thing) : !thing.IsRemoving; // a guest who returns may still be eating
        if (children.Contains(thing) || !HasRoom || thing.Carries(Object) || !canBePlaced || !Accepts(thing))
        {
            HandleRefused(thing);
            if (playAnimate)
            {
                OnRefuse.Raise(thing);
            }
            return;
        }
        if (IsFull)
        {
            DropChild(children[0], playAnimate);
        }
        if (isNew)
        {
            thing.ForgetPlace();
        }
        children.Add(thing);
        thing.AttachTo(this, StateOf(thing), playAnimate);
        BringToMode(thing);
        OnAddChild.Raise(thing, playAnimate);
        if (isNew && sideBySide && Space is { } space)
        {
            FormRow(space, playAnimate);
        }
        else
        {
            OrganizeChild(thing, playAnimate);
        }
    }

    /// <summary>Releases an object, which stays loose where it is.</summary>
    public void RemoveChild(DraggableObject thing, bool playAnimate)
    {
        if (children.Remove(thing))
        {
            thing.Detach(playAnimate);
            OnRemoveChild.Raise(thing, playAnimate);
            Stage.Tweens.Delay(0, DelayedCall, RestoreWaiting); // what replaces the object comes first, such as a slice of fruit
        }
    }

    /// <summary>Releases an object and reports it as refused.</summary>
    public void Refuse(DraggableObject thing)
    {
        RemoveChild(thing, playAnimate: true);
        OnRefuse.Raise(thing);
    }

    /// <summary>Releases an object, which drops in front of the spot.</summary>
    public void DropChild(DraggableObject thing, bool playAnimate)
    {
        RemoveChild(thing, playAnimate);
        thing.Drop(extentCollider.Bounds.Min.Y - thing.GetSize().Z, playAnimate);
    }

    /// <summary>Moves a held object to its place.</summary>
    public void OrganizeChild(DraggableObject thing, bool playAnimate)
    {
        if (children.Contains(thing))
        {
            thing.Settle(PlaceOf(thing), playAnimate, OnSettled);
        }
    }

    AreaObject IHolder.Owner => this;

    void IHolder.Take(DraggableObject thing, bool playAnimate) => AddChild(thing, playAnimate, isNew: false);

    void IHolder.OnTouched(DraggableObject held)
    {
        if (ShowsTouchedInFront)
        {
            held.MoveToArea();
        }
        OnTouchChild.Raise(held);
    }

    void IHolder.LetGo(DraggableObject held, bool playAnimate) => RemoveChild(held, playAnimate);

    public virtual void PutBack(DraggableObject held) => OrganizeChild(held, playAnimate: true);

    /// <summary>Handles an object that isn't taken in.</summary>
    protected virtual void HandleRefused(DraggableObject thing) => pushOut.BlockObject(thing);

    /// <summary>Handles an object that got to the detector without a finger.</summary>
    protected virtual void OnEnteredWithoutFinger(DraggableObject entered) => pushOut.OnEnteredWithoutFinger(entered);

    /// <summary>Whether the object is free to be put down here now.</summary>
    protected virtual bool CanBePlaced(DraggableObject thing) => true;

    /// <summary>Whether the spot accepts an object, given that there is room.</summary>
    protected abstract bool Accepts(DraggableObject thing);

    /// <summary>The state of an object while it is held here.</summary>
    protected abstract ObjectState StateOf(DraggableObject thing);

    protected bool IsSmallEnough(DraggableObject thing, Vector2 maxSize) => thing.FitsInto(maxSize, StateOf(thing));

    /// <summary>The point of an object that has to be over the detector when it is dropped: its feet.</summary>
    protected virtual Vector3 DropPointOf(DraggableObject thing) => thing.GetBasePosition();

    protected virtual HeldPlace PlaceOf(DraggableObject thing) =>
        new(GetChildParent(), Space is null ? PositionAtPoint(thing) : PositionInSpace(thing, Space), maskOffset);

    protected override void OnObjectAwake()
    {
        bool isPartOfObject = Object.GetInParents<DraggableObject>() is not null; // a swim ring is asked before the water that it floats on
        WhenDroppedOn(detector, isPartOfObject ? DropRank.Body : Rank, OnDropped, OnEnteredWithoutFinger);
        BecomeReady();
        HoldStarters();
    }

    protected override void OnObjectStart() => TakeStarters();

    private void OnSettled(DraggableObject thing, bool playAnimate)
    {
        RefreshDepths();
        OnOrganizeChildComplete.Raise(thing, playAnimate);
    }

    private void OnDropped(DraggableObject dropped)
    {
        if (ControlSpotMode != ControlSpotMode.Normal)
        {
            return;
        }
        if (IsOver(dropped) && !IsCovered(dropped))
        {
            AddChild(dropped, playAnimate: true);
        }
        else
        {
            pushOut.BlockObject(dropped);
        }
    }

    /// <summary>
    /// Whether the object's drop point, or the finger that dropped it, is over the detector. For an item, the finger only counts if the
    /// item's feet are below the area, where the player can't see them.
    /// </summary>
    private bool IsOver(DraggableObject thing)
    {
        var dropPoint = DropPointOf(thing);
        var finger = thing is Item && dropPoint.Y >= Floor.BottomLine ? null : thing.LastFinger;
        return detector.IsInRange(dropPoint) || (finger is not null && detector.IsInRange(new(finger.WorldPosition, 0)));
    }

    /// <summary>Whether an item was dropped on a character in front of the spot, or on what they carry, and so not aimed at it.</summary>
    private bool IsCovered(DraggableObject dropped) =>
        dropped is Item && Neighbours.Around(Stage, Box.Around(dropped.ReleasePoint, default)).Exists(other =>
            other.GetDragObjectParent() is Character { Holder: null } character && character.Position.Z < Position.Z
            && !Object.IsBelow(character.Object)
            && (other.Drawing?.IsNear(dropped.ReleasePoint, 0) ?? other.UiItem.area.Contains(dropped.ReleasePoint)));
}
