namespace Marigold.Game;

/// <summary>A value for each state. "touching" replaces it while a finger is on the object.</summary>
/// <param name="usual">The value of every state that content doesn't set.</param>
public abstract class StateValues<T>(T usual)
{
    public T idle = usual;
    public T previewing = usual;
    public T collecting = usual;
    public T touching = usual;

    /// <summary>The value of the state that only its kind of object has.</summary>
    public T custom = usual;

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
public abstract class LivingValues<T>(T usual) : StateValues<T>(usual)
{
    public T sitting = usual;
    public T sleeping = usual;
    public T swimming = usual;

    public override IEnumerable<T> All => [.. base.All, sitting, sleeping, swimming];

    public override T Of(ObjectState state) => state switch
    {
        ObjectState.Sit => sitting,
        ObjectState.Sleep => sleeping,
        ObjectState.Swim => swimming,
        _ => base.Of(state),
    };
}
