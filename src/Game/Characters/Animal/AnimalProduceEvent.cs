namespace Marigold.Game;

/// <summary>The events at which an animal can produce something.</summary>
public enum AnimalProduceEvent
{
    OnClick,

    // The animal has eaten: without wanting food, another dish than the wanted one, or the wanted dish.
    OnEat,
    OnEatWhileWanted,
    OnEatRequiredFoodWhileWanted,

    // The animal was brushed: without wanting it, not yet enough, or enough.
    OnBrush,
    OnBrushWhileWanted,
    OnBrushCompleteWhileWanted,

    OnDay,
    OnDayWhileWanted,
    OnNight,
    OnNightWhileWanted,
}
