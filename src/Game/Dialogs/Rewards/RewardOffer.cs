using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Offers money: a normal amount, or twice as much for a video.</summary>
public sealed class RewardOffer : Component
{
    /// <summary>Parent of the button for the normal amount.</summary>
    [Required] public SceneObject claimObject = null!;
    [Required] public TouchItem claimUiItem = null!;
    [Required] public SceneObject enableStateClaimButton = null!;
    [Required] public SceneObject completeStateClaimButton = null!;
    [Required] public Sprite normalRewardCurrencyIcon = null!;
    [Required] public Text normalRewardText = null!;
    [Required] public Sprite bonusRewardCurrencyIcon = null!;
    [Required] public Text bonusRewardText = null!;
    [Required] public VideoOffer bonusOffer = null!;

    /// <summary>Whether owners of the full game are only offered the double amount.</summary>
    public bool isDoubledForOwner;

    private RewardConfig? reward;

    /// <summary>Raised when the reward was taken, with the amount and the method.</summary>
    public Event<int, string> Taken { get; } = new();

    private StateButton ClaimButton => field ??= new(claimUiItem, enableStateClaimButton, complete: completeStateClaimButton);

    private UiDialog? Dialog => field ??= Object.GetInParents<UiDialog>();

    /// <summary>Shows the offer. The time key and the cooldowns in seconds apply to the double amount.</summary>
    public void Open(RewardConfig offered, TimeKey? timeKey = null, float videoCooldown = 0, float freeCooldown = 0)
    {
        reward = offered;
        ShowAmounts(offered.Value, offered.Value * 2);
        claimObject.SetActive(!isDoubledForOwner || !GameData.Player.UnlockGame);
        ClaimButton.State = ButtonState.Enable;
        bonusOffer.Open(timeKey, videoCooldown, freeCooldown);
    }

    /// <summary>Shows that the reward was already taken.</summary>
    public void Complete()
    {
        reward = null;
        ClaimButton.State = ButtonState.Complete;
        bonusOffer.Complete();
    }

    public void Withdraw()
    {
        reward = null;
        ShowAmounts(null, null);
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
        // While a video plays for the double amount, another finger may still press the normal button.
        if (reward is not { } taken || Dialog is { IsForced: true })
        {
            return;
        }
        Complete();
        Taken.Raise(taken.Value * times, method);
    }

    private void ShowAmounts(int? normal, int? bonus)
    {
        Show(normalRewardCurrencyIcon, normalRewardText, normal);
        Show(bonusRewardCurrencyIcon, bonusRewardText, bonus);
    }

    private void Show(Sprite icon, Text text, int? amount)
    {
        icon.picture = amount is null ? null : GameConfig.Currency.Icons[(int)reward!.CurrencyType].Picture;
        text.text = amount is null ? "" : string.Create(CultureInfo.InvariantCulture, $"+{amount}");
    }
}
