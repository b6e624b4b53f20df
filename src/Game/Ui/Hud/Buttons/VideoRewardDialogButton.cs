namespace Marigold.Game;

/// <summary>The plus next to the player's money, which offers more for a video.</summary>
public sealed class VideoRewardDialogButton : UiButton
{
    public VideoRewardType videoReward;
    public bool playAnimate;

    protected override void OnButtonClick()
    {
        if (GameManager.GetPlayScreen() is { videoRewardDialog: { IsForced: false } dialog, IsOffering: false })
        {
            dialog.InitVideoReward(videoReward);
            dialog.Show(playAnimate);
        }
    }
}
