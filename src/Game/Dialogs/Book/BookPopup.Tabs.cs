/*
 * Gathers the parts of each tab of the book into one table, so that the rest of the class can loop
 * over the tabs instead of naming each one. SwitchTab uses the rows to show one page and hide the
 * others, OnObjectAwake connects each touch area to SwitchTab, and RefreshNotifications sets the
 * icons. A new tab needs its fields, a row in the table, a member of BookTab and a case in
 * HasNewEntries.
 */
using Marigold.Engine;

namespace Marigold.Game;

// The parts of the seven tabs: the touch area, the button's look while the tab is open, the page, and the icon for new entries.
public sealed partial class BookPopup
{
    [Required] public TouchItem humanInfoUiItem = null!;
    [Required] public SceneObject humanInfoButton = null!;
    [Required] public BookPopup_InfoTab humanInfoTab = null!;
    [Required] public SceneObject humanInfoNotificationIcon = null!;

    [Required] public TouchItem animalInfoUiItem = null!;
    [Required] public SceneObject animalInfoButton = null!;
    [Required] public BookPopup_InfoTab animalInfoTab = null!;
    [Required] public SceneObject animalInfoNotificationIcon = null!;

    [Required] public TouchItem spiritInfoUiItem = null!;
    [Required] public SceneObject spiritInfoButton = null!;
    [Required] public BookPopup_InfoTab spiritInfoTab = null!;
    [Required] public SceneObject spiritInfoNotificationIcon = null!;

    [Required] public TouchItem itemInfoUiItem = null!;
    [Required] public SceneObject itemInfoButton = null!;
    [Required] public BookPopup_InfoTab itemInfoTab = null!;
    [Required] public SceneObject itemInfoNotificationIcon = null!;

    [Required] public TouchItem foodInfoUiItem = null!;
    [Required] public SceneObject foodInfoButton = null!;
    [Required] public BookPopup_InfoTab foodInfoTab = null!;
    [Required] public SceneObject foodInfoNotificationIcon = null!;

    [Required] public TouchItem stickerCollectionUiItem = null!;
    [Required] public SceneObject stickerCollectionButton = null!;
    [Required] public BookPopup_StickerCollectionTab stickerCollectionTab = null!;
    [Required] public SceneObject stickerCollectionNotificationIcon = null!;

    /// <summary>The guide has no icon for new entries, as its content never changes.</summary>
    [Required] public TouchItem gameGuideUiItem = null!;
    [Required] public SceneObject gameGuideButton = null!;
    /// <summary>
    /// A plain scene object, as the class only switches it on and off and never turns its pages.
    /// </summary>
    [Required] public SceneObject gameGuideTab = null!;

    /// <summary>
    /// Built on first use and then kept, so the fields must be assigned by then, and a part
    /// replaced later goes unnoticed. The first use can come from SwitchTab before OnObjectAwake
    /// has run, when the book is opened at an entry.
    /// </summary>
    private Tab[] Tabs => field ??=
    [
        new(BookTab.HumanInfo, humanInfoUiItem, humanInfoButton, humanInfoTab.Object, humanInfoNotificationIcon),
        new(BookTab.AnimalInfo, animalInfoUiItem, animalInfoButton, animalInfoTab.Object, animalInfoNotificationIcon),
        new(BookTab.SpiritInfo, spiritInfoUiItem, spiritInfoButton, spiritInfoTab.Object, spiritInfoNotificationIcon),
        new(BookTab.ItemInfo, itemInfoUiItem, itemInfoButton, itemInfoTab.Object, itemInfoNotificationIcon),
        new(BookTab.FoodInfo, foodInfoUiItem, foodInfoButton, foodInfoTab.Object, foodInfoNotificationIcon),
        new(BookTab.StickerCollection, stickerCollectionUiItem, stickerCollectionButton, stickerCollectionTab.Object, stickerCollectionNotificationIcon),
        new(BookTab.GameGuide, gameGuideUiItem, gameGuideButton, gameGuideTab, null),
    ];

    /// <summary>
    /// SwitchTab takes a row apart by position, so a change to the order or number of the
    /// parameters must be repeated there.
    /// </summary>
    private sealed record Tab(BookTab Kind, TouchItem UiItem, SceneObject Button, SceneObject Page, SceneObject? NotificationIcon);
}
