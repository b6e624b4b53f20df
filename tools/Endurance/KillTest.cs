using System.Diagnostics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Endurance;

/// <summary>
/// Kills the game at random moments. The game runs in a process of its own, buys things and prints what it has won. All of that has to be
/// in the save afterwards, except for the last half second.
/// </summary>
internal static class KillTest
{
    private const int FramesBetweenWins = 15;

    /// <summary>How long the game plays at most after its first frame, in milliseconds.</summary>
    private const int MaxRunTime = 1500;

    /// <summary>Runs per save. By then everything is won, so that a new save is needed.</summary>
    private const int RunsPerSave = 20;

    /// <summary>Frames of play that may be missing from the save: a minute, and the frame that was interrupted.</summary>
    private const int MaxLostFrames = 60 * 30 + 1;

    /// <summary>How long a busy disk may take to save.</summary>
    private static readonly TimeSpan MaxSaveTime = TimeSpan.FromSeconds(0.5);

    /// <summary>Ends every line of output. A line without it was cut off when the game was killed, and is ignored.</summary>
    private const char End = '.';

    public static int Try(int times, int seed)
    {
        var dice = new Dice(seed);
        int faults = 0;
        int wins = 0;
        var folder = Directory.CreateTempSubdirectory("marigold-killed-");
        var won = new HashSet<string>();
        for (int run = 0; run < times; run++)
        {
            string save = Path.Combine(folder.FullName, $"{run / RunsPerSave}.save");
            if (run % RunsPerSave == 0)
            {
                won.Clear();
            }
            int played = RunAndKill(save, dice.Range(0, int.MaxValue), dice.Range(0, MaxRunTime), won);
            var kept = new Preferences(new SaveFile(save));
            string[] lost = [.. won.Where(prize => !Winnings.IsSaved(kept, prize))];
            int lostFrames = played - kept.Get("VOXA_Player_TutorialProgress", 0);
            if (lost.Length > 0 || lostFrames > MaxLostFrames)
            {
                faults++;
                won.ExceptWith(lost);
                Console.WriteLine($"run {run}: {lostFrames} frames weren't saved; lost: {string.Join(", ", lost)}");
            }
            wins += won.Count;
            if ((run + 1) % 100 == 0 || run + 1 == times)
            {
                Console.WriteLine($"killed {run + 1} times, {faults} times with losses; {wins / (run + 1)} things had been won on average");
            }
        }
        folder.Delete(recursive: true);
        return Math.Min(faults, 1);
    }

    /// <summary>Plays until the process is killed.</summary>
    public static void Live(string save, int seed)
    {
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        var game = new LongPlay(seed, withQuests: false, new Preferences(new SaveFile(save)));
        var known = new HashSet<string>();
        int frame = GameData.Player.TutorialProgress; // the game itself doesn't use this number
        game.Played = () =>
        {
            GameData.Player.TutorialProgress = ++frame;
            string[] news = [.. Winnings.Now().Where(known.Add)];
            if (news.Length > 0)
            {
                GameData.SaveIfDue(); // as the next frame does
                Thread.Sleep(33); // the duration of a frame in the real game
                output.WriteLine(string.Join('\n', news.Select(Line)));
            }
            if (frame % FramesBetweenWins == 0)
            {
                output.WriteLine(Line(frame));
                game.WinSomething();
            }
        };
        game.Play(TimeSpan.FromDays(1));
    }

    private static string Line(object text) => $"{text}{End}";

    /// <summary>Runs the game and kills it. Returns the number of the last frame that it has printed.</summary>
    private static int RunAndKill(string save, int seed, int milliseconds, HashSet<string> won)
    {
        string self = Path.Combine(AppContext.BaseDirectory, "Marigold.Endurance");
        using var game = Process.Start(new ProcessStartInfo(self, ["live", save, $"{seed}"]) { RedirectStandardOutput = true })!;
        int frame = 0;
        var news = new List<(string Prize, long At)>();
        long end = long.MaxValue;
        using var killer = new Timer(_ =>
        {
            end = Stopwatch.GetTimestamp();
            game.Kill();
        });
        while (game.StandardOutput.ReadLine() is [.. var line, End])
        {
            if (frame == 0)
            {
                killer.Change(milliseconds, Timeout.Infinite);
            }
            if (!int.TryParse(line, out int number))
            {
                news.Add((line, Stopwatch.GetTimestamp()));
                number = 1;
            }
            frame = Math.Max(frame, number);
        }
        game.WaitForExit();
        won.UnionWith(news.Where(one => one.At < end - MaxSaveTime.TotalSeconds * Stopwatch.Frequency).Select(static one => one.Prize));
        return frame;
    }
}
