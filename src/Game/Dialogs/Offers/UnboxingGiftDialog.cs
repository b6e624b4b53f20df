/*
 * Gives the offered entry away for a tap: Fill shows the closed box, and Unbox takes the entry,
 * unlocks it and swaps in the open box before the announcement.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A gift from the dock. The player taps it to get what is inside.</summary>
public sealed class UnboxingGiftDialog : OfferDialog
{
    [Required] public SceneObject giftObject = null!;
    [Required] public TouchItem giftUiItem = null!;

    /// <summary>The open box.</summary>
    [Required] public SceneObject unboxingObject = null!;
    public ParticleEffect? unboxingEffect;
    public Sound? unboxingShotSound;

    private StateButton Gift => field ??= new(giftUiItem, giftObject, complete: unboxingObject);

    protected override void OnObjectAwake() => WhileEnabled(giftUiItem.Clicked, Unbox);

    protected override void Fill(CatalogueTarget target) => Gift.State = ButtonState.Enable;

    protected override void ResetContent()
    {
        base.ResetContent();
        Gift.State = ButtonState.Hidden;
    }

    private void Unbox()
    {
        // The first tap empties Offered, so another tap during the effects ends here.
        if (Offered is null)
        {
            return;
        }
        var unlocked = Take();
        // Comes before the effects, so the unlock doesn't depend on the announcement being
        // reached.
        Unlock(unlocked);
        Gift.State = ButtonState.Complete;
        PlayEffect(unboxingEffect, loop: false);
        PlayShotSound(unboxingShotSound);
        FinishLater(() => Announce(unlocked));
    }
}
