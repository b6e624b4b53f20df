using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens a closed part of a room for a film. The zone that asked for it hears whether it may open.</summary>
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
