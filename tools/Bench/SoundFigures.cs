using Marigold.Engine;
using Marigold.Engine.Score;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>Whether the game ever stumbles over its sounds, which are made while it is played.</summary>
internal static class SoundFigures
{
    private const int Frames = 150;
    private const int ShotsOfFrame = 5;

    private static readonly string Folder = Path.Combine(GameContent.Folder, "sound");

    public static void Report()
    {
        Figure.Print("sound: the longest that it holds up a frame", LongestWait(), 2, "ms");
        Figure.Print("sound: garbage left by making a tune", Garbage() / 1e6, 1, "MB");
    }

    /// <summary>Starts a tune and many sounds that nobody has made yet, as on entering an area for the first time.</summary>
    private static double LongestWait()
    {
        var library = new SoundLibrary(Folder);
        var sounds = library.Names.Select(library.Find).ToArray();
        var mixer = new Mixer();
        using var window = new Timer(_ => { lock (mixer) { mixer.Fill(new short[2048]); } }, null, 0, 20);
        library.PrepareShots();
        mixer.Music.Play(library.Find("kitchen"), loop: true);
        double longest = 0;
        for (int frame = 0; frame < Frames; frame++)
        {
            longest = Math.Max(longest, Figure.Once(() =>
            {
                for (int i = 0; i < ShotsOfFrame; i++)
                {
                    mixer.Shots.PlayShot(sounds[(frame * ShotsOfFrame + i) % sounds.Length]);
                }
            }));
            Thread.Sleep(10);
        }
        return longest;
    }

    /// <summary>All that is allocated but the tune itself. Sweeping it up would halt the game.</summary>
    private static double Garbage()
    {
        var tune = TuneReader.Read(File.ReadAllText(Path.Combine(Folder, "tunes", "kitchen.txt")));
        long before = GC.GetAllocatedBytesForCurrentThread();
        float[][] sides = tune.Render();
        return GC.GetAllocatedBytesForCurrentThread() - before - sides.Sum(side => (long)side.Length * sizeof(float));
    }
}
