namespace Marigold.Game;

/// <summary>Whatever holds something: a spot, a hand, another thing. What it holds tells it what a finger does.</summary>
public interface IHolder
{
    /// <summary>Who or what that is.</summary>
    AreaObject Owner { get; }

    /// <summary>Takes it, if there is room for it here.</summary>
    void Take(DraggableObject thing, bool playAnimate);

    /// <summary>A finger has touched it. It still belongs here.</summary>
    void Focus(DraggableObject held);

    /// <summary>The finger has let go of it without dragging it away.</summary>
    void PutBack(DraggableObject held);

    /// <summary>It is dragged away, goes over to another holder, or leaves the world.</summary>
    void LetGo(DraggableObject held, bool playAnimate);
}
