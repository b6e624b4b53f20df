namespace Marigold.Engine;

/// <summary>
/// Handlers that are called one after another, in the order they came. They may join and leave meanwhile: that counts from the next
/// time. A handler that fails is logged, and the others are still called.
/// </summary>
public abstract class EventBase<THandler> where THandler : Delegate
{
    /// <summary>Most events never have any.</summary>
    private List<THandler>? handlers;

    /// <summary>How often the list is being gone through just now: then it stays as it is, and a copy is changed.</summary>
    private int readers;

    public bool HasHandlers => handlers is { Count: > 0 };

    public void Add(THandler handler) => Changeable().Add(handler);

    /// <summary>Takes a handler away, however often it was added.</summary>
    public void Remove(THandler handler)
    {
        if (handlers is null)
        {
            return;
        }
        var changed = Changeable();
        for (int i = changed.Count - 1; i >= 0; i--)
        {
            if (changed[i] == handler)
            {
                changed.RemoveAt(i);
            }
        }
    }

    /// <summary>Takes all handlers away.</summary>
    public void Clear()
    {
        handlers = null;
        readers = 0;
    }

    private List<THandler> Changeable()
    {
        if (readers > 0)
        {
            handlers = [.. handlers!];
            readers = 0;
        }
        return handlers ??= [];
    }

    private protected void Tell<TValue>(TValue value, Action<THandler, TValue> call)
    {
        if (handlers is not { } told)
        {
            return;
        }
        readers++;
        foreach (var handler in told)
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
        if (told == handlers)
        {
            readers--;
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
