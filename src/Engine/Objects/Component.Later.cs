namespace Marigold.Engine;

// Three kinds of "later". Tweens and delayed calls are found by tag and outlive their object; invocations belong to the component and
// survive its deactivation; routines end with it.
public abstract partial class Component
{
    private bool hasRoutines;

    /// <summary>A tag for this component's own tweens: its id together with a name.</summary>
    protected Tag TagOf(string name) => new(Id, name);

    /// <summary>Calls one of the component's operations after a while.</summary>
    protected void Invoke(Action operation, float seconds) =>
        Stage.Invocations.Add(this, operation, Stage.Clock.Now + seconds, 0);

    /// <summary>Calls it after a while, and then again and again.</summary>
    protected void InvokeRepeating(Action operation, float first, float every) =>
        Stage.Invocations.Add(this, operation, Stage.Clock.Now + first, every);

    protected bool IsInvoking(Action operation) => Object.Stage?.Invocations.IsPending(this, operation) ?? false;

    protected void CancelInvoke(Action operation) => Object.Stage?.Invocations.Cancel(this, operation);

    protected void CancelInvokes() => Object.Stage?.Invocations.Cancel(this);

    /// <summary>Runs the first part at once, the rest when its waits are over; ends when the object is deactivated.</summary>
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

    private void EndLater()
    {
        CancelInvokes();
        StopRoutines();
    }
}
