namespace Marigold.Engine;

// Listening to events while enabled. It is said once, in OnAwake, instead of by subscribing in OnEnable and unsubscribing in OnDisable.
public abstract partial class Component
{
    private List<(Action Join, Action Leave)>? listenings;

    protected void WhileEnabled<THandler>(EventBase<THandler> source, THandler handler) where THandler : Delegate =>
        WhileEnabled(() => source.Add(handler), () => source.Remove(handler));

    /// <summary>Joins whenever the component is enabled, before <see cref="OnEnable"/>, and leaves before it is disabled.</summary>
    protected void WhileEnabled(Action join, Action leave)
    {
        (listenings ??= []).Add((join, leave));
        if (IsEnabled)
        {
            join();
        }
    }

    private void JoinEvents()
    {
        if (listenings is not null)
        {
            foreach (var (join, _) in listenings)
            {
                join();
            }
        }
    }

    private void LeaveEvents()
    {
        if (listenings is not null)
        {
            foreach (var (_, leave) in listenings)
            {
                leave();
            }
        }
    }
}
