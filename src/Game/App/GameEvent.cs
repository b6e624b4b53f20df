namespace Marigold.Game;

/// <summary>Events that any object in the game can listen to.</summary>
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
