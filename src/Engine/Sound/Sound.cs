namespace Marigold.Engine;

/// <summary>
/// A sound or tune that can be played by its name. It is computed in the background when it is first wanted; an effect is
/// then kept, a tune only for as long as it plays and memory isn't needed elsewhere.
/// </summary>
public sealed class Sound
{
    private readonly Func<Recording[]> make;
    private readonly WeakReference<Recording[]> made = new(null!);
    private readonly bool keep;
    private Recording[]? kept;
    private int making;
    private int turn;

    internal Sound(string name, bool keep, Func<Recording[]> make)
    {
        Name = name;
        this.keep = keep;
        this.make = make;
    }

    public string Name { get; }

    /// <summary>It could be heard at once.</summary>
    public bool IsReady => made.TryGetTarget(out _);

    /// <summary>Has it made in the background, if it isn't yet.</summary>
    public void Prepare()
    {
        if (!IsReady && Interlocked.Exchange(ref making, 1) == 0)
        {
            Task.Run(Make);
        }
    }

    /// <summary>Makes it now, if nobody does yet.</summary>
    internal void MakeNow()
    {
        if (!IsReady && Interlocked.Exchange(ref making, 1) == 0)
        {
            Make();
        }
    }

    /// <summary>The variation whose turn it is; null while they are being made.</summary>
    internal Recording? Next()
    {
        if (!made.TryGetTarget(out var variations))
        {
            Prepare();
            return null;
        }
        turn = (turn + 1) % variations.Length;
        return variations[turn];
    }

    private void Make()
    {
        var variations = make();
        made.SetTarget(variations);
        kept = keep ? variations : null;
        Volatile.Write(ref making, 0);
    }
}
