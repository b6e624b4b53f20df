namespace Marigold.Game;

/// <summary>The moments in which an animal can give something.</summary>
public enum AnimalProduceEvent
{
    OnClick,

    // What it ate was not wished for, was nearly right, was the very thing.
    OnEat,
    OnEatWhileWanted,
    OnEatRequiredFoodWhileWanted,

    // The same for the strokes of a brush.
    OnBrush,
    OnBrushWhileWanted,
    OnBrushCompleteWhileWanted,

    OnDay,
    OnDayWhileWanted,
    OnNight,
    OnNightWhileWanted,
}
