namespace Marigold.Engine;

/// <summary>
/// A sound or tune that can be played by its name. It is computed in the background when it is first wanted, its variations
/// once it is really heard; a short sound is then kept, a loop or tune only for as long as somebody plays it.
/// </summary>
public sealed class Sound
{
    private readonly Func<int, Recording> make;
    private readonly int variations;
    private readonly bool keep;
    private readonly Lock gate = new();
    private volatile Recording[] made = [];
    private int players;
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
    public bool IsReady => made.Length > 0;

    /// <summary>Has it made in the background with all its variations, if it isn't yet.</summary>
    public void Prepare()
    {
        if (made.Length < variations && Interlocked.Exchange(ref making, 1) == 0)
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

    /// <summary>Somebody plays it from now on, until he lets go.</summary>
    internal void Hold()
    {
        lock (gate)
        {
            players++;
        }
    }

    internal void LetGo()
    {
        lock (gate)
        {
            players--;
            FreeIfUnused();
        }
    }

    /// <summary>The variation whose turn it is, for whoever holds the sound; null while the first is being made.</summary>
    internal Recording? Next()
    {
        Prepare();
        var ready = made;
        if (ready.Length == 0)
        {
            return null;
        }
        turn = (turn + 1) % ready.Length;
        return ready[turn];
    }

    private void Make(int wanted)
    {
        var ready = made;
        if (ready.Length < wanted) // else it has just been made, and may be freed at any moment
        {
            Recording[] all = [.. ready, .. Enumerable.Range(ready.Length, wanted - ready.Length).Select(make)];
            lock (gate)
            {
                made = all;
                FreeIfUnused(); // whoever wanted it may have gone meanwhile
            }
        }
        Volatile.Write(ref making, 0);
    }

    private void FreeIfUnused()
    {
        if (keep || players > 0)
        {
            return;
        }
        foreach (var recording in made)
        {
            recording.Dispose();
        }
        made = [];
    }
}
