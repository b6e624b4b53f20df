namespace Marigold.Engine;

/// <summary>
/// A sound or tune that can be played by its name. It is computed in the background when it is first wanted, its variations
/// once it is really heard; an effect is then kept, a tune only for as long as it plays and memory isn't needed elsewhere.
/// </summary>
public sealed class Sound
{
    private readonly Func<int, Recording> make;
    private readonly int variations;
    private readonly WeakReference<Recording[]> made = new(null!);
    private readonly bool keep;
    private Recording[]? kept;
    private int making;
    private int turn;

    internal Sound(string name, bool keep, int variations, Func<int, Recording> make)
    {
        Name = name;
        this.keep = keep;
        this.variations = variations;
        this.make = make;
    }

    public string Name { get; }

    /// <summary>It could be heard at once.</summary>
    public bool IsReady => made.TryGetTarget(out _);

    private bool IsComplete => made.TryGetTarget(out var ready) && ready.Length == variations;

    /// <summary>Has it made in the background with all its variations, if it isn't yet.</summary>
    public void Prepare()
    {
        if (!IsComplete && Interlocked.Exchange(ref making, 1) == 0)
        {
            Task.Run(() => Make(variations));
        }
    }

    /// <summary>Makes one variation now, if nobody has or does.</summary>
    internal void MakeNow()
    {
        if (!IsReady && Interlocked.Exchange(ref making, 1) == 0)
        {
            Make(1);
        }
    }

    /// <summary>The variation whose turn it is; null while the first is being made.</summary>
    internal Recording? Next()
    {
        Prepare();
        if (!made.TryGetTarget(out var ready))
        {
            return null;
        }
        turn = (turn + 1) % ready.Length;
        return ready[turn];
    }

    private void Make(int wanted)
    {
        List<Recording> all = made.TryGetTarget(out var ready) ? [.. ready] : [];
        while (all.Count < wanted)
        {
            all.Add(make(all.Count));
        }
        ready = [.. all];
        made.SetTarget(ready);
        kept = keep ? ready : null;
        Volatile.Write(ref making, 0);
    }
}
