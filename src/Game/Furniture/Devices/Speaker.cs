using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a radio or a dream picture is playing.</summary>
public sealed class Speaker : Furniture
{
    [Required] public ParticleEffect openedLoopEffect = null!;

    public void Play() => PlayEffect(openedLoopEffect, loop: true);

    public void Stop() => StopEffect(openedLoopEffect, clear: false);
}
