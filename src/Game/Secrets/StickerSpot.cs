/*
 * Shows a sticker and its touch area only while the sticker's record is undiscovered. The spot
 * keeps no flag of its own: enabling it and pressing it both read the record again, so a sticker
 * discovered elsewhere vanishes here at the next of these.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A sticker in an area. When it is touched, it moves into the book for good.</summary>
public sealed class StickerSpot : EnvironmentObject
{
    [Required] public TouchItem uiItem = null!;
    [Required] public Sprite stickerObject = null!;
    public ParticleEffect? collectEffect;
    public Sound? collectShotSound;
    public StickerData stickerData = new();

    protected override void OnObjectAwake()
    {
        stickerObject.picture = stickerData.Picture;
        WhileEnabled(uiItem.Pressed, Claim);
    }

    protected override void OnObjectEnable() => Refresh();

    private void Refresh()
    {
        bool isAvailable = !stickerData.Record.IsDiscovered;
        uiItem.Object.SetActive(isAvailable);
        stickerObject.Object.SetActive(isAvailable);
    }

    private void Claim()
    {
        // Without this check, a press on a sticker already discovered elsewhere would announce it
        // twice.
        if (!stickerData.Record.IsDiscovered)
        {
            PlayEffect(collectEffect, loop: false);
            PlayShotSound(collectShotSound);
            Discoveries.Announce(stickerData, this);
        }
        Refresh();
    }
}
