/*
 * Sells the offered entry behind a silhouette that gives away just its kind. Fill adds the
 * silhouette to the price shown by the base class. After the purchase, OnBought plays an effect,
 * waits 2.5 seconds and replaces the silhouette with the announcement.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Sells an entry of the dock without revealing what it is.</summary>
public sealed class SecretShopDialog : PriceDialog
{
    private const float SurpriseTime = 2.5f;

    [Required] public TouchItem infoUiItem = null!;

    /// <summary>Explains what a surprise is.</summary>
    [Required] public MessageDialog infoDialog = null!;
    [Required] public SceneObject secretHumanObject = null!;
    [Required] public SceneObject secretAnimalObject = null!;
    [Required] public SceneObject secretSpiritObject = null!;
    [Required] public SceneObject secretItemObject = null!;
    public ParticleEffect? surpriseEffect;
    public Sound? surpriseShotSound;

    /// <summary>The silhouettes, in the order of the catalogues.</summary>
    private List<SceneObject?> Secrets => field ??= [secretHumanObject, secretAnimalObject, secretSpiritObject, secretItemObject];

    protected override string StatisticsName => "SecretShop_Buy";

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(infoUiItem.Clicked, ShowInfo);
    }

    protected override void Fill(CatalogueTarget target)
    {
        base.Fill(target);
        Choice.ShowOnly(Secrets, (int)target.Kind);
    }

    protected override void ResetContent()
    {
        base.ResetContent();
        // The explanation is a dialog of its own and has to be closed along with this one.
        infoDialog.Hide(playAnimate: false);
        HideSecret();
    }

    /// <summary>Builds up suspense before the bought entry is revealed.</summary>
    protected override void OnBought(CatalogueTarget target)
    {
        PlayEffect(surpriseEffect, loop: false);
        PlayShotSound(surpriseShotSound);
        // The silhouette stays visible during the wait. The lambda keeps the target, because
        // Offered is already null after the purchase.
        FinishLater(
            () =>
            {
                HideSecret();
                Announce(target);
            },
            after: SurpriseTime);
    }

    private void ShowInfo()
    {
        // Once the entry is bought, Offered is null, so the explanation can't open in the middle
        // of the surprise.
        if (Offered is not null && !infoDialog.IsDisplaying)
        {
            buyUiItem.Release(); // another finger may be pressing it
            infoDialog.Show(playAnimate: true);
        }
    }

    private void HideSecret() => Secrets.ForEach(secret => secret!.SetActive(false));
}
