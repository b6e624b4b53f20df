/*
 * The icon is refreshed on enabling and on each UpdateBookNotification event, and shows only if
 * there is a book popup and BookPopup has a notification.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The icon on the book's button that marks new entries.</summary>
public sealed class BookNotificationPanel : UiObject
{
    [Required] public SceneObject notificationIcon = null!;

    protected override void OnObjectAwake() => WhileListening(GameEvent.UpdateBookNotification, RefreshNotification);

    protected override void OnObjectEnable() => RefreshNotification();

    private void RefreshNotification() =>
        notificationIcon.SetActive(GameManager.GetPopup(PopupType.Book) is not null && BookPopup.HasNotification);
}
