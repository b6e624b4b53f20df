namespace Marigold.Game;

/// <summary>What the whole game can hear of.</summary>
public enum GameEvent
{
    SwitchUiMode,
    SwitchTimeCycle,
    SwitchArea,
    SwitchScreen,
    UpdateScreenPosition,
    UpdateAudioVolume,
    UpdateMoney,
    UpdateBookNotification,
    UpdateQuest,
    UpdateIap,
    IapInitStoreSuccess,
    IapInitStoreFail,
    IapPurchaseProductComplate,
    IapRestorePurchasesComplate,
    UnlockArea,
    LockArea,
}
