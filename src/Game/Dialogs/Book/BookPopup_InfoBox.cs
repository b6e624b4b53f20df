using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows an entry of the book: a live copy of the character or item with its description, or a placeholder.</summary>
public sealed class BookPopup_InfoBox : Component
{
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Text nameText = null!;

    /// <summary>Space for the name. Longer names are scaled down.</summary>
    public Vector2 nameRoom = new(204, 44);

    [Required] public Text descriptionText = null!;

    /// <summary>Shown when the entry appears for the first time.</summary>
    [Required] public SceneObject newIcon = null!;

    /// <summary>Shown until the entry is discovered.</summary>
    [Required] public SceneObject placeholderIcon = null!;
    [Required] public SceneObject starIcon1 = null!;
    [Required] public SceneObject starIcon2 = null!;
    [Required] public SceneObject starIcon3 = null!;
    [Required] public SceneObject starIcon4 = null!;
    [Required] public SceneObject starIcon5 = null!;

    // Only some kinds of entries have the following parts.
    /// <summary>A character's favourite foods, or the ingredients of a dish.</summary>
    public List<DisplayPoint> favFoodPoints = [];
    public SceneObject? lockIcon;
    public SceneObject? unlockIcon;
    public Sprite? genderIcon;
    public Sprite? rarityLevelIcon;

    /// <summary>The background of the name, in the colour of the rarity. Hidden until the entry is discovered.</summary>
    public Frame? rarityLevelBadge;

    /// <summary>Opens the game guide.</summary>
    public TouchItem? tutorialUiItem;

    private SceneObject[] Stars => field ??= [starIcon1, starIcon2, starIcon3, starIcon4, starIcon5];

    /// <summary>Shows an entry, or hides the box if the catalogue has no such entry.</summary>
    internal void Display(CatalogueTarget entry)
    {
        Object.SetActive(entry.IsListed);
        var template = entry is { IsListed: true, Record.IsDiscovered: true } ? entry.Template : null;
        displayPoint.Show(template);
        placeholderIcon.SetActive(template is null);
        newIcon.SetActive(template is not null && !entry.Record.IsDisplayed);
        lockIcon?.SetActive(template is not null && entry.UnlockRecord is { IsUnlocked: false });
        unlockIcon?.SetActive(template is not null && entry.UnlockRecord is { IsUnlocked: true });
        tutorialUiItem?.Object.SetActive(template is not null && entry.Entry is ItemConfig.SpecialItemConfig { Tutorial: true });
        ShowDetails(template is null ? BookEntryDetails.Undiscovered : BookEntryDetails.Of(entry, displayPoint));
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

    private void ShowDetails(BookEntryDetails details)
    {
        nameText.Write(details.Name.ToUpperInvariant(), nameRoom);
        descriptionText.text = details.Description;
        for (int i = 0; i < Stars.Length; i++)
        {
            Stars[i].SetActive(i < details.Stars);
        }
        var icons = HumanConfig.Data; // all kinds have the same
        rarityLevelIcon?.picture = details.Rarity is { } rarity ? icons.RarityLevel.Icons[(int)rarity].Picture : null;
        rarityLevelBadge?.Object.SetActive(details.Rarity is not null);
        rarityLevelBadge?.picture = icons.RarityLevel.Labels[(int)(details.Rarity ?? RarityLevel.Common)].Picture!;
        genderIcon?.picture = details.Gender is { } gender ? icons.Gender.Icons[(int)gender].Picture : null;
        for (int i = 0; i < favFoodPoints.Count; i++)
        {
            favFoodPoints[i].Show(i < details.Foods.Count ? ItemConfig.Prefab.GetPrefab(details.Foods[i])?.Find() : null);
        }
    }
}
