using System.Text;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// One text file that is written whole or not at all. The version before it is kept, and a file that
/// can't be read is set aside, never overwritten: somebody may still want to rescue it.
/// </summary>
public sealed class SaveFile(string path) : IDisposable
{
    private const string Title = "Marigold save 1\n";
    private const string Seal = "seal ";

    /// <summary>Programs that look after the disk hold a file for a moment. It is tried again for five seconds.</summary>
    private const int Tries = 50;
    private const int MillisecondsBetweenTries = 100;

    private readonly string previous = path + ".previous";
    private readonly string next = path + ".next";
    private bool isDamaged;
    private bool isPreviousDamaged;
    private FileStream? hold;

    /// <summary>Where a player's own game lies on this computer.</summary>
    public static string UsualPath => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Marigold",
        "game.save");

    /// <summary>
    /// Keeps the file for this process, until it ends. Returns false when another one has it: two games at once would wipe out each
    /// other's play.
    /// </summary>
    public bool TryHold()
    {
        try
        {
            MakeFolder();
            hold ??= new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing can be wiped out either.
            return !File.Exists(path + ".lock") || failure is UnauthorizedAccessException;
        }
    }

    public void Dispose() => hold?.Dispose();

    /// <summary>The newest text that can be read; "" when there is none.</summary>
    public string Read()
    {
        isDamaged = !TryRead(path, out string text);
        if (text == "")
        {
            isPreviousDamaged = !TryRead(previous, out text);
            if (text != "")
            {
                Log.Error($"SAVE : {path} can't be used, so the game goes on from the version before it.");
            }
        }
        return text;
    }

    /// <summary>Puts the text in the place of the last one. When that fails, the last one stays, and the log says why.</summary>
    public bool Write(string text)
    {
        try
        {
            MakeFolder();
            SetAside(path, isDamaged);
            SetAside(previous, isPreviousDamaged);
            SetAside(next);
            isDamaged = isPreviousDamaged = false;
            WriteNext(Encoding.UTF8.GetBytes(Title + text));
            Patiently(PutInPlace);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"SAVE : The game could not be saved: {failure.Message}");
            return false;
        }
    }

    private void MakeFolder() => Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

    private bool PutInPlace()
    {
        if (File.Exists(path))
        {
            File.Replace(next, path, previous);
        }
        else
        {
            File.Move(next, path);
        }
        return true;
    }

    private void WriteNext(byte[] text)
    {
        using var file = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        file.Write(text);
        file.Write(Encoding.UTF8.GetBytes($"{Seal}{Sum(text):x16}\n"));
        file.Flush(flushToDisk: true);
    }

    /// <summary>Returns false for a file that is there but can't be read or isn't whole.</summary>
    private static bool TryRead(string path, out string text)
    {
        text = "";
        if (!Path.Exists(path))
        {
            return true;
        }
        try
        {
            byte[] bytes = Patiently(() => File.ReadAllBytes(path));
            int end = bytes.Length - Seal.Length - 17;
            bool isOurs = end >= Title.Length && Encoding.UTF8.GetString(bytes, 0, Title.Length) == Title;
            if (isOurs && Encoding.UTF8.GetString(bytes, end, bytes.Length - end) == $"{Seal}{Sum(bytes.AsSpan(0, end)):x16}\n")
            {
                text = Encoding.UTF8.GetString(bytes, Title.Length, end - Title.Length);
                return true;
            }
            Log.Error($"SAVE : {path} is damaged. It will be set aside.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"SAVE : {path} can't be read: {failure.Message}");
        }
        return false;
    }

    /// <summary>Clears the way for a new file. Even a folder can lie there.</summary>
    private static void SetAside(string path, bool isDamaged = false)
    {
        if (isDamaged && File.Exists(path) || Directory.Exists(path))
        {
            string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
            Directory.Move(path, aside); // moves files, too
            Log.Error($"SAVE : {path} was set aside as {aside}.");
        }
    }

    private static T Patiently<T>(Func<T> action)
    {
        for (int failed = 1; ; failed++)
        {
            try
            {
                return action();
            }
            catch (IOException) when (failed < Tries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>Tells a whole file from a cut or changed one (FNV-1a).</summary>
    private static ulong Sum(ReadOnlySpan<byte> bytes)
    {
        ulong sum = 14695981039346656037;
        foreach (byte part in bytes)
        {
            sum = (sum ^ part) * 1099511628211;
        }
        return sum;
    }
}
