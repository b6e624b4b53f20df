using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What a door, a curtain or a lock covers. Covered, all its spots are out of reach, and what can be shut in there is shut. A spot lies
/// behind one such thing only.
/// </summary>
public sealed class Behind
{
    [Main] public List<ControlSpot?> spots = [];

    /// <summary>Doors and drawers behind a door. They stay shut when it opens.</summary>
    public List<Opening?> openings = [];

    public void Uncover() => spots.ForEach(spot => spot?.SwitchControlSpotMode(ControlSpotMode.Normal));

    /// <param name="isStillOpen">Another leaf is open: only what can be shut is shut.</param>
    public void Cover(bool isStillOpen = false)
    {
        openings.ForEach(opening => opening?.Shut());
        var mode = isStillOpen ? ControlSpotMode.Normal : ControlSpotMode.Lock;
        spots.ForEach(spot => spot?.SwitchControlSpotMode(mode));
    }
}
