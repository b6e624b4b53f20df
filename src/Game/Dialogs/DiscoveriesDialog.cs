using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Announces a discovery, then closes by itself. Call Discover or DiscoverySticker before showing it.</summary>
public sealed class DiscoveriesDialog : UiDialog
{
    /// <summary>Opens the book at the discovery.</summary>
    [Required] public TouchItem ViewUiItem { get; set; } = null!;
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Sprite rarityIcon = null!;
    [Required] public Sprite stickerImage = null!;
    [Required] public Text discoveryText = null!;

    /// <summary>Holds the text. Its colour shows a character's rarity; items and stickers use the last colour.</summary>
    [Required] public Frame ribbon = null!;
    [KeyedBy(typeof(RarityLevel))] public List<Texture2dString> ribbonImages = [];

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

    /// <summary>Plays the entrance of the light, the discovery and its name.</summary>
    [Required] public Animator entrance = null!;

    /// <summary>Width for the text. Longer texts are scaled down.</summary>
    public float maxTextWidth = 690;

    private ParticleEffect? celebration;

    /// <summary>Opens the book at the discovery; null if there is nothing to announce.</summary>
    private Action<BookPopup>? opener;

    /// <summary>Raised when the dialog has closed, or had nothing to announce.</summary>
    public Event OnComplete { get; } = new();

    private Tag DelayedHide => TagOf("_delayed-hide");

    public void ClearEvent() => OnComplete.Clear();

    /// <summary>Prepares the announcement of a catalogue entry.</summary>
    public void Discover(CatalogueTarget target)
    {
        ResetContent();
        if (!target.IsListed || target.Template is not { } template)
        {
            Hide(playAnimate: false);
            return;
        }
        displayPoint.Show(template);
        rarityIcon.picture = displayPoint.RarityIcon;
        string name = displayPoint.Character?.name ?? (displayPoint.Model as Item)?.data.name ?? target.Name;
        var (effect, sound) = target.Kind switch
        {
            CatalogueKind.Human => (discoveryHumanLoopEffect, discoveryHumanShotSound),
            CatalogueKind.Animal => (discoveryAnimalLoopEffect, discoveryAnimalShotSound),
            CatalogueKind.Spirit => (discoverySpiritLoopEffect, discoverySpiritShotSound),
            CatalogueKind.Item => (discoveryItemLoopEffect, discoveryItemShotSound),
            _ => (discoveryFoodLoopEffect, discoveryFoodShotSound),
        };
        Celebrate(name, effect, sound, book => book.Open(target));
    }

    public void DiscoverySticker(int collection, int sticker)
    {
        ResetContent();
        var page = StickerBookConfig.StickerCollections.ElementAtOrDefault(collection);
        if (page?.Stickers.ElementAtOrDefault(sticker) is not { } found)
        {
            Hide(playAnimate: false);
            return;
        }
        stickerImage.picture = found.Image.Picture;
        Celebrate(found.Name, discoveryStickerLoopEffect, discoveryStickerShotSound, book => book.Open((StickerCollection)collection));
    }

    public override void Show(bool playAnimate)
    {
        if (opener is not null)
        {
            base.Show(playAnimate);
            entrance.Play("show");
        }
    }

    protected override void OnObjectAwake() => WhileEnabled(ViewUiItem.Clicked, View);

    /// <summary>Raises <see cref="OnComplete"/> even if nothing could be announced, as callers wait for it.</summary>
    protected override void OnObjectHidden(bool playAnimate)
    {
        Stage.Tweens.Kill(DelayedHide);
        OnComplete.Raise();
        ClearEvent();
    }

    protected override void ResetContent()
    {
        Stage.Tweens.Kill(DelayedHide);
        opener = null;
        displayPoint.Clear();
        rarityIcon.picture = null;
        stickerImage.picture = null;
        discoveryText.text = "";
        StopEffect(celebration, clear: true);
        celebration = null;
    }

    private void Celebrate(string name, ParticleEffect? effect, Sound? sound, Action<BookPopup> opener)
    {
        this.opener = opener;
        rarityIcon.Object.SetActive(displayPoint.Character is not null);
        ribbon.picture = ribbonImages[(int)(displayPoint.Character?.RarityLevel ?? RarityLevel.Legendary)].Picture!;
        discoveryText.Write($"Cool!! Unlocked {name}.", maxTextWidth);
        celebration = effect;
        PlayEffect(effect, loop: true);
        PlayShotSound(sound);
        Stage.Tweens.Delay(displayDuration, DelayedHide, () => Hide(playAnimate: true));
    }

    private void View()
    {
        if (GameManager.GetPopup(PopupType.Book) is BookPopup book)
        {
            opener?.Invoke(book);
        }
        Hide(playAnimate: true);
    }
}
