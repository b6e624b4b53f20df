using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens a place for a film. To who owns the whole game nothing is closed.</summary>
public sealed class GateOffer : VideoOffer
{
    [Required] public TouchItem unlockUiItem = null!;
    [Required] public SceneObject enableStateUnlockButton = null!;
    [Required] public SceneObject disableStateUnlockButton = null!;

    protected override Choice Video => field ??= new(Object, unlockUiItem, new(unlockUiItem, enableStateUnlockButton, disableStateUnlockButton));
}
