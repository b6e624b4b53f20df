namespace Marigold.Engine;

/// <summary>
/// Handlers that are called one after another, in the order they came. They may join and leave meanwhile: that counts from the next
/// time. A handler that fails is logged, and the others are still called.
/// </summary>
public abstract class EventBase<THandler> where THandler : Delegate
{
    private THandler[] handlers = [];

    public bool HasHandlers => handlers.Length > 0;

    public void Add(THandler handler) => handlers = [.. handlers, handler];

    /// <summary>Takes a handler away, however often it was added.</summary>
    public void Remove(THandler handler) => handlers = Array.FindAll(handlers, other => other != handler);

    private protected void Tell<TValue>(TValue value, Action<THandler, TValue> call)
    {
        foreach (var handler in handlers)
        {
            // What is destroyed hears nothing any more, even before it is torn down.
            if (handler.Target is Instance { IsDestroyed: true })
            {
                continue;
            }
            try
            {
                call(handler, value);
            }
            catch (Exception fault)
            {
                Log.Error(Log.NameOf(handler), fault);
            }
        }
    }
}

/// <summary>An event that carries nothing.</summary>
public sealed class Event : EventBase<Action>
{
    public void Raise() => Tell(0, static (handler, _) => handler());
}

public sealed class Event<T> : EventBase<Action<T>>
{
    public void Raise(T value) => Tell(value, static (handler, value) => handler(value));
}

public sealed class Event<T1, T2> : EventBase<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second) =>
        Tell((first, second), static (handler, values) => handler(values.first, values.second));
}
