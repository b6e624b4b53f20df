namespace Marigold.Game;

/// <summary>Anything that can hold objects: a spot, a hand, an item. It is told what fingers do with the objects that it holds.</summary>
public interface IHolder
{
    /// <summary>The object that the holder belongs to.</summary>
    AreaObject Owner { get; }

    /// <summary>Whether there is still a place for an object that has just left.</summary>
    bool WouldTakeBack(DraggableObject thing);

    /// <summary>Takes the object if there is room for it.</summary>
    void Take(DraggableObject thing, bool playAnimate);

    /// <summary>Called when a finger touches a held object. It still belongs here.</summary>
    void OnTouched(DraggableObject held);

    /// <summary>Called when the finger lets go of a held object without having dragged it away.</summary>
    void PutBack(DraggableObject held);

    /// <summary>Called when a held object is dragged away, moves to another holder, or is removed.</summary>
    void LetGo(DraggableObject held, bool playAnimate);
}
