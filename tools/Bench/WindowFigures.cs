/*
 * Times frames in a real window, driven by the framework's calls of Draw instead of a loop. The
 * field play counts the passes, two for each area: day, then night. Draw creates a GameLoop
 * whenever there is none and collects 61 times; Finish then evaluates them, resets the counters
 * and drops the loop, so that the next Draw begins the next pass. After the last pass Exit ends
 * Run, and with it Report.
 */
using Marigold.Desktop;
using Marigold.Engine;
using Marigold.Game;
using Microsoft.Xna.Framework;

namespace Marigold.Bench;

/// <summary>The processor time of a frame in the real window, in every area by day and by night.</summary>
internal sealed class WindowFigures : Microsoft.Xna.Framework.Game
{
    private const int WarmUp = 60;
    private const int Measured = 61;

    private static readonly AreaId[] Areas = Enum.GetValues<AreaId>();

    private readonly List<double> times = [];
    private readonly DrawList list = new();
    private Painter painter = null!;
    private GameLoop? loop;
    private int play;
    private int frames;
    private long allocated;
    private double slowest;

    private WindowFigures()
    {
        _ = new GraphicsDeviceManager(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720 };
        IsFixedTimeStep = false;
    }

    /// <summary>
    /// Pass 5 is the night of Areas[2], since 5 / 2 = 2 and 5 % 2 = 1.
    /// </summary>
    private AreaId Area => Areas[play / 2];
    private bool IsNight => play % 2 == 1;

    public static void Report()
    {
        using var window = new WindowFigures();
        window.Run();
    }

    protected override void LoadContent() => painter = new Painter(GraphicsDevice);

    protected override void Draw(GameTime time)
    {
        // Created before the clock is read, so that loading an area isn't part of a frame's time.
        loop ??= new GameLoop(new SaveFile(Path.Combine(Path.GetTempPath(), "marigold-bench.save")), Area.ToString(), IsNight ? [nameof(StartProgress.Night)] : []);
        long before = GC.GetAllocatedBytesForCurrentThread();
        double start = ThreadClock.Milliseconds;
        loop.Advance();
        loop.Draw(list);
        painter.Show(list);
        double frame = ThreadClock.Milliseconds - start;
        // Frames that draw nothing aren't even counted as warm-up, because the second condition is
        // then skipped. The first 60 that draw something are left out.
        if (list.Vertices.Count > 0 && ++frames > WarmUp)
        {
            times.Add(frame);
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        if (times.Count == Measured)
        {
            Finish();
        }
    }

    private void Finish()
    {
        // The median of this pass. After a day it stays in slowest, so that the night is compared
        // with it.
        slowest = Math.Max(slowest, times.Order().ElementAt(Measured / 2));
        if (IsNight)
        {
            Figure.Print($"window: frame in {Area}, the slower of day and night", slowest, 2, "ms");
            slowest = 0;
        }
        times.Clear();
        frames = 0;
        loop = null;
        // Has to come after the printing above, since Area and IsNight depend on play. From here
        // it is the number of finished passes, which makes play * Measured the number of all
        // measured frames.
        if (++play == Areas.Length * 2)
        {
            Figure.Print("window: memory allocated per frame", allocated / (double)(play * Measured), 100, "B");
            Exit();
        }
    }
}
