using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Unlocks a part of an area for a video. The zone that opened the dialog receives the result.</summary>
public sealed class UnlockZoneDialog : ResultDialog
{
    [Required] public VideoOffer offer = null!;

    public override void Show(bool playAnimate)
    {
        base.Show(playAnimate);
        offer.Open();
    }

    protected override void OnObjectAwake()
    {
        WhileEnabled(offer.Taken, _ => Finish());
        WhileListening(GameEvent.UpdateIap, OpenForOwner);
    }

    protected override void ResetContent() => offer.Withdraw();

    private void OpenForOwner()
    {
        if (IsDisplaying && GameData.Player.UnlockGame)
        {
            Finish();
        }
    }
}
