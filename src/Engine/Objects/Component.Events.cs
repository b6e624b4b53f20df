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

    private void Subscribe() => subscriptions?.ForEach(static subscription => subscription.Subscribe());

    private void Unsubscribe() => subscriptions?.ForEach(static subscription => subscription.Unsubscribe());
}
