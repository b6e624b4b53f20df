/*
 * Counts steps towards a permanent unlock. Fill shows the model, divides the bar into
 * AmountToUnlock steps and opens the video offer. When that is taken, TakeStep raises the count in
 * the entry's record, so progress carries over to the next time the dialog opens. Below the
 * required amount the entry is lent and the dialog finishes; once the amount is reached, the entry
 * is unlocked and announced.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Unlocks an entry after several videos. Each of them also lends it until the game is closed.</summary>
public sealed class VideoUnlockDialog : OfferDialog
{
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Sprite rarityIcon = null!;
    [Required] public ProgressBar progressBar = null!;

    /// <summary>The left end of the bar. The steps are placed relative to it.</summary>
    [Required] public SceneObject progressBarPoint = null!;

    /// <summary>The mark between two steps.</summary>
    [Required] public SceneObject progressBarStepPrefab = null!;
    public float progressBarWidth = 600;
    [Required] public Text progressCountText = null!;
    [Required] public Text progressDescriptionText = null!;
    [Required] public VideoOffer offer = null!;
    public ParticleEffect? unlockEffect;
    public Sound? unlockShotSound;

    private readonly List<SceneObject> stepMarks = [];

    protected override void OnObjectAwake()
    {
        WhileEnabled(offer.Taken, TakeStep);
        WhileListening(GameEvent.UpdateIap, CloseIfUnlocked);
    }

    protected override void Fill(CatalogueTarget target)
    {
        displayPoint.Show(target.Template);
        rarityIcon.picture = displayPoint.RarityIcon;
        ShowSteps(target.Entry!.AmountToUnlock);
        ShowProgress(target);
        offer.Open(GameConfig.VideoUnlock.TimeKey, GameConfig.VideoUnlock.VideoUnlockCooldown, GameConfig.VideoUnlock.FreeUnlockCooldown);
    }

    protected override void ResetContent()
    {
        base.ResetContent();
        displayPoint.Clear();
        rarityIcon.picture = null;
        progressBar.Value = 0;
        progressCountText.text = "";
        progressDescriptionText.text = "";
        offer.Withdraw();
    }

    /// <summary>Closes the dialog if a purchase has just unlocked the entry.</summary>
    private void CloseIfUnlocked()
    {
        // TakeStep empties Offered, so this can't cut short the celebration of a step just taken.
        if (Offered?.UnlockRecord is { IsUnlocked: true })
        {
            Hide(playAnimate: false);
        }
    }

    private void TakeStep(bool isVideo)
    {
        var target = Take();
        var record = target.UnlockRecord!;
        record.TemporaryUnlockCount++;
        // With an amount of 3, the counts 1 and 2 lend the entry and 3 unlocks it.
        bool isUnlocked = record.TemporaryUnlockCount >= target.Entry!.AmountToUnlock;
        if (isUnlocked)
        {
            Unlock(target);
        }
        else
        {
            record.IsTemporaryUnlocked = true;
            // Keeps the new count; the other branch needs no call of its own, since Unlock already
            // asks for a save.
            GameData.SaveSoon();
        }
        Statistics.Count(
            "VideoUnlock_Unlock",
            ("Type", target.Kind), ("Name", target.Name), ("Times", record.TemporaryUnlockCount), ("Method", isVideo ? "VideoUnlock" : "FreeUnlock"));
        ShowProgress(target);
        PlayEffect(unlockEffect, loop: false);
        PlayShotSound(unlockShotSound);
        displayPoint.Model?.TriggerAnimate();
        FinishLater(isUnlocked ? () => Announce(target) : Finish);
    }

    private void ShowSteps(int steps)
    {
        // Marks are kept and reused for later entries, so only missing ones are copied. Three
        // steps need two marks, as the ends of the bar have none.
        while (stepMarks.Count < steps - 1)
        {
            stepMarks.Add(Stage.CopyInto(progressBarStepPrefab, progressBarPoint, default));
        }
        for (int i = 0; i < stepMarks.Count; i++)
        {
            stepMarks[i].SetActive(i < steps - 1);
            // With 3 steps on a width of 600, the marks stand at 200 and 400. A third mark left
            // from a longer bar would land at 600, but is switched off above.
            stepMarks[i].LocalPosition = new((i + 1) * progressBarWidth / steps, 0, 0);
        }
    }

    private void ShowProgress(CatalogueTarget target)
    {
        int count = target.UnlockRecord!.TemporaryUnlockCount;
        int steps = target.Entry!.AmountToUnlock;
        // Without the cast, integer division would keep the bar at 0 until the last step; 1 of 3
        // has to give about 0.33.
        progressBar.Value = (float)count / steps;
        progressCountText.text = string.Create(CultureInfo.InvariantCulture, $"{count} / {steps}");
        progressDescriptionText.text = string.Create(CultureInfo.InvariantCulture, $"Collect <#FF0064>{steps - count}</color> more to unlock for good.");
    }
}
