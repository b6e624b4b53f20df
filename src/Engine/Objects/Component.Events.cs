namespace Marigold.Engine;

// Event subscriptions that last while the component is enabled. Call WhileEnabled once, in OnAwake.
public abstract partial class Component
{
    private List<(Action Subscribe, Action Unsubscribe)>? subscriptions;

    protected void WhileEnabled<THandler>(EventBase<THandler> source, THandler handler) where THandler : Delegate =>
        WhileEnabled(() => source.Add(handler), () => source.Remove(handler));

    /// <summary>Subscribes before each <see cref="OnEnable"/> and unsubscribes before each <see cref="OnDisable"/>.</summary>
    protected void WhileEnabled(Action subscribe, Action unsubscribe)
    {
        (subscriptions ??= []).Add((subscribe, unsubscribe));
        if (IsEnabled)
        {
            subscribe();
        }
    }

    private void Subscribe()
    {
        if (subscriptions is not null)
        {
            foreach (var (subscribe, _) in subscriptions)
            {
                subscribe();
            }
        }
    }

    private void Unsubscribe()
    {
        if (subscriptions is not null)
        {
            foreach (var (_, unsubscribe) in subscriptions)
            {
                unsubscribe();
            }
        }
    }
}
