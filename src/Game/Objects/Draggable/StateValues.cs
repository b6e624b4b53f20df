namespace Marigold.Game;

/// <summary>A value for each state. "touching" replaces it while a finger is on the object.</summary>
/// <param name="fallback">The value of every state that content doesn't set.</param>
public abstract class StateValues<T>(T fallback)
{
    public T idle = fallback;
    public T previewing = fallback;
    public T collecting = fallback;
    public T touching = fallback;

    /// <summary>The value of the state that only its kind of object has.</summary>
    public T custom = fallback;

    public virtual IEnumerable<T> All => [idle, previewing, collecting, touching, custom];

    public virtual T Of(ObjectState state) => state switch
    {
        ObjectState.Idle => idle,
        ObjectState.Preview => previewing,
        ObjectState.Collect => collecting,
        _ => custom,
    };
}

/// <summary>Adds values for sitting, sleeping and swimming.</summary>
public abstract class ResidentValues<T>(T fallback) : StateValues<T>(fallback)
{
    public T sitting = fallback;
    public T sleeping = fallback;
    public T swimming = fallback;

    public override IEnumerable<T> All => [.. base.All, sitting, sleeping, swimming];

    public override T Of(ObjectState state) => state switch
    {
        ObjectState.Sit => sitting,
        ObjectState.Sleep => sleeping,
        ObjectState.Swim => swimming,
        _ => base.Of(state),
    };
}
