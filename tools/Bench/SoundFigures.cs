using Marigold.Engine;
using Marigold.Engine.Score;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>How much the sounds delay the game, which synthesises them while it is played.</summary>
internal static class SoundFigures
{
    private const int Frames = 150;
    private const int ShotsPerFrame = 5;

    private static readonly string Folder = Path.Combine(GameContent.Folder, "sound");

    public static void Report()
    {
        Figure.Print("sound: longest delay of a frame", LongestWait(), 2, "ms");
        Figure.Print("sound: garbage from synthesising a tune", Garbage() / 1e6, 1, "MB");
    }

    /// <summary>Plays a tune and many sounds that aren't synthesised yet, as on the first visit to an area.</summary>
    private static double LongestWait()
    {
        var library = new SoundLibrary(Folder);
        var sounds = library.Names.Select(library.Find).ToArray();
        var mixer = new Mixer();
        using var window = new Timer(_ => { lock (mixer) { mixer.Fill(new short[2048]); } }, null, 0, 20);
        library.PrepareTouchSounds();
        mixer.Music.Play(library.Find("kitchen"), loop: true);
        double longest = 0;
        for (int frame = 0; frame < Frames; frame++)
        {
            longest = Math.Max(longest, Figure.Elapsed(() =>
            {
                for (int i = 0; i < ShotsPerFrame; i++)
                {
                    mixer.Shots.PlayShot(sounds[(frame * ShotsPerFrame + i) % sounds.Length]);
                }
            }));
            Thread.Sleep(10);
        }
        return longest;
    }

    /// <summary>Bytes allocated in addition to the tune itself. Collecting them would interrupt the game.</summary>
    private static double Garbage()
    {
        var tune = TuneReader.Read(File.ReadAllText(Path.Combine(Folder, "tunes", "kitchen.txt")));
        long before = GC.GetAllocatedBytesForCurrentThread();
        float[][] sides = tune.Render();
        return GC.GetAllocatedBytesForCurrentThread() - before - sides.Sum(side => (long)side.Length * sizeof(float));
    }
}
