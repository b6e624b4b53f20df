using Marigold.Engine;

namespace Marigold.Game;

// Carrying others: in spots of its own, such as the inside of a pot or the back of a horse, and how they are put down again.
public abstract partial class DraggableObject
{
    /// <summary>Distance from the middle of a body to its hands.</summary>
    private const float HandDistance = 25;

    private readonly List<ControlSpot> spots = [];

    protected IEnumerable<HoldingSpot> HoldingSpots => spots.OfType<HoldingSpot>();

    /// <summary>Everything in its spots, which doesn't include stacked items.</summary>
    public List<DraggableObject> Content => [.. HoldingSpots.SelectMany(spot => spot.ChildObjects)];

    /// <summary>The mode of its spots. While a finger is on the object, nothing can be put in.</summary>
    protected virtual ControlSpotMode SpotMode => ModeOfHeld switch
    {
        DraggableMode.Lock => ControlSpotMode.Lock,
        DraggableMode.Collect => ControlSpotMode.Collect,
        _ => ControlSpotMode.Normal,
    };

    /// <summary>Whether it carries the other object, directly or indirectly, even while a finger is lifting that one.</summary>
    internal bool Carries(SceneObject other)
    {
        for (var at = other.GetInParents<DraggableObject>(); at is not null; at = at.Holder?.Owner.Object.GetInParents<DraggableObject>())
        {
            if (at.Object.IsBelow(Object))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Puts an object down at the feet of the outermost carrier, and into the same spot if that is in one.</summary>
    public override void PutDown(DraggableObject thing, bool playAnimate = true) => PutDown(thing, playAnimate, isBeside: false);

    /// <summary>Puts an object down to the side, where it doesn't hide what has replaced it.</summary>
    public override void PutAway(DraggableObject thing, bool playAnimate) => PutDown(thing, playAnimate, isBeside: true);

    /// <summary>Drops an object to the floor in front of the outermost carrier.</summary>
    protected void DropInFront(DraggableObject thing, bool playAnimate) =>
        thing.Drop(GetDragObjectParent().GetBasePosition().Y - thing.GetSize().Z, playAnimate);

    /// <summary>Drops everything in its spots at its feet.</summary>
    public void DropContent(bool playAnimate) => Content.ForEach(held => LetFall(held, playAnimate));

    public virtual void CollectChildObject(bool registeredOnly, bool playAnimate) =>
        Content.ForEach(held => Collect(held, registeredOnly, playAnimate));

    /// <summary>Removes the items in its spots. Riders are put down.</summary>
    protected virtual void ReleaseChildObjects()
    {
        DropRiders(playAnimate: true);
        Content.ForEach(item => item.Remove());
    }

    protected virtual void RefreshChildObjectMode() => spots.ForEach(spot => spot.SwitchControlSpotMode(SpotMode));

    /// <summary>Puts riders down, because they can't go with the object.</summary>
    protected void DropRiders(bool playAnimate) =>
        Content.FindAll(held => held is not Item).ForEach(rider => LetFall(rider, playAnimate));

    /// <summary>Puts a held object into the dock, or else the objects that it holds in turn.</summary>
    /// <param name="registeredOnly">Whether only objects that are registered with the world go into the dock.</param>
    protected static void Collect(DraggableObject held, bool registeredOnly, bool playAnimate)
    {
        if (World.IsAuthentication(held) || (held.AllowCollect && !registeredOnly))
        {
            GameManager.GetPlayScreen()?.dockPanel?.AddAtIndex(held, 0, cacheMode: false, playAnimate);
        }
        else
        {
            held.CollectChildObject(registeredOnly, playAnimate);
        }
    }

    /// <summary>Finds all spots below a scene object, except those that belong to other draggable objects.</summary>
    protected void FindSpots(SceneObject parent)
    {
        foreach (var child in parent.Children)
        {
            if (child.Get<DraggableObject>() is not null)
            {
                continue;
            }
            if (child.Get<ControlSpot>() is { } spot)
            {
                spots.Add(spot);
            }
            FindSpots(child);
        }
    }

    private void PutDown(DraggableObject thing, bool playAnimate, bool isBeside)
    {
        var carrier = GetDragObjectParent();
        var spot = carrier.Holder as HoldingSpot;
        bool isShared = spot is MixedSpot || (spot is KeepSpot && thing is Item);
        float foot = carrier.GetBasePosition().Y - thing.GetSize().Z;
        thing.Drop(foot, isShared, playAnimate);
        if (playAnimate && isBeside)
        {
            thing.MoveSideways(OffsetBeside(carrier, thing));
        }
        if (isShared && playAnimate)
        {
            var lastFinger = thing.LastFinger;
            Stage.Tweens.Delay(SettleTime, thing.Object.Id, () =>
            {
                if (thing.LastFinger == lastFinger) // otherwise the player has already taken it away
                {
                    spot!.AddChild(thing, playAnimate);
                }
            });
        }
        else if (isShared)
        {
            spot!.AddChild(thing, playAnimate);
        }
    }

    /// <summary>A random distance towards the side that the object is on, or else towards the middle of the screen.</summary>
    private float OffsetBeside(DraggableObject carrier, DraggableObject thing)
    {
        float offset = thing.Position.X - carrier.Position.X;
        float side = MathF.Abs(offset) > HandDistance ? offset : Stage.Camera!.Position.X - carrier.Position.X;
        float room = (carrier.GetSize().X + thing.GetSize().X) / 2 * Stage.Random.Range(1f, 2f);
        return (side < 0 ? -room : room) - offset;
    }

    private void LetFall(DraggableObject held, bool playAnimate)
    {
        held.Holder?.LetGo(held, playAnimate);
        PutDown(held, playAnimate);
    }
}
