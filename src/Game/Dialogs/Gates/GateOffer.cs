using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens a place for a film. It never rests.</summary>
public sealed class GateOffer : VideoOffer
{
    [Required] public TouchItem unlockUiItem = null!;
    [Required] public SceneObject enableStateUnlockButton = null!;
    [Required] public SceneObject disableStateUnlockButton = null!;

    protected override Choice Video => field ??= new(Object, unlockUiItem, new(unlockUiItem, enableStateUnlockButton, disableStateUnlockButton));

    /// <summary>To who owns the whole game nothing is closed.</summary>
    protected override Choice Free => Video;
}
