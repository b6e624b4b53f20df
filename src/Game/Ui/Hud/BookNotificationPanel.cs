using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The mark on the book's button: there is something new in it.</summary>
public sealed class BookNotificationPanel : UiObject
{
    [Required] public SceneObject notificationIcon = null!;

    protected override void OnObjectAwake() => WhileListening(GameEvent.UpdateBookNotification, RefreshNotification);

    protected override void OnObjectEnable() => RefreshNotification();

    private void RefreshNotification() =>
        notificationIcon.SetActive(GameManager.GetPopup(PopupType.Book) is not null && BookPopup.HasNotification);
}
