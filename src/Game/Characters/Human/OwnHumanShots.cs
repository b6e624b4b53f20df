using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a person has of her own to play when something happens to her.</summary>
public abstract class OwnHumanShots<T> where T : class
{
    /// <summary>Plays what all people play.</summary>
    public bool useGlobalSettings = true;
    public T? changeStyle;
    public T? changeCostume;
}

public sealed class HumanShotEffect : OwnHumanShots<ParticleEffect>;

public sealed class HumanShotSound : OwnHumanShots<Sound>;
