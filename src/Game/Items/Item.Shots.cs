using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard when it is tapped, stacked, mixed or changed: its own, or that of all things.
public partial class Item
{
    /// <summary>What it says whenever it is tapped, and what comes out of it. All else sounds as its material does.</summary>
    public Sound? voice;
    public ParticleEffect? joy;

    /// <summary>How it moves then, each time in another way. An action that moves it comes a moment later, and wins.</summary>
    public string[] moves = [];

    private int move;

    public ItemShotEffect shotEffects = new();
    public ItemShotSound shotSounds = new();

    public IEnumerable<string> FindSlips() => sprite.Object.Get<Animator>() is { } mover && moves.Length > 0
        ? ActionData.FindStrangers(mover.motion, moves, mover.motion.States)
        : [];

    protected override TouchShots<TemplateRef> EffectsOfKind => ItemConfig.ShotEffect;

    protected override TouchShots<Sound> SoundsOfKind => material?.Shots ?? ItemConfig.ShotSound;

    protected override ParticleEffect? GetClickEffect() => joy.Exists() ? null : base.GetClickEffect();

    /// <summary>If something becomes of it by the tap, that is heard, and not both.</summary>
    protected override Sound? GetClickSound() =>
        BecomesByTap && GetTransformationShotSound() is not null ? null : voice ?? base.GetClickSound();

    /// <summary>That of putting it down; one that is let fall is heard when it lands.</summary>
    protected override Sound? GetDragEndSound() => IsNoGravity ? base.GetDragEndSound() : null;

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
