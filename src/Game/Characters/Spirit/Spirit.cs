using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A small being of light that floats where the player leaves them. Spirits have no needs and wear nothing.</summary>
public class Spirit : Character
{
    /// <summary>The body.</summary>
    [Required] public Sprite sprite = null!;

    public SpiritEvent spiritEvents = new();
    public SpiritInfo data = new();
    public SpiritImage images = new();
    public SpiritOffset offsets = new();
    public SpiritRotation rotations = new();
    public SpiritScale scales = new();
    public SpiritActivateObject activateObjects = new();
    public SpiritLoopEffect loopEffects = new();
    public SpiritLoopSound loopSounds = new();

    public SpiritState CurrentState => State == ObjectState.Custom ? SpiritState.Custom : (SpiritState)State;

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Spirit, data.SpiritCharacterId);

    protected internal override Sprite? Drawing => sprite;
    protected override string KindTag => "Spirit";
    protected override CharacterEvent Events => spiritEvents;
    protected override TouchShots<TemplateRef> EffectsOfKind => SpiritConfig.ShotEffect;
    protected override TouchShots<Sound> SoundsOfKind => SpiritConfig.ShotSound;
    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);
    protected override ObjectState BodyState => State == ObjectState.Collect ? State : ObjectState.Idle;

    /// <summary>Whether there are pictures for different states. One for the dock doesn't count.</summary>
    protected override bool HasStateImages => IsImage(images.idle) || IsImage(images.touching);

    protected override void OnObjectClick()
    {
        RespondToTap();
        base.OnObjectClick();
    }
}
