using Marigold.Engine;

namespace Marigold.Game;

public enum PopupType
{
    /// <summary>Covers everything while a video ad plays.</summary>
    Black,
    Offline,
    Load,
    RateUs,
    IapShop,
    Info,
    Setting,
    Book,

    /// <summary>Tells parents that the game can't be rated on a computer.</summary>
    StorePage,
}

/// <summary>Popups that answer yes or no.</summary>
public enum ResultPopupType
{
    ParentalGate,
}

// The popups, one of each kind. All are closed when the game starts.
public sealed partial class GameManager
{
    [KeyedBy(typeof(PopupType))] public List<Popup?> popups = [];
    [KeyedBy(typeof(ResultPopupType))] public List<ResultPopup?> resultPopups = [];

    /// <summary>Whether a popup covers the screen until the player closes it.</summary>
    public static bool IsPopupOpen => Live?.popups.Exists(static popup => popup is { IsActivate: true, CloseUiItem: not null }) == true;

    public static Popup? GetPopup(PopupType type) => Live?.popups.ElementAtOrDefault((int)type);

    public static ResultPopup? GetResultPopup(ResultPopupType type) => Live?.resultPopups.ElementAtOrDefault((int)type);

    /// <summary>Runs an action that is reserved for parents, once they have passed the parental gate.</summary>
    /// <param name="isNeeded">Whether the gate is needed. If not, the action runs at once.</param>
    /// <param name="warning">A text to show in the gate.</param>
    public static void AskParent(Action action, bool isNeeded = true, string warning = "")
    {
        if (!isNeeded)
        {
            action();
            return;
        }
        if (GetResultPopup(ResultPopupType.ParentalGate) is not { IsActivate: false } gate)
        {
            return; // it is open for another action already, and passing it must not allow both
        }
        (gate as ParentalGatePopup)?.Warn(warning);
        gate.OnComplete.Add(OnComplete);
        gate.SetActivate(true);

        void OnComplete(bool passed)
        {
            gate.OnComplete.Remove(OnComplete);
            if (passed)
            {
                action();
            }
        }
    }

    private void InitPopups()
    {
        foreach (var popup in popups.Concat(resultPopups))
        {
            popup?.SetActivate(false);
        }
    }
}
