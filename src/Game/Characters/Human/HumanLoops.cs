using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The looping effect for each state of a person.</summary>
public sealed class HumanLoopEffect() : ResidentValues<ParticleEffect?>(null);

/// <summary>The looping sound for each state of a person.</summary>
public sealed class HumanLoopSound() : ResidentValues<Sound?>(null);
