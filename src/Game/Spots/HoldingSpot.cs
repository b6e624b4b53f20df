using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Takes what a child lets go over it, if it wants it, and lays it out: a table top, a hook, a seat, a bed. Everything else is moved
/// aside. Each kind of spot says what it accepts, in which state that is then, and where it belongs.
/// </summary>
public abstract partial class HoldingSpot : ControlSpot, IHolder
{
    /// <summary>The room that it takes up: what is refused is moved out of it.</summary>
    [Required] public Collider extentCollider = null!;

    /// <summary>Whose feet are let go here is taken in.</summary>
    [Required] public Detector detector = null!;

    /// <summary>What it holds is drawn as one, between what lies before and behind the spot.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    /// <summary>Unless 0, what comes flies in so far before (below 0) or behind the spot, and is drawn with it only when it is there.</summary>
    public float maskOffset;

    private readonly List<DraggableObject> children = [];

    /// <summary>Somebody or something was taken in, has left, or stands in its place now. The flag tells whether that is to be seen.</summary>
    public Event<DraggableObject, bool> OnAddChild { get; } = new();
    public Event<DraggableObject, bool> OnRemoveChild { get; } = new();
    public Event<DraggableObject, bool> OnOrganizeChildComplete { get; } = new();

    /// <summary>Somebody or something isn't wanted here.</summary>
    public Event<DraggableObject> OnRefuse { get; } = new();

    /// <summary>A finger is on something that it holds.</summary>
    public Event<DraggableObject> OnTouchChild { get; } = new();

    /// <summary>All that it holds, the longest there first.</summary>
    public IReadOnlyList<DraggableObject> ChildObjects => children;

    /// <summary>For so many there is room.</summary>
    protected abstract int Capacity { get; }

    /// <summary>When it is full, whoever was there longest goes.</summary>
    protected virtual bool MakesRoom => false;

    /// <summary>On this its children stand, one before the other ...</summary>
    protected virtual SceneObject? Point => null;

    /// <summary>... or in this box, each where it was put down.</summary>
    protected virtual BoxCollider? Space => null;

    /// <summary>Whoever is touched is drawn before all that stands here.</summary>
    protected virtual bool ComesOutAtTouch => true;

    private protected virtual Taker Rank => Taker.Place;

    protected override IEnumerable<DraggableObject> Held => children;

    protected bool IsFull => children.Count >= Capacity;

    /// <summary>What its children hang on.</summary>
    public SceneObject GetChildParent() => Space?.Object ?? Point ?? Object;

    /// <summary>Whether it would take what a finger lets go here.</summary>
    public bool Wants(DraggableObject thing) =>
        Object.IsActive && ControlSpotMode == ControlSpotMode.Normal && (!IsFull || MakesRoom) && IsOver(thing) && Accepts(thing);

    /// <summary>Where its middle has to be when a finger lets go of it, so that it is taken in.</summary>
    public Vector3 PlaceToLetGo(DraggableObject thing) =>
        new Vector3(detector.detectorCollider.Bounds.Center, 0) + thing.Position - GripOf(thing);

    /// <summary>Takes it in, or moves it aside.</summary>
    public void AddChild(DraggableObject thing, bool playAnimate)
    {
        if (!IsReady)
        {
            AddStarter(thing);
            return;
        }
        bool hasRoom = !IsFull || MakesRoom;
        if (children.Contains(thing) || !hasRoom || thing.Carries(Object) || !Accepts(thing))
        {
            TurnAway(thing);
            if (playAnimate)
            {
                OnRefuse.Raise(thing);
            }
            return;
        }
        children.Add(thing); // first, so that nobody who waits slips into the place that becomes free
        if (children.Count > Capacity)
        {
            var oldest = children[0];
            DropChild(oldest, playAnimate);
            oldest.Scatter();
        }
        thing.ComeTo(this, StateOf(thing), playAnimate);
        BringToMode(thing);
        OnAddChild.Raise(thing, playAnimate);
        OrganizeChild(thing, playAnimate);
        MoveOver(thing, playAnimate);
    }

    /// <summary>Lets it go, loose where it is.</summary>
    public void RemoveChild(DraggableObject thing, bool playAnimate)
    {
        if (children.Remove(thing))
        {
            thing.ComeLoose(playAnimate);
            OnRemoveChild.Raise(thing, playAnimate);
            MoveOver(thing, playAnimate);
            RestoreWaiting();
        }
    }

    /// <summary>Lets it go, and says that it doesn't belong here now.</summary>
    public void Refuse(DraggableObject thing)
    {
        RemoveChild(thing, playAnimate: true);
        OnRefuse.Raise(thing);
    }

    /// <summary>Lets it fall in front of the spot.</summary>
    public void DropChild(DraggableObject thing, bool playAnimate)
    {
        RemoveChild(thing, playAnimate);
        thing.Drop(Position.Y - extentCollider.Bounds.Size.Y / 2 - thing.GetSize().Z, playAnimate);
    }

    /// <summary>Brings it to its place.</summary>
    public void OrganizeChild(DraggableObject thing, bool playAnimate)
    {
        if (children.Contains(thing))
        {
            thing.Settle(PlaceOf(thing), playAnimate, Complete);
        }
    }

    AreaObject IHolder.Owner => this;

    void IHolder.Take(DraggableObject thing, bool playAnimate) => AddChild(thing, playAnimate);

    void IHolder.Focus(DraggableObject held)
    {
        if (ComesOutAtTouch)
        {
            held.ComeOut();
        }
        OnTouchChild.Raise(held);
    }

    void IHolder.LetGo(DraggableObject held, bool playAnimate) => RemoveChild(held, playAnimate);

    void IHolder.PutBack(DraggableObject held) => PutBack(held);

    /// <summary>A finger has let go of it without dragging it away.</summary>
    protected virtual void PutBack(DraggableObject held)
    {
        if (IsOver(held))
        {
            OrganizeChild(held, playAnimate: true);
            return;
        }
        RemoveChild(held, playAnimate: true);
        BlockObject(held);
    }

    /// <summary>It can't come in.</summary>
    protected virtual void TurnAway(DraggableObject thing) => BlockObject(thing);

    /// <summary>Whether it may come in; there is room for it.</summary>
    protected abstract bool Accepts(DraggableObject thing);

    /// <summary>The state in which it is here.</summary>
    protected abstract ObjectState StateOf(DraggableObject thing);

    protected bool IsSmallEnough(DraggableObject thing, Vector2 most)
    {
        var size = thing.GetSize(StateOf(thing));
        return size.X <= most.X && size.Y <= most.Y;
    }

    /// <summary>The point of it that has to be over the detector when it is let go: its feet.</summary>
    protected virtual Vector3 GripOf(DraggableObject thing) => thing.GetBasePosition();

    protected virtual HeldPlace PlaceOf(DraggableObject thing) =>
        new(GetChildParent(), Space is null ? OnPoint(thing) : InSpace(thing, Space), maskOffset);

    protected override void EnableDetectors() => detector.detectorCollider.Enabled = true;

    protected override void DisableDetectors() => detector.detectorCollider.Enabled = false;

    protected override void InitObject()
    {
        base.InitObject();
        pushOut.Begin(this, extentCollider, maskOffset == 0 ? -1 : maskOffset);
    }

    protected override void OnObjectAwake()
    {
        bool isOfSomebody = Object.GetInParents<DraggableObject>() is not null; // a ring comes before the water in which it drifts
        WhenDroppedOn(detector, isOfSomebody ? Taker.Body : Rank, Take, Meet);
        BecomeReady();
        HoldStarters();
    }

    protected override void OnObjectStart() => TakeStarters();

    private void Complete(DraggableObject thing, bool playAnimate)
    {
        RefreshDepths();
        OnOrganizeChildComplete.Raise(thing, playAnimate);
    }

    private void Take(DraggableObject dropped)
    {
        if (ControlSpotMode != ControlSpotMode.Normal)
        {
            return;
        }
        if (IsOver(dropped))
        {
            AddChild(dropped, playAnimate: true);
        }
        else
        {
            BlockObject(dropped);
        }
    }

    /// <summary>
    /// Somebody is over it with his feet or where the finger holds him. Of a thing only the foot counts, unless that is below the room: there
    /// no child sees it.
    /// </summary>
    private bool IsOver(DraggableObject thing)
    {
        var grip = GripOf(thing);
        var finger = thing is Item && grip.Y >= Floor.BottomLine ? null : thing.LastFinger;
        return detector.IsInRange(grip) || (finger is not null && detector.IsInRange(new(finger.WorldPosition, 0)));
    }
}
