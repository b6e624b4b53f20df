using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is behind a door, curtain or lock. While covered, spots are locked and doors closed. No spot may have two covers.</summary>
public sealed class CoveredParts
{
    [Main] public List<ControlSpot?> spots = [];

    /// <summary>Doors and drawers behind a door. They stay closed when it opens.</summary>
    public List<Opening?> openings = [];

    public void Uncover() => spots.ForEach(spot => spot?.SwitchControlSpotMode(ControlSpotMode.Normal));

    /// <param name="isStillOpen">Whether another leaf is open, so that the spots stay in reach.</param>
    public void Cover(bool isStillOpen = false)
    {
        openings.ForEach(opening => opening?.Shut());
        var mode = isStillOpen ? ControlSpotMode.Normal : ControlSpotMode.Lock;
        spots.ForEach(spot => spot?.SwitchControlSpotMode(mode));
    }
}
