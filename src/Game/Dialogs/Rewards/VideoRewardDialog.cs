using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives stars, hearts or diamonds for a video.</summary>
public sealed class VideoRewardDialog : UiDialog
{
    [Required] public Sprite videoRewardImage = null!;
    [Required] public Sprite currencyIcon = null!;
    [Required] public Text currencyText = null!;
    [Required] public Text rewardText = null!;
    [Required] public VideoOffer offer = null!;
    public ParticleEffect? rewardedEffect;
    public Sound? rewardedShotSound;

    private VideoRewardType reward;

    public void InitVideoReward(VideoRewardType type)
    {
        reward = type;
        var given = GameConfig.VideoReward.Rewards[(int)type];
        videoRewardImage.picture = given.Image.Picture;
        currencyIcon.picture = GameConfig.Currency.Icons[(int)given.CurrencyType].Picture;
        currencyText.text = given.CurrencyType.ToString();
        rewardText.text = "+" + given.Value.ToString(CultureInfo.InvariantCulture);
        offer.Open(given.TimeKey, given.VideoRewardCooldown, given.FreeRewardCooldown);
    }

    protected override void OnObjectAwake() => WhileEnabled(offer.Taken, Claim);

    protected override void ResetContent()
    {
        videoRewardImage.picture = null;
        currencyIcon.picture = null;
        currencyText.text = "?????";
        rewardText.text = "+???";
        offer.Withdraw();
    }

    private void Claim(bool isVideo)
    {
        var given = GameConfig.VideoReward.Rewards[(int)reward];
        MoneyPanel.GiveMoney(given.CurrencyType, given.Value, currencyIcon.Position);
        Statistics.Count(
            "VideoReward_Claim",
            ("Name", reward), ("Currency", given.CurrencyType), ("Value", given.Value), ("Method", isVideo ? "VideoBonus" : "FreeBonus"));
        PlayEffect(rewardedEffect, loop: false);
        PlayShotSound(rewardedShotSound);
        FinishLater();
    }
}
