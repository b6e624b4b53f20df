/*
 * Supplies the base class with the parts of an unlock's two buttons, video and free, each bundled
 * into a Choice when first read and reused from then on.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Unlocks somebody or something.</summary>
public sealed class UnlockOffer : VideoOffer
{
    [Required] public SceneObject videoUnlockObject = null!;
    [Required] public TouchItem videoUnlockUiItem = null!;
    [Required] public SceneObject enableStateVideoUnlockButton = null!;
    [Required] public SceneObject disableStateVideoUnlockButton = null!;
    [Required] public SceneObject cooldownStateVideoUnlockButton = null!;
    [Required] public SceneObject completeStateVideoUnlockButton = null!;
    [Required] public Text videoUnlockCooldownText = null!;
    [Required] public SceneObject freeUnlockObject = null!;
    [Required] public TouchItem freeUnlockUiItem = null!;
    [Required] public SceneObject enableStateFreeUnlockButton = null!;
    [Required] public SceneObject cooldownStateFreeUnlockButton = null!;
    [Required] public SceneObject completeStateFreeUnlockButton = null!;
    [Required] public Text freeUnlockCooldownText = null!;

    /// <summary>
    /// The four looks are passed by position as enable, disable, cooldown, complete. They share one
    /// type, so a swapped pair would compile and show the wrong state.
    /// </summary>
    protected override Choice Video => field ??= new(
        videoUnlockObject,
        videoUnlockUiItem,
        new(videoUnlockUiItem, enableStateVideoUnlockButton, disableStateVideoUnlockButton, cooldownStateVideoUnlockButton, completeStateVideoUnlockButton),
        videoUnlockCooldownText);

    /// <summary>
    /// Naming cooldown and complete skips the optional disable look; passed by position, the
    /// cooldown look would appear for Disable instead.
    /// </summary>
    protected override Choice Free => field ??= new(
        freeUnlockObject,
        freeUnlockUiItem,
        new(freeUnlockUiItem, enableStateFreeUnlockButton, cooldown: cooldownStateFreeUnlockButton, complete: completeStateFreeUnlockButton),
        freeUnlockCooldownText);
}
