namespace Marigold.Game;

/// <summary>The plus beside the player's money: there is more for a film.</summary>
public sealed class VideoRewardDialogButton : UiButton
{
    public VideoRewardType videoReward;
    public bool playAnimate;

    protected override void OnButtonClick()
    {
        if (GameManager.GetPlayScreen() is { UiMode: UiMode.Menu, videoRewardDialog: { IsForced: false } dialog, IsOffering: false })
        {
            dialog.InitVideoReward(videoReward);
            dialog.Show(playAnimate);
        }
    }
}
