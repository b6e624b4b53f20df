using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An entry of the book: somebody or something alive, with what is known of it. Who isn't found yet is a riddle.</summary>
public sealed class BookPopup_InfoBox : Component
{
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Text nameText = null!;

    /// <summary>Longer names are written smaller.</summary>
    public float nameRoom = 200;

    /// <summary>What a thing is, or what somebody is good at.</summary>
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
    public List<DisplayPoint> favFoodPoints = [];
    public SceneObject? lockIcon;
    public SceneObject? unlockIcon;
    public Sprite? genderIcon;
    public Sprite? rarityLevelIcon;

    /// <summary>Lies below the name.</summary>
    public Frame? rarityLevelBadge;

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
        Describe();
        if (newIcon.IsActiveSelf)
        {
            entry.Record.IsDisplayed = true;
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }

    private void Describe()
    {
        var (name, description, stars, rarity) = displayPoint.Model switch
        {
            Item { data: var thing } => (thing.name, thing.description, thing.starLevel, thing.rarityLevel),
            not null when displayPoint.Character is { } who => (who.name, who.StrengthName.ToUpperInvariant(), who.StrengthLevel, (int)who.RarityLevel),
            _ => ("?????", "????????", 0, -1),
        };
        nameText.Write(name.ToUpperInvariant(), nameRoom);
        descriptionText.text = description;
        for (int i = 0; i < Stars.Length; i++)
        {
            Stars[i].SetActive(i < stars);
        }
        var signs = HumanConfig.Data;
        rarityLevelIcon?.picture = rarity < 0 ? null : signs.RarityLevel.Icons[rarity].Picture;
        rarityLevelBadge?.picture = signs.RarityLevel.Labels[Math.Max(0, rarity)].Picture!;
        genderIcon?.picture = displayPoint.Character is { } character ? signs.Gender.Icons[(int)character.Gender].Picture : null;
        ShowFavourites((displayPoint.Character as ResidentInfo)?.FavFoodsData ?? []);
    }

    private void ShowFavourites(List<FoodData> foods)
    {
        for (int i = 0; i < favFoodPoints.Count; i++)
        {
            favFoodPoints[i].Show(i < foods.Count ? ItemConfig.Prefab.GetPrefab(foods[i])?.Find() : null);
        }
    }
}
