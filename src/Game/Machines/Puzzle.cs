namespace Marigold.Game;

/// <summary>Base of puzzles. If content names an event, the first solution is reported to the statistics.</summary>
public abstract class Puzzle : FixedObject
{
    public string? analyticsEventName;

    private bool isReported;

    protected void CountSolution()
    {
        if (analyticsEventName is not null && !isReported && GetAreaParent() is { } area)
        {
            isReported = true;
            Statistics.Count("World_SolvePuzzles", ("Area", area.AreaId), ("Name", analyticsEventName), ("Type", GetType().Name));
        }
    }
}
