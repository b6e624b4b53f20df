using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An entry of the book: somebody or something alive, with what is known of it. Who isn't found yet is a riddle.</summary>
public sealed class BookPopup_InfoBox : Component
{
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Text nameText = null!;

    /// <summary>Longer names are written smaller.</summary>
    public Vector2 nameRoom = new(204, 44);

    [Required] public Text descriptionText = null!;

    /// <summary>It stands here for the first time.</summary>
    [Required] public SceneObject newIcon = null!;

    /// <summary>Shown as long as it isn't found.</summary>
    [Required] public SceneObject placeholderIcon = null!;
    [Required] public SceneObject starIcon1 = null!;
    [Required] public SceneObject starIcon2 = null!;
    [Required] public SceneObject starIcon3 = null!;
    [Required] public SceneObject starIcon4 = null!;
    [Required] public SceneObject starIcon5 = null!;

    // What only some kinds have.
    /// <summary>What somebody likes best to eat, or what a dish is made of.</summary>
    public List<DisplayPoint> favFoodPoints = [];
    public SceneObject? lockIcon;
    public SceneObject? unlockIcon;
    public Sprite? genderIcon;
    public Sprite? rarityLevelIcon;

    /// <summary>Lies below the name.</summary>
    public Frame? rarityLevelBadge;

    /// <summary>Leads to the guide, which shows how it is used.</summary>
    public TouchItem? tutorialUiItem;

    private SceneObject[] Stars => field ??= [starIcon1, starIcon2, starIcon3, starIcon4, starIcon5];

    /// <summary>The last page has fewer entries than boxes.</summary>
    internal void Display(CatalogueTarget entry)
    {
        Object.SetActive(entry.IsListed);
        var template = entry is { IsListed: true, Record.IsDiscovered: true } ? entry.Template : null;
        displayPoint.Show(template);
        placeholderIcon.SetActive(template is null);
        newIcon.SetActive(template is not null && !entry.Record.IsDisplayed);
        lockIcon?.SetActive(template is not null && entry.Unlock is { IsUnlocked: false });
        unlockIcon?.SetActive(template is not null && entry.Unlock is { IsUnlocked: true });
        tutorialUiItem?.Object.SetActive(template is not null && entry.Entry is ItemConfig.SpecialItemConfig { Tutorial: true });
        Tell(template is null ? BookTale.Riddle : BookTale.Of(entry, displayPoint));
        if (newIcon.IsActiveSelf)
        {
            entry.Record.IsDisplayed = true;
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    protected override void OnAwake()
    {
        if (tutorialUiItem is not null)
        {
            WhileEnabled(tutorialUiItem.Clicked, () => Object.GetInParents<BookPopup>()?.SwitchTab(BookPopup.BookTab.GameGuide));
        }
    }

    private void Tell(BookTale tale)
    {
        nameText.Write(tale.Name.ToUpperInvariant(), nameRoom);
        descriptionText.text = tale.Description;
        for (int i = 0; i < Stars.Length; i++)
        {
            Stars[i].SetActive(i < tale.Stars);
        }
        var signs = HumanConfig.Data; // all kinds have the same
        rarityLevelIcon?.picture = tale.Rarity is { } rarity ? signs.RarityLevel.Icons[(int)rarity].Picture : null;
        rarityLevelBadge?.picture = signs.RarityLevel.Labels[(int)(tale.Rarity ?? RarityLevel.Common)].Picture!;
        genderIcon?.picture = tale.Gender is { } gender ? signs.Gender.Icons[(int)gender].Picture : null;
        for (int i = 0; i < favFoodPoints.Count; i++)
        {
            favFoodPoints[i].Show(i < tale.Foods.Count ? ItemConfig.Prefab.GetPrefab(tale.Foods[i])?.Find() : null);
        }
    }
}
