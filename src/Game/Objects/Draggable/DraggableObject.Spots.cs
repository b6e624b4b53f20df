using Marigold.Engine;

namespace Marigold.Game;

// Places that belong to it: the inside of a pot, the back of a horse. They go where it goes, with all that they hold.
public abstract partial class DraggableObject
{
    private readonly List<ControlSpot> spots = [];

    protected IEnumerable<HoldingSpot> HoldingSpots => spots.OfType<HoldingSpot>();

    /// <summary>All that is in or on it, but for what is stacked.</summary>
    public List<DraggableObject> Content => [.. HoldingSpots.SelectMany(spot => spot.ChildObjects)];

    /// <summary>How much in reach its places are: while it is carried about, nothing comes in or out.</summary>
    protected virtual ControlSpotMode SpotMode => ModeOfHeld switch
    {
        DraggableMode.Lock => ControlSpotMode.Lock,
        DraggableMode.Collect => ControlSpotMode.Collect,
        _ => ControlSpotMode.Normal,
    };

    /// <summary>Lets all that it holds fall at its feet.</summary>
    public void DropContent(bool playAnimate) => Content.ForEach(held => LetFall(held, playAnimate));

    public virtual void CollectChildObject(bool registeredOnly, bool playAnimate) =>
        Content.ForEach(held => Collect(held, registeredOnly, playAnimate));

    /// <summary>Things go with it; people and animals get off, to the side: a foal may come in place of the horse.</summary>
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
                held.Holder?.LetGo(held, true);
                PutAway(held, playAnimate: true);
            }
        }
    }

    protected virtual void RefreshChildObjectMode() => spots.ForEach(spot => spot.SwitchControlSpotMode(SpotMode));

    /// <summary>Nobody rides into the dock.</summary>
    protected void DropRiders(bool playAnimate)
    {
        foreach (var rider in Content.Where(held => held is not Item))
        {
            LetFall(rider, playAnimate);
        }
    }

    private void LetFall(DraggableObject held, bool playAnimate)
    {
        held.Holder?.LetGo(held, playAnimate);
        PutDown(held, playAnimate);
    }

    /// <summary>Finds the places below an object, but not those of whoever is in them.</summary>
    protected void FindSpots(SceneObject above)
    {
        foreach (var child in above.Children)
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
}
