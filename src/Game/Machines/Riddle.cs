namespace Marigold.Game;

/// <summary>What can be solved. That it was is counted once, if content gives it a name.</summary>
public abstract class Riddle : FixedObject
{
    public string? analyticsEventName;

    private bool isCounted;

    protected void CountSolution()
    {
        if (analyticsEventName is not null && !isCounted && GetAreaParent() is { } area)
        {
            isCounted = true;
            Statistics.Count("World_SolvePuzzles", ("Area", area.AreaId), ("Name", analyticsEventName), ("Type", GetType().Name));
        }
    }
}
