using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A gift that was found in the palace. Its content is drawn at random, and belongs to the player from the start, as the game may be closed
/// before it is taken.
/// </summary>
public sealed class SurpriseRewardDialog : UiDialog
{
    [Required] public TouchItem giftUiItem = null!;
    [Required] public SceneObject giftObject = null!;

    /// <summary>Shown once the gift is open.</summary>
    [Required] public SceneObject rewardObject = null!;
    [Required] public Sprite rewardImage = null!;
    [Required] public Text rewardText = null!;
    [Required] public RewardOffer offer = null!;
    public ParticleEffect? surpriseEffect;
    public Sound? surpriseShotSound;
    public ParticleEffect? rewardedEffect;
    public Sound? rewardedShotSound;

    private RewardConfig? reward;

    private StateButton Gift => field ??= new(giftUiItem, giftObject, complete: rewardObject);

    /// <summary>Prepares a closed gift. The caller then shows the dialog.</summary>
    public void InitSurpriseReward()
    {
        ResetContent();
        var surprise = GameConfig.SurpriseReward;
        reward = surprise.Rewards.ElementAtOrDefault(Stage.Random.PickIndex(surprise.Chances));
        if (reward is not null)
        {
            GameData.Player.AddMoney(reward.CurrencyType, reward.Value);
        }
        Gift.State = ButtonState.Enable;
    }

    protected override void OnObjectAwake()
    {
        WhileEnabled(giftUiItem.Clicked, Unwrap);
        WhileEnabled(offer.Taken, Claim);
    }

    protected override void ResetContent()
    {
        if (reward is not null)
        {
            GameManager.TriggerEvent(GameEvent.UpdateMoney); // no money flies to the counter if the area closes before the gift is taken
        }
        reward = null;
        Gift.State = ButtonState.Hidden;
        rewardImage.picture = null;
        rewardText.text = "You receive ??? ??? !!";
        offer.Withdraw();
    }

    private void Unwrap()
    {
        PlayEffect(surpriseEffect, loop: false);
        PlayShotSound(surpriseShotSound);
        if (reward is null)
        {
            InitSurpriseReward(); // there are more chances than rewards: draws again for the next tap
            return;
        }
        Gift.State = ButtonState.Complete;
        rewardImage.picture = reward.Image.Picture;
        ShowAmount(reward.Value);
        var surprise = GameConfig.SurpriseReward;
        offer.Open(reward, surprise.TimeKey, surprise.VideoBonusCooldown, surprise.FreeBonusCooldown);
    }

    private void ShowAmount(int value)
    {
        string currency = reward!.CurrencyType.ToString().ToLowerInvariant() + (value == 1 ? "" : "s");
        rewardText.text = string.Create(CultureInfo.InvariantCulture, $"You receive <#0064FF>{value} {currency}</color> !!");
    }

    private void Claim(int value, string method)
    {
        ShowAmount(value);
        GameData.Player.AddMoney(reward!.CurrencyType, value - reward.Value); // a video doubles it
        GameManager.GetPlayScreen()?.MoneyPanelOf(reward.CurrencyType)?.MagnetizeMoney(value, rewardImage.Position);
        Statistics.Count("SurpriseReward_Claim", ("Name", reward.Name), ("Currency", reward.CurrencyType), ("Value", value), ("Method", method));
        PlayEffect(rewardedEffect, loop: false);
        PlayShotSound(rewardedShotSound);
        FinishLater();
    }
}
