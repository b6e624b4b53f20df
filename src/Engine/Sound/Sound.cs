namespace Marigold.Engine;

/// <summary>
/// A named sound or tune. It is synthesised in the background when it is first played, or earlier. Short sounds then stay in memory,
/// loops and tunes only while they play.
/// </summary>
public sealed class Sound
{
    private readonly Func<int, Recording> make;
    private readonly int variations;
    private readonly bool staysInMemory;
    private readonly Lock recordingsLock = new();
    private volatile Recording[] recordings = [];
    private int retainCount;

    /// <summary>1 while a thread synthesises the sound, and for good if that has failed.</summary>
    private int making;
    private int lastPlayed;

    internal Sound(string name, bool staysInMemory, int variations, Func<int, Recording> make)
    {
        Name = name;
        this.staysInMemory = staysInMemory;
        this.variations = variations;
        this.make = make;
    }

    public string Name { get; }

    /// <summary>Whether it can be played immediately.</summary>
    public bool IsReady => recordings.Length > 0;

    /// <summary>Starts to synthesise all missing variations in the background.</summary>
    public void Prepare()
    {
        if (recordings.Length < variations && Interlocked.Exchange(ref making, 1) == 0)
        {
            Task.Run(() => Make(variations));
        }
    }

    /// <summary>Synthesises the first variation on this thread, unless it exists or another thread is working on it.</summary>
    internal void MakeNow()
    {
        if (!IsReady && Interlocked.Exchange(ref making, 1) == 0)
        {
            Make(1);
        }
    }

    /// <summary>Keeps the samples in memory until <see cref="Release"/> is called.</summary>
    internal void Retain()
    {
        lock (recordingsLock)
        {
            retainCount++;
        }
    }

    internal void Release()
    {
        lock (recordingsLock)
        {
            retainCount--;
            FreeIfUnused();
        }
    }

    /// <summary>Returns the next variation, or null while the first is being made. Call <see cref="Retain"/> before.</summary>
    internal Recording? Next()
    {
        Prepare();
        var ready = recordings;
        if (ready.Length == 0)
        {
            return null;
        }
        lastPlayed = (lastPlayed + 1) % ready.Length;
        return ready[lastPlayed];
    }

    private void Make(int count)
    {
        for (int i = recordings.Length; i < count; i++) // none if another thread has just made them
        {
            Recording next;
            try
            {
                next = make(i);
            }
            catch (Exception exception)
            {
                Log.Error($"sound {Name}", exception);
                return; // with "making" still set, so that it isn't tried again
            }
            lock (recordingsLock)
            {
                recordings = [.. recordings, next]; // the first one can be played while the others are being made
                FreeIfUnused(); // playback may have ended meanwhile
            }
        }
        Volatile.Write(ref making, 0);
    }

    private void FreeIfUnused()
    {
        if (staysInMemory || retainCount > 0)
        {
            return;
        }
        foreach (var recording in recordings)
        {
            recording.Dispose();
        }
        recordings = [];
    }
}
