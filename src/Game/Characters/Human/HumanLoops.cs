using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is seen about a person as long as she is in a state.</summary>
public sealed class HumanLoopEffect() : LivingValues<ParticleEffect?>(null);

/// <summary>What is heard of her meanwhile.</summary>
public sealed class HumanLoopSound() : LivingValues<Sound?>(null);
