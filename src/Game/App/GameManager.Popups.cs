using Marigold.Engine;

namespace Marigold.Game;

public enum PopupType
{
    /// <summary>Covers everything while a film plays.</summary>
    Black,
    Offline,
    Load,
    RateUs,
    IapShop,
    Info,
    Setting,
    Book,
}

/// <summary>Popups that answer yes or no.</summary>
public enum ResultPopupType
{
    ParentalGate,
}

// The popups, one of each kind. All are closed when the game begins.
public sealed partial class GameManager
{
    [KeyedBy(typeof(PopupType))] public List<Popup?> popups = [];
    [KeyedBy(typeof(ResultPopupType))] public List<ResultPopup?> resultPopups = [];

    public static Popup? GetPopup(PopupType type) => Live?.popups.ElementAtOrDefault((int)type);

    public static ResultPopup? GetResultPopup(ResultPopupType type) => Live?.resultPopups.ElementAtOrDefault((int)type);

    /// <summary>Does something that only grown-ups may do, once one has passed the gate.</summary>
    /// <param name="isNeeded">Otherwise everybody may do it, and at once.</param>
    /// <param name="warning">What she should know before.</param>
    public static void AskGrownUp(Action action, bool isNeeded = true, string warning = "")
    {
        if (!isNeeded)
        {
            action();
            return;
        }
        if (GetResultPopup(ResultPopupType.ParentalGate) is not { IsActivate: false } gate)
        {
            return; // who passes it for one thing doesn't pass it for what another finger has tapped as well
        }
        (gate as ParentalGatePopup)?.Warn(warning);
        gate.OnComplete.Add(Answer);
        gate.SetActivate(true);

        void Answer(bool passed)
        {
            gate.OnComplete.Remove(Answer);
            if (passed)
            {
                action();
            }
        }
    }

    /// <summary>Another finger may have opened one while the curtain fell.</summary>
    private void CloseWindows()
    {
        foreach (var popup in popups.Concat(resultPopups))
        {
            if (popup is { IsActivate: true, CloseUiItem: not null })
            {
                popup.SetActivate(false);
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
