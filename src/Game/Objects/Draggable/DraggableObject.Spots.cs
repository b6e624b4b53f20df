using Marigold.Engine;

namespace Marigold.Game;

// Spots that are part of the object, such as the inside of a pot or the back of a horse. They move along with everything they hold.
public abstract partial class DraggableObject
{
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

    /// <summary>Drops everything in its spots at its feet.</summary>
    public void DropContent(bool playAnimate) => Content.ForEach(held => LetFall(held, playAnimate));

    public virtual void CollectChildObject(bool registeredOnly, bool playAnimate) =>
        Content.ForEach(held => Collect(held, registeredOnly, playAnimate));

    /// <summary>Removes the items in its spots. Characters are put down to the side, as something may replace the object.</summary>
    protected virtual void ReleaseChildObjects()
    {
        foreach (var held in Content)
        {
            if (held is Item)
            {
                held.Remove();
            }
            else
            {
                held.ReleaseParent();
                PutAway(held, playAnimate: true);
            }
        }
    }

    protected virtual void RefreshChildObjectMode() => spots.ForEach(spot => spot.SwitchControlSpotMode(SpotMode));

    /// <summary>Puts riders down, because they can't go into the dock with the object.</summary>
    protected void DropRiders(bool playAnimate) =>
        Content.FindAll(held => held is not Item).ForEach(rider => LetFall(rider, playAnimate));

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

    private void LetFall(DraggableObject held, bool playAnimate)
    {
        held.Holder?.LetGo(held, playAnimate);
        PutDown(held, playAnimate);
    }
}
