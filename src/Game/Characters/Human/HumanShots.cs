using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What plays once when something happens to a person.</summary>
public abstract class HumanShot<T> where T : class
{
    /// <summary>Plays what all people play.</summary>
    public bool useGlobalSettings = true;
    public T? changeStyle;
    public T? changeCostume;
}

public sealed class HumanShotEffect : HumanShot<ParticleEffect>;

public sealed class HumanShotSound : HumanShot<Sound>;
