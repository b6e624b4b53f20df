using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Announces who or what was found or unlocked. Callers name the find, then show the dialog; it goes by itself.
/// </summary>
public sealed class DiscoveriesDialog : UiDialog
{
    private const float PopTime = 0.5f;

    /// <summary>Leads to the find's page in the book.</summary>
    [Required] public TouchItem viewUiItem = null!;
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Sprite rarityIcon = null!;
    [Required] public Sprite stickerImage = null!;
    [Required] public Text discoveryText = null!;

    public ParticleEffect? discoveryHumanLoopEffect;
    public Sound? discoveryHumanShotSound;
    public ParticleEffect? discoveryAnimalLoopEffect;
    public Sound? discoveryAnimalShotSound;
    public ParticleEffect? discoverySpiritLoopEffect;
    public Sound? discoverySpiritShotSound;
    public ParticleEffect? discoveryItemLoopEffect;
    public Sound? discoveryItemShotSound;
    public ParticleEffect? discoveryFoodLoopEffect;
    public Sound? discoveryFoodShotSound;
    public ParticleEffect? discoveryStickerLoopEffect;
    public Sound? discoveryStickerShotSound;
    public float displayDuration = 5;

    private ParticleEffect? celebration;
    private bool isFilled;

    /// <summary>It was closed, or went by itself, or had nothing to announce.</summary>
    public Event OnComplete { get; } = new();

    public TouchItem ViewUiItem => viewUiItem;

    private Tag DelayedHide => TagOf("_delayed-hide");

    public void ClearEvent() => OnComplete.Clear();

    public void DiscoveryHuman(int index) =>
        Discover(new(CatalogueKind.Human, index), "酷!!已解锁       {0}.", discoveryHumanLoopEffect, discoveryHumanShotSound);

    public void DiscoveryAnimal(int index) =>
        Discover(new(CatalogueKind.Animal, index), "酷!!已解锁       {0}.", discoveryAnimalLoopEffect, discoveryAnimalShotSound);

    public void DiscoverySpirit(int index) =>
        Discover(new(CatalogueKind.Spirit, index), "酷!!已解锁       {0}.", discoverySpiritLoopEffect, discoverySpiritShotSound);

    /// <summary>A special item.</summary>
    public void DiscoveryItem(int index) =>
        Discover(new(CatalogueKind.Item, index), "酷!!已解锁       {0}.", discoveryItemLoopEffect, discoveryItemShotSound);

    /// <summary>A special food.</summary>
    public void DiscoveryFood(int index) =>
        Discover(new(CatalogueKind.Food, index), "酷!!已解锁    {0} success.", discoveryFoodLoopEffect, discoveryFoodShotSound);

    public void DiscoverySticker(int collection, int sticker)
    {
        Clear();
        var page = StickerBookConfig.StickerCollections.ElementAtOrDefault(collection);
        if (page?.Stickers.ElementAtOrDefault(sticker) is not { } found)
        {
            ResetContent();
            return;
        }
        stickerImage.picture = found.Image.Picture;
        Celebrate($"酷!!已解锁        {found.Name}         ", discoveryStickerLoopEffect, discoveryStickerShotSound);
    }

    /// <summary>Without a find there is nothing to show.</summary>
    public override void Show(bool playAnimate)
    {
        if (isFilled)
        {
            base.Show(playAnimate);
            Stage.Tweens.PunchScale(Object, new(0.12f), PopTime, Object.Id);
        }
    }

    public override void KillTweens()
    {
        base.KillTweens();
        Stage.Tweens.Kill(DelayedHide);
    }

    protected override void OnObjectAwake()
    {
        WhileEnabled(viewUiItem.Clicked, View);
        viewUiItem.Object.SetActive(GameManager.GetPopup(PopupType.Book) is not null);
    }

    /// <summary>Whoever waits for the announcement hears of its end, also of one that could not be made.</summary>
    protected override void ResetContent()
    {
        Clear();
        OnComplete.Raise();
        ClearEvent();
    }

    private void Discover(CatalogueTarget target, string text, ParticleEffect? effect, Sound? sound)
    {
        Clear();
        if (!target.IsListed || target.Template is not { } template)
        {
            ResetContent();
            return;
        }
        displayPoint.Show(template);
        CharacterInfo? character = displayPoint.Model switch
        {
            Resident resident => resident.Info,
            Spirit spirit => spirit.data,
            _ => null,
        };
        rarityIcon.picture = character is null ? null : HumanConfig.Data.RarityLevel.Icons[(int)character.RarityLevel].Picture;
        string name = character?.name ?? (displayPoint.Model as Item)?.data.name ?? target.Name;
        Celebrate(string.Format(null, text, name), effect, sound);
    }

    private void Celebrate(string text, ParticleEffect? effect, Sound? sound)
    {
        isFilled = true;
        discoveryText.text = text;
        celebration = effect;
        PlayEffect(effect, loop: true);
        PlayShotSound(sound);
        Stage.Tweens.Delay(displayDuration, DelayedHide, () => Hide(playAnimate: false));
    }

    private void Clear()
    {
        Stage.Tweens.Kill(DelayedHide);
        isFilled = false;
        displayPoint.Clear();
        rarityIcon.picture = null;
        stickerImage.picture = null;
        discoveryText.text = "";
        StopEffect(celebration, clear: true);
        celebration = null;
    }

    private void View()
    {
        GameManager.GetPopup(PopupType.Book)?.SetActivate(true);
        Hide(playAnimate: false);
    }
}
