using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How a thing looks and sounds while it is on: lit, hot, open, playing.</summary>
/// <param name="Shown">What is only there meanwhile.</param>
/// <param name="Image">Another picture of itself.</param>
public sealed record SpecialLook(SceneObject? Shown = null, ParticleEffect? LoopEffect = null, Sound? LoopSound = null, Texture2dString? Image = null);
