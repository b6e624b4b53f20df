using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows the player's money of one currency. Earned money flies into it.</summary>
public sealed class MoneyPanel : UiObject
{
    private const float FlightTime = 1;
    private const float SettleTime = 1;
    private const float PunchTime = 0.25f;
    private const int PunchSwings = 2;

    [Required] public Sprite currencyIcon = null!;
    [Required] public Text moneyText = null!;
    [Required] public MoneyPanel_IconPopup iconPopupTemplate = null!;
    [Required] public MoneyPanel_TextPopup textPopupTemplate = null!;
    public ParticleEffect? collectShotEffect;
    public Sound? collectShotSound;
    public Currency currencyType;

    /// <summary>Width for the number. Longer numbers are scaled down.</summary>
    public float maxTextWidth = 94;

    /// <summary>The amount on display, without the money that is still flying.</summary>
    private int shownMoney;
    private int pendingCount;

    /// <summary>Whether the panel is hidden because the menu is closed. It then only appears for flying money.</summary>
    private static bool IsParked => GameManager.GetPlayScreen()?.UiMode == UiMode.Normal;

    private int SavedMoney => GameData.Player.Money[(int)currencyType];

    private Tag Punch => TagOf("_animate-money");

    /// <summary>Gives the player money, and shows it flying to the panel. Use this for all money that is earned in the palace.</summary>
    public static void GiveMoney(Currency currency, int value, Vector3 from)
    {
        GameData.Player.AddMoney(currency, value);
        GameManager.GetPlayScreen()?.MoneyPanelOf(currency)?.MagnetizeMoney(value, from);
    }

    /// <summary>Animates earned money. The player must already have it.</summary>
    public void MagnetizeMoney(int value, Vector3 position)
    {
        pendingCount++;
        if (IsParked)
        {
            Show(playAnimate: true);
        }
        var start = position - Vector3.UnitZ;
        Stage.SpawnFromPool(iconPopupTemplate, EffectParent, start, 0).InitIconPopup(currencyType, currencyIcon.Object);
        Stage.SpawnFromPool(textPopupTemplate, EffectParent, start, 0).InitTextPopup(currencyType, value);
        Stage.Tweens.Delay(FlightTime, DelayedCall, () => Arrive(value));
    }

    protected override void OnObjectAwake() => WhileListening(GameEvent.UpdateMoney, () => RefreshMoney(playAnimate: true));

    protected override void OnObjectEnable()
    {
        pendingCount = 0;
        RefreshMoney(playAnimate: false);
    }

    private void Arrive(int value)
    {
        ShowMoney(Math.Min(shownMoney + value, SavedMoney)); // a refresh may have counted it already
        PunchMoney();
        PlayShotEffect(collectShotEffect, currencyIcon.Object, currencyIcon.Position - Vector3.UnitZ);
        PlayShotSound(collectShotSound);
        Stage.Tweens.Delay(SettleTime, DelayedCall, Settle);
    }

    private void Settle()
    {
        pendingCount = Math.Max(pendingCount - 1, 0);
        if (pendingCount > 0)
        {
            return;
        }
        RefreshMoney(playAnimate: true);
        if (IsParked)
        {
            Hide(playAnimate: true);
        }
    }

    private void RefreshMoney(bool playAnimate)
    {
        bool hasChanged = shownMoney != SavedMoney;
        ShowMoney(SavedMoney);
        if (playAnimate && hasChanged)
        {
            PunchMoney();
        }
    }

    private void ShowMoney(int money)
    {
        shownMoney = money;
        Stage.Tweens.Kill(Punch, complete: true);
        moneyText.Write(money.ToString(CultureInfo.InvariantCulture), maxTextWidth);
    }

    private void PunchMoney()
    {
        Stage.Tweens.PunchScale(currencyIcon.Object, new(0.5f), PunchTime, Punch, PunchSwings);
        Stage.Tweens.PunchScale(moneyText.Object, new(0.25f), PunchTime, Punch, PunchSwings);
    }
}
