using System.Text;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A text file that is written completely or not at all. The previous version is kept, and a damaged file is renamed instead of
/// overwritten, so that it can still be rescued.
/// </summary>
public sealed class SaveFile(string path) : IDisposable
{
    private const string Header = "Marigold save 1\n";
    private const string ChecksumLabel = "seal ";

    /// <summary>Other programs, such as virus scanners, can lock a file briefly. Operations are retried for five seconds.</summary>
    private const int Tries = 50;
    private const int MillisecondsBetweenTries = 100;

    private readonly string previousPath = path + ".previous";
    private readonly string nextPath = path + ".next";
    private bool isDamaged;
    private bool isPreviousDamaged;
    private FileStream? lockFile;

    /// <summary>The default path of the player's save on this computer.</summary>
    public static string DefaultPath => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Marigold",
        "game.save");

    /// <summary>Locks the file. Returns false if another process has it: two running games would overwrite each other's progress.</summary>
    public bool TryLock()
    {
        try
        {
            MakeFolder();
            lockFile ??= new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // If nothing can be written, nothing can be overwritten either.
            return !File.Exists(path + ".lock") || failure is UnauthorizedAccessException;
        }
    }

    public void Dispose() => lockFile?.Dispose();

    /// <summary>Returns the text of the newest intact version; "" if there is none.</summary>
    public string Read()
    {
        isDamaged = !TryRead(path, out string text);
        if (text == "")
        {
            isPreviousDamaged = !TryRead(previousPath, out text);
            if (text != "")
            {
                Log.Error($"SAVE : {path} can't be used, so the game continues from the previous version.");
            }
        }
        return text;
    }

    /// <summary>Replaces the saved text. If that fails, the old text stays and the reason is logged.</summary>
    public bool Write(string text)
    {
        try
        {
            MakeFolder();
            SetAside(path, isDamaged);
            SetAside(previousPath, isPreviousDamaged);
            SetAside(nextPath);
            isDamaged = isPreviousDamaged = false;
            WriteNext(Encoding.UTF8.GetBytes(Header + text));
            Retry(PutInPlace);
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
            File.Replace(nextPath, path, previousPath);
        }
        else
        {
            File.Move(nextPath, path);
        }
        return true;
    }

    private void WriteNext(byte[] text)
    {
        using var file = new FileStream(nextPath, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        file.Write(text);
        file.Write(Encoding.UTF8.GetBytes(ChecksumLine(text)));
        file.Flush(flushToDisk: true);
    }

    /// <summary>Returns false if the file exists but can't be read or is damaged.</summary>
    private static bool TryRead(string path, out string text)
    {
        text = "";
        if (!Path.Exists(path))
        {
            return true;
        }
        try
        {
            byte[] bytes = Retry(() => File.ReadAllBytes(path));
            int end = bytes.Length - ChecksumLabel.Length - 17;
            bool isOurs = end >= Header.Length && Encoding.UTF8.GetString(bytes, 0, Header.Length) == Header;
            if (isOurs && Encoding.UTF8.GetString(bytes.AsSpan(end)) == ChecksumLine(bytes.AsSpan(0, end)))
            {
                text = Encoding.UTF8.GetString(bytes, Header.Length, end - Header.Length);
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

    /// <summary>Renames a damaged file, or a folder with the file's name, to make room for a new file.</summary>
    private static void SetAside(string path, bool isDamaged = false)
    {
        if (isDamaged && File.Exists(path) || Directory.Exists(path))
        {
            string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
            Directory.Move(path, aside); // also moves files
            Log.Error($"SAVE : {path} was set aside as {aside}.");
        }
    }

    private static T Retry<T>(Func<T> action)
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

    /// <summary>The last line of a file. Its FNV-1a checksum reveals that the text was truncated or changed.</summary>
    private static string ChecksumLine(ReadOnlySpan<byte> text)
    {
        ulong sum = 14695981039346656037;
        foreach (byte part in text)
        {
            sum = (sum ^ part) * 1099511628211;
        }
        return $"{ChecksumLabel}{sum:x16}\n";
    }
}
