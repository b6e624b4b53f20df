namespace Marigold.Game;

/// <summary>Effects or sounds that last as long as a state, or as long as a finger holds somebody.</summary>
public abstract class StateLoops<T> where T : class
{
    public T? idle;
    public T? previewing;
    public T? collecting;
    public T? sitting;
    public T? sleeping;
    public T? swimming;
    public T? touching;

    public virtual T? Of(CharacterState state) => state switch
    {
        CharacterState.Idle => idle,
        CharacterState.Preview => previewing,
        CharacterState.Collect => collecting,
        CharacterState.Sit => sitting,
        CharacterState.Sleep => sleeping,
        CharacterState.Swim => swimming,
        _ => null,
    };

    public virtual IEnumerable<T?> All => [idle, previewing, collecting, sitting, sleeping, swimming, touching];
}
