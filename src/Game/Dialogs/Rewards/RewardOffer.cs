using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Offers money: it can be taken as it is, or twice as much of it for a film.</summary>
public sealed class RewardOffer : Component
{
    /// <summary>Holds the plain way.</summary>
    [Required] public SceneObject claimObject = null!;
    [Required] public TouchItem claimUiItem = null!;
    [Required] public SceneObject enableStateClaimButton = null!;
    [Required] public SceneObject completeStateClaimButton = null!;
    [Required] public Sprite normalRewardCurrencyIcon = null!;
    [Required] public Text normalRewardText = null!;
    [Required] public Sprite bonusRewardCurrencyIcon = null!;
    [Required] public Text bonusRewardText = null!;
    [Required] public BonusOffer bonusOffer = null!;

    /// <summary>Who owns the whole game can always take twice as much, so that she isn't asked.</summary>
    public bool isDoubledForOwner;

    private RewardConfig? reward;

    /// <summary>It was taken: so much of it, and in this way.</summary>
    public Event<int, string> Taken { get; } = new();

    private StateButton ClaimButton => field ??= new(claimUiItem, enableStateClaimButton, complete: completeStateClaimButton);

    private UiDialog? Dialog => field ??= Object.GetInParents<UiDialog>();

    /// <summary>Makes the offer. The times are those from which on, and after which, it can be doubled.</summary>
    public void Open(RewardConfig offered, TimeKey timeKey = TimeKey.Default, float videoCooldown = 0, float freeCooldown = 0)
    {
        reward = offered;
        var icon = GameConfig.Currency.Icons[(int)reward.CurrencyType].Picture;
        normalRewardCurrencyIcon.picture = icon;
        bonusRewardCurrencyIcon.picture = icon;
        normalRewardText.text = string.Create(CultureInfo.InvariantCulture, $"+{reward.Value}");
        bonusRewardText.text = string.Create(CultureInfo.InvariantCulture, $"+{reward.Value * 2}");
        claimObject.SetActive(!isDoubledForOwner || !GameData.Player.UnlockGame);
        ClaimButton.State = ButtonState.Enable;
        bonusOffer.Open(timeKey, videoCooldown, freeCooldown);
    }

    /// <summary>Shows that it was taken.</summary>
    public void Complete()
    {
        reward = null;
        ClaimButton.State = ButtonState.Complete;
        bonusOffer.Complete();
    }

    /// <summary>Takes the offer back.</summary>
    public void Withdraw()
    {
        reward = null;
        normalRewardCurrencyIcon.picture = null;
        bonusRewardCurrencyIcon.picture = null;
        normalRewardText.text = "";
        bonusRewardText.text = "";
        ClaimButton.State = ButtonState.Hidden;
        bonusOffer.Withdraw();
    }

    protected override void OnAwake()
    {
        WhileEnabled(claimUiItem.Clicked, () => Take(1, "Normal"));
        WhileEnabled(bonusOffer.Taken, isVideo => Take(2, isVideo ? "VideoBonus" : "FreeBonus"));
    }

    private void Take(int times, string method)
    {
        // While a film plays for twice as much, another finger may still be on the plain button.
        if (reward is { } taken && Dialog is not { IsForced: true })
        {
            Complete();
            Taken.Raise(taken.Value * times, method);
        }
    }
}
