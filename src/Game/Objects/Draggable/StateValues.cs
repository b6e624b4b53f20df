namespace Marigold.Game;

/// <summary>What somebody has in each state; in a child's hand "touching" counts in place of the state.</summary>
/// <param name="usual">What holds where content says nothing.</param>
public abstract class StateValues<T>(T usual)
{
    public T idle = usual;
    public T previewing = usual;
    public T collecting = usual;
    public T touching = usual;

    /// <summary>In the state that only its kind has.</summary>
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

/// <summary>The same for those who sit, sleep and swim.</summary>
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
