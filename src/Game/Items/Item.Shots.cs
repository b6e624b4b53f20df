using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard when a thing is touched: its own, or else the sounds of its material and what all things have in common.
public partial class Item
{
    /// <summary>What it is made of.</summary>
    public Material? material;

    protected override ParticleEffect? GetTouchStartEffect() => Shown(objectShotEffects.touchStart, ItemConfig.ShotEffect.TouchStart);

    protected override ParticleEffect? GetTouchEndEffect() => Shown(objectShotEffects.touchEnd, ItemConfig.ShotEffect.TouchEnd);

    protected override ParticleEffect? GetDragStartEffect() => Shown(objectShotEffects.dragStart, ItemConfig.ShotEffect.DragStart);

    protected override ParticleEffect? GetDragEndEffect() => Shown(objectShotEffects.dragEnd, ItemConfig.ShotEffect.DragEnd);

    protected override ParticleEffect? GetClickEffect() => Shown(objectShotEffects.click, ItemConfig.ShotEffect.Click);

    protected override ParticleEffect? GetDropEffect() => Shown(objectShotEffects.drop, ItemConfig.ShotEffect.Drop);

    protected override Sound? GetTouchStartSound() =>
        Heard(objectShotSounds.touchStart, material?.Sounds.Touch, ItemConfig.ShotSound.TouchStart);

    protected override Sound? GetTouchEndSound() => Heard(objectShotSounds.touchEnd, null, ItemConfig.ShotSound.TouchEnd);

    protected override Sound? GetDragStartSound() =>
        Heard(objectShotSounds.dragStart, material?.Sounds.Lift, ItemConfig.ShotSound.DragStart);

    /// <summary>Put down, not let fall.</summary>
    protected override Sound? GetDragEndSound() =>
        Heard(objectShotSounds.dragEnd, IsNoGravity ? material?.Sounds.Place : null, ItemConfig.ShotSound.DragEnd);

    protected override Sound? GetClickSound() => Heard(objectShotSounds.click, null, ItemConfig.ShotSound.Click);

    protected override Sound? GetDropSound() => Heard(objectShotSounds.drop, material?.Sounds.Drop, ItemConfig.ShotSound.Drop);

    private ParticleEffect? Shown(ParticleEffect? own, string? common) =>
        !objectShotEffects.useGlobalSettings ? own : common is null ? null : GameTemplates.All.Find<ParticleEffect>(common);

    private Sound? Heard(Sound? own, Sound? ofMaterial, string? common) =>
        !objectShotSounds.useGlobalSettings ? own : ofMaterial ?? (common is null ? null : GameContent.Reader.Sounds?.Find(common));
}
