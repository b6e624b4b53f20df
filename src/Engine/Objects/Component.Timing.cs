namespace Marigold.Engine;

// Three ways to do something later: tweens and delayed calls are found by tag and outlive their object; invocations belong to the
// component and survive its deactivation; routines end when the object is deactivated.
public abstract partial class Component
{
    private bool hasRoutines;

    /// <summary>Returns a tag for this component's own tweens.</summary>
    protected Tag TagOf(string name) => new(Id, name);

    /// <summary>Calls a method of the component after a delay.</summary>
    protected void Invoke(Action operation, float seconds) =>
        Stage.Invocations.Add(this, operation, Stage.Clock.Now + seconds, 0);

    /// <summary>Calls a method of the component after a delay, and then at regular intervals.</summary>
    protected void InvokeRepeating(Action operation, float first, float every) =>
        Stage.Invocations.Add(this, operation, Stage.Clock.Now + first, every);

    protected bool IsInvoking(Action operation) => Object.Stage?.Invocations.IsPending(this, operation) ?? false;

    protected void CancelInvoke(Action operation) => Object.Stage?.Invocations.Cancel(this, operation);

    protected void CancelInvokes() => Object.Stage?.Invocations.Cancel(this);

    /// <summary>Starts a coroutine and runs it at once up to its first wait. It ends when the object is deactivated.</summary>
    protected Routine StartRoutine(IEnumerator<Wait> steps)
    {
        hasRoutines = true;
        return Stage.Routines.Start(this, steps, Stage.Clock.Now);
    }

    protected void StopRoutines()
    {
        hasRoutines = false;
        Object.Stage?.Routines.StopAll(this);
    }

    private void CancelAll()
    {
        CancelInvokes();
        StopRoutines();
    }
}
