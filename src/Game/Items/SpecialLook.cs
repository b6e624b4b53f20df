using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How an item looks and sounds while it is lit, hot, open or playing.</summary>
/// <param name="Shown">An object that is visible only while the item looks like this.</param>
/// <param name="Image">The picture that replaces the item's default one.</param>
public sealed record SpecialLook(
    SceneObject? Shown = null, ParticleEffect? LoopEffect = null, Sound? LoopSound = null, Texture2dString? Image = null);
