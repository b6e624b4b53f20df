namespace Marigold.Engine;

/// <summary>
/// Calls its handlers in the order in which they were added. Handlers added or removed during a call take effect in the next one. If a
/// handler throws an exception, it is logged and the others are still called.
/// </summary>
public abstract class EventBase<THandler> where THandler : Delegate
{
    /// <summary>Null until the first handler is added, as most events never have any.</summary>
    private List<THandler>? handlers;

    /// <summary>The number of running loops over the list. If there are any, changes go to a copy.</summary>
    private int runningLoops;

    public bool HasHandlers => handlers is { Count: > 0 };

    public void Add(THandler handler) => GetListToChange().Add(handler);

    /// <summary>Removes every registration of a handler.</summary>
    public void Remove(THandler handler)
    {
        while (handlers is not null && GetListToChange().Remove(handler))
        {
            // Goes on until none is left. Unlike RemoveAll, this allocates nothing.
        }
    }

    public void Clear()
    {
        handlers = null;
        runningLoops = 0;
    }

    private List<THandler> GetListToChange()
    {
        if (runningLoops > 0)
        {
            handlers = [.. handlers!];
            runningLoops = 0;
        }
        return handlers ??= [];
    }

    private protected void CallHandlers<TValue>(TValue value, Action<THandler, TValue> call)
    {
        if (handlers is not { } called)
        {
            return;
        }
        runningLoops++;
        foreach (var handler in called)
        {
            // Destroyed objects and components are skipped, even before they are torn down.
            if (handler.Target is Instance { IsDestroyed: true })
            {
                continue;
            }
            try
            {
                call(handler, value);
            }
            catch (Exception exception)
            {
                Log.Error(Log.NameOf(handler), exception);
            }
        }
        if (called == handlers)
        {
            runningLoops--;
        }
    }
}

/// <summary>An event without a value.</summary>
public sealed class Event : EventBase<Action>
{
    public void Raise() => CallHandlers(0, static (handler, _) => handler());
}

public sealed class Event<T> : EventBase<Action<T>>
{
    public void Raise(T value) => CallHandlers(value, static (handler, value) => handler(value));
}

public sealed class Event<T1, T2> : EventBase<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second) =>
        CallHandlers((first, second), static (handler, values) => handler(values.first, values.second));
}
