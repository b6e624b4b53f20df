using Marigold.Engine;

namespace Marigold.Game;

// Effects and sounds played when the item is tapped, stacked, mixed or transformed: its own, or those of all items.
public partial class Item
{
    /// <summary>The sound and the effect of a tap. All other sounds come from the material.</summary>
    public Sound? tapSound;
    public ParticleEffect? tapEffect;

    /// <summary>Animations played at a tap, a different one each time. An action that also animates the item overrides them.</summary>
    public string[] tapAnimations = [];

    public ItemShotEffect shotEffects = new();
    public ItemShotSound shotSounds = new();

    protected override TouchShots<TemplateRef> EffectsOfKind => ItemConfig.ShotEffect;

    protected override TouchShots<Sound> SoundsOfKind => material?.Shots ?? ItemConfig.ShotSound;

    protected override ParticleEffect? GetClickEffect() => tapEffect.Exists() ? null : base.GetClickEffect();

    protected override Sound? GetClickSound() => tapSound ?? base.GetClickSound();

    private ParticleEffect? GetStackItemShotEffect() => Choose(shotEffects.stackItem, ItemConfig.ShotEffect.StackItem);

    private ParticleEffect? GetMixUpShotEffect() => Choose(shotEffects.mixUp, ItemConfig.ShotEffect.MixUp);

    private ParticleEffect? GetTransformationShotEffect() => Choose(shotEffects.transformation, ItemConfig.ShotEffect.Transformation);

    private Sound? GetStackItemShotSound() => Choose(shotSounds.stackItem, ItemConfig.ShotSound.StackItem);

    private Sound? GetMixUpShotSound() => Choose(shotSounds.mixUp, ItemConfig.ShotSound.MixUp);

    private Sound? GetTransformationShotSound() => Choose(shotSounds.transformation, ItemConfig.ShotSound.Transformation);

    private ParticleEffect? Choose(ParticleEffect? own, TemplateRef? ofAll) =>
        shotEffects.useGlobalSettings ? ofAll?.Find<ParticleEffect>() : own;

    private Sound? Choose(Sound? own, Sound? ofAll) => shotSounds.useGlobalSettings ? ofAll : own;
}
