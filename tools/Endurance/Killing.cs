using System.Diagnostics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Endurance;

/// <summary>
/// A game that is played and bought in, and killed at any moment. It says what it has won, and all of that has to be there the next time,
/// but for the last half second.
/// </summary>
internal static class Killing
{
    private const int FramesBetweenDeeds = 15;

    /// <summary>So long a game lives after its first frame, in milliseconds.</summary>
    private const int LongestLife = 1500;

    /// <summary>After so many lives everything is won, and a new game begins.</summary>
    private const int LivesOfGame = 20;

    /// <summary>A minute, and the frame that was being played.</summary>
    private const int MostLost = 60 * 30 + 1;

    /// <summary>So long a busy disk may take.</summary>
    private static readonly TimeSpan Latest = TimeSpan.FromSeconds(0.5);

    /// <summary>Without it a line was cut off by death, and isn't true.</summary>
    private const char End = '.';

    public static int Try(int times, int seed)
    {
        var dice = new Dice(seed);
        int faults = 0;
        int wins = 0;
        var folder = Directory.CreateTempSubdirectory("marigold-killed-");
        var won = new HashSet<string>();
        for (int life = 0; life < times; life++)
        {
            string save = Path.Combine(folder.FullName, $"{life / LivesOfGame}.save");
            if (life % LivesOfGame == 0)
            {
                won.Clear();
            }
            int played = LiveAndDie(save, dice.Range(0, int.MaxValue), dice.Range(0, LongestLife), won);
            var kept = new Preferences(new SaveFile(save));
            string[] lost = [.. won.Where(prize => !Winnings.IsSaved(kept, prize))];
            int forgotten = played - kept.Get("VOXA_Player_TutorialProgress", 0);
            if (lost.Length > 0 || forgotten > MostLost)
            {
                faults++;
                won.ExceptWith(lost);
                Console.WriteLine($"life {life}: {forgotten} frames are forgotten, and lost is {string.Join(", ", lost)}");
            }
            wins += won.Count;
            if ((life + 1) % 100 == 0 || life + 1 == times)
            {
                Console.WriteLine($"killed {life + 1} times, {faults} times something was lost; {wins / (life + 1)} things were at stake each time");
            }
        }
        folder.Delete(recursive: true);
        return Math.Min(faults, 1);
    }

    /// <summary>Plays until it is killed.</summary>
    public static void Live(string save, int seed)
    {
        var said = Console.Out;
        Console.SetOut(TextWriter.Null);
        var game = new LongPlay(seed, withLessons: false, new Preferences(new SaveFile(save)));
        var known = new HashSet<string>();
        int frame = GameData.Player.TutorialProgress; // nobody else counts there
        game.Played = () =>
        {
            GameData.Player.TutorialProgress = ++frame;
            string[] news = [.. Winnings.Now().Where(known.Add)];
            if (news.Length > 0)
            {
                GameData.SaveIfDue(); // as the next frame does
                Thread.Sleep(33); // so long that frame takes where somebody watches
                said.WriteLine(string.Join('\n', news.Select(Sentence)));
            }
            if (frame % FramesBetweenDeeds == 0)
            {
                said.WriteLine(Sentence(frame));
                game.WinSomething();
            }
        };
        game.Play(TimeSpan.FromDays(1));
    }

    private static string Sentence(object told) => $"{told}{End}";

    /// <summary>Returns the last frame that it has told of.</summary>
    private static int LiveAndDie(string save, int seed, int milliseconds, HashSet<string> won)
    {
        string self = Path.Combine(AppContext.BaseDirectory, "Marigold.Endurance");
        using var game = Process.Start(new ProcessStartInfo(self, ["live", save, $"{seed}"]) { RedirectStandardOutput = true })!;
        int frame = 0;
        var news = new List<(string Prize, long At)>();
        long end = long.MaxValue;
        using var death = new Timer(_ =>
        {
            end = Stopwatch.GetTimestamp();
            game.Kill();
        });
        while (game.StandardOutput.ReadLine() is [.. var line, End])
        {
            if (frame == 0)
            {
                death.Change(milliseconds, Timeout.Infinite);
            }
            if (!int.TryParse(line, out int told))
            {
                news.Add((line, Stopwatch.GetTimestamp()));
                told = 1;
            }
            frame = Math.Max(frame, told);
        }
        game.WaitForExit();
        won.UnionWith(news.Where(one => one.At < end - Latest.TotalSeconds * Stopwatch.Frequency).Select(static one => one.Prize));
        return frame;
    }
}
