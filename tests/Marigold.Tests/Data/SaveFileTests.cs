/*
 * These tests drive SaveFile against real files in a temporary folder: damage, locks, a full disk,
 * folders in the way and a killed process. Results are mostly read back through a new SaveFile, so
 * that they come from the disk and not from the object that wrote them. Two tests go through the
 * whole game, by way of GameData and Preferences.
 */
using System.Diagnostics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public sealed class SaveFileTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share this folder, and
    /// Dispose removes it afterwards.
    /// </summary>
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("marigold-save-");

    private string Save => Path.Combine(folder.FullName, "game.save");

    public void Dispose() => folder.Delete(recursive: true);

    [Theory]
    [InlineData("cut in half")]
    [InlineData("emptied")]
    [InlineData("changed in one letter")]
    [InlineData("not ours")]
    public void A_damaged_file_is_kept_and_the_previous_one_read(string damage)
    {
        // The second write turns "first" into the previous save, which Read must fall back to.
        new SaveFile(Save).Write("first");
        new SaveFile(Save).Write("second");
        byte[] bytes = File.ReadAllBytes(Save);
        // The one-letter case flips the lowest bit of byte 20 and keeps the length, so a check of
        // the size alone would miss it.
        byte[] damaged = damage switch
        {
            "cut in half" => bytes[..(bytes.Length / 2)],
            "emptied" => [],
            "changed in one letter" => [.. bytes[..20], (byte)(bytes[20] ^ 1), .. bytes[21..]],
            _ => "Dear diary, today we went to the zoo and saw a lion."u8.ToArray(),
        };
        File.WriteAllBytes(Save, damaged);
        var log = Log.Listen();

        var file = new SaveFile(Save);
        Assert.Equal("first", file.Read());
        Assert.Contains(log, line => line.Contains("damaged"));
        Assert.True(file.Write("third"));

        Assert.Equal("third", new SaveFile(Save).Read());
        // The damaged bytes must survive unchanged in exactly one file set aside, even after a new
        // save.
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder.FullName, "*.damaged-*"))));
    }

    [Fact]
    public void A_briefly_locked_file_does_not_count_as_damaged()
    {
        new SaveFile(Save).Write("kept");
        var log = Log.Listen();
        // FileShare.None shuts out other openings until the timer disposes the stream after 150
        // ms, so Read succeeds only if it tries again for that long.
        var busy = new FileStream(Save, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var soon = new Timer(_ => busy.Dispose(), null, 150, Timeout.Infinite);

        Assert.Equal("kept", new SaveFile(Save).Read());
        Assert.Empty(log);
    }

    [Fact]
    public void Only_one_game_can_hold_the_save()
    {
        using var first = new SaveFile(Save);
        using var second = new SaveFile(Save);
        Assert.True(first.TryLock());
        Assert.False(second.TryLock());
        // Asking again is harmless for the holder; the second gets the lock only after the first
        // is disposed.
        Assert.True(first.TryLock());
        Assert.True(first.Write("play goes on"));
        first.Dispose();
        Assert.True(second.TryLock());
    }

    [Fact]
    public void A_full_disk_leaves_the_last_save_in_place()
    {
        // Only Linux is sure to have /dev/full, a device on which writing fails for lack of space;
        // elsewhere the test ends without checking anything.
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        var file = new SaveFile(Save);
        file.Write("before");
        // A new save is written to ".next" first, so this link makes the write fail before the
        // real save is touched.
        File.CreateSymbolicLink(Save + ".next", "/dev/full");
        var log = Log.Listen();

        Assert.False(file.Write("after"));
        Assert.Contains(log, line => line.Contains("No space left"));
        Assert.Equal("before", new SaveFile(Save).Read());

        // This removes the link, not the device, and the same SaveFile must then recover.
        File.Delete(Save + ".next");
        Assert.True(file.Write("after"));
        Assert.Equal("after", new SaveFile(Save).Read());
    }

    [Theory]
    [InlineData("")]
    [InlineData(".previous")]
    [InlineData(".next")]
    public void A_folder_in_the_way_is_set_aside(string ending)
    {
        new SaveFile(Save).Write("before");
        // File.Delete accepts a missing file, so this works for endings that have no file at this
        // moment.
        File.Delete(Save + ending);
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Save + ending).FullName, "diary.txt"), "Today we saw a lion.");

        var file = new SaveFile(Save);
        file.Read();
        Assert.True(file.Write("after"));
        Assert.Equal("after", new SaveFile(Save).Read());
        // The stranger's file may be moved, but must still exist somewhere below the test folder.
        Assert.Single(folder.GetFiles("diary.txt", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_message_says_once_that_the_game_cannot_be_saved()
    {
        string home = Path.Combine(folder.FullName, "home");
        var player = new Player(GameStage.Open(), new Preferences(new SaveFile(Path.Combine(home, "game.save"))));
        player.Start("Garden");
        player.Wait(1);
        var dialog = player.Get<MessageDialog>("notSaved");
        Assert.False(dialog.IsDisplaying);

        Directory.Delete(home, recursive: true);
        // A file where the folder belongs makes saving fail until it is deleted again.
        File.WriteAllText(home, "Here a folder should be.");
        TryToSave();
        Assert.True(dialog.IsDisplaying);

        player.Wait(1);
        player.Finger.Tap("notSaved/closeUiItem");
        // This second failure in a row must not open the dialog again.
        TryToSave();
        Assert.False(dialog.IsDisplaying);

        File.Delete(home);
        TryToSave();
        Assert.False(GameData.HasSaveFailed);

        void TryToSave()
        {
            var saving = new Thread(GameData.SaveAll); // the game also saves on a thread of its own
            saving.Start();
            // The save must be over before the next frame, in which the game can react to its
            // result.
            saving.Join();
            player.Frames(1);
        }
    }

    [Fact]
    public void Killing_the_game_never_loses_saved_data()
    {
        int known = 0;
        for (int round = 0; round < 6; round++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(SaveFileTests).Assembly.Location, "play-until-killed", Save])
            {
                RedirectStandardOutput = true,
            })!;
            // Waiting for the first report ensures that the kill, 0 to 29 ms later, comes after at
            // least one finished save.
            string? line = Next(game);
            Thread.Sleep(Random.Shared.Next(30));
            game.Kill();
            // Lines printed before the kill are still in the pipe, and the last of them is the
            // highest number known to be saved.
            for (; line != null; line = Next(game))
            {
                known = int.Parse(line.Split(' ')[1]);
            }

            var store = new Preferences(new SaveFile(Save));
            int saved = store.Get("VOXA_Player_Money_0", 0);
            // The kill may fall between saving and printing: with 41 reported, the file may hold
            // 41 or 42.
            Assert.InRange(saved, known, known + 1);
            // SaveLoop sets the purchase by whether the number is even, so a mismatch would mean a
            // mixture of two saves.
            Assert.Equal(saved % 2 == 0, store.Get($"VOXA_IapProduct_{IapConfig.Products.Count - 1}_IsPurchased", false));
            Assert.Empty(Directory.GetFiles(folder.FullName, "*.damaged-*"));
        }
        // Each round goes on from the saved number and reports at least one more, so six rounds
        // reach at least 6.
        Assert.InRange(known, 6, int.MaxValue);
    }

    /// <summary>The next "saved" line of the game's output; null once the process has ended.</summary>
    private static string? Next(Process game)
    {
        string? line = game.StandardOutput.ReadLine();
        while (line != null && !line.StartsWith("saved ", StringComparison.Ordinal))
        {
            line = game.StandardOutput.ReadLine();
        }
        return line;
    }
}
