using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The strip below the room in which everybody waits who isn't in it.</summary>
public sealed class DockPanel : UiObject
{
    /// <summary>Puts somebody or something away, to where it is over the row.</summary>
    public void AddHuman(Human human, bool playAnimate) => Add(human, playAnimate);

    public void AddAnimal(Animal animal, bool playAnimate) => Add(animal, playAnimate);

    public void AddSpirit(Spirit spirit, bool playAnimate) => Add(spirit, playAnimate);

    public void AddItem(Item item, bool playAnimate) => Add(item, playAnimate);

    public void AddFood(Item food, bool playAnimate) => Add(food, playAnimate);

    /// <summary>The same for everybody and everything that stands in a catalogue.</summary>
    /// <param name="cacheMode">It waits in its own area, and goes back there when that is shown.</param>
    public void AddAtIndex(LivelyObject thing, int index, bool cacheMode, bool playAnimate)
    {
    }

    /// <summary>Lets it out again: into the shown area, or to where it waited.</summary>
    public void Remove(LivelyObject thing, bool playAnimate)
    {
    }

    /// <summary>Scrolls all rows; 0 is their beginning.</summary>
    public void SetAllDockScrollSection(float section)
    {
    }

    /// <summary>The item comes back to the dock whenever it is used up.</summary>
    public void AddRecycleItem(Item item)
    {
    }

    /// <summary>Whether it lies in the dock.</summary>
    public bool IsInParent(SceneObject thing) => thing.IsBelow(Object);

    public void Add(DraggableObject stored, bool playAnimate)
    {
    }
}
