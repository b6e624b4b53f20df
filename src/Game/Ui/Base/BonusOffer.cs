/*
 * Gathers the scene parts of two bonus buttons, one for a video and one for free, into a Choice
 * each for the base class, and has no offer logic of its own.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives money, or more of it.</summary>
public sealed class BonusOffer : VideoOffer
{
    [Required] public SceneObject videoBonusObject = null!;
    [Required] public TouchItem videoBonusUiItem = null!;
    [Required] public SceneObject enableStateVideoBonusButton = null!;
    [Required] public SceneObject disableStateVideoBonusButton = null!;
    [Required] public SceneObject cooldownStateVideoBonusButton = null!;
    [Required] public SceneObject completeStateVideoBonusButton = null!;
    [Required] public Text videoBonusCooldownText = null!;
    [Required] public SceneObject freeBonusObject = null!;
    [Required] public TouchItem freeBonusUiItem = null!;
    [Required] public SceneObject enableStateFreeBonusButton = null!;
    [Required] public SceneObject cooldownStateFreeBonusButton = null!;
    [Required] public SceneObject completeStateFreeBonusButton = null!;
    [Required] public Text freeBonusCooldownText = null!;

    /// <summary>
    /// Built on first read, as the fields are still null during construction, then kept, because
    /// StateButton remembers its State.
    /// </summary>
    protected override Choice Video => field ??= new(
        videoBonusObject,
        videoBonusUiItem,
        new(videoBonusUiItem, enableStateVideoBonusButton, disableStateVideoBonusButton, cooldownStateVideoBonusButton, completeStateVideoBonusButton),
        videoBonusCooldownText);

    /// <summary>
    /// There is no look for Disable, so the later arguments are named; in that state StateButton
    /// disables the item and shows no look.
    /// </summary>
    protected override Choice Free => field ??= new(
        freeBonusObject,
        freeBonusUiItem,
        new(freeBonusUiItem, enableStateFreeBonusButton, cooldown: cooldownStateFreeBonusButton, complete: completeStateFreeBonusButton),
        freeBonusCooldownText);
}
