using System.Collections.Concurrent;

namespace Kestrava.Engine;

/// <summary>
/// Writes files so that a crash at any moment leaves the old content or the new one, never a half. A file that could not
/// even be opened may be whole, so nothing takes its place for the rest of the run.
/// </summary>
public static class SafeFile
{
    private const int MostTries = 10;
    private const int MillisecondsBetweenTries = 50;

    // Saves are written in the background.
    private static readonly ConcurrentDictionary<string, bool> _unopened = [];

    // What could not be replaced the last time.
    private static readonly ConcurrentDictionary<string, bool> _unreplaced = [];

    /// <summary>Reads a text. A program that holds the file for a moment, such as a backup, is waited for.</summary>
    /// <exception cref="IOException">The file cannot be opened.</exception>
    public static string Read(string path)
    {
        var text = "";
        WaitFor(path, () => text = File.ReadAllText(path), _unopened, "cannot be opened and stays as it is");
        return text;
    }

    /// <summary>Writes a text. A program that holds the present file for a moment, such as a virus scanner, is waited for.</summary>
    public static void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Write(string path, byte[] content)
    {
        if (_unopened.ContainsKey(path))
            throw new IOException("It could not be opened before, so it stays as it is.");
        // Some systems would replace it all the same.
        if (File.Exists(path) && File.GetAttributes(path).HasFlag(FileAttributes.ReadOnly))
            throw new UnauthorizedAccessException($"{path} is write-protected.");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        try
        {
            using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            // Once the fresh file is written, it is not the folder that is closed.
            WaitFor(path, () => File.Move(fresh, path, overwrite: true), _unreplaced, "cannot be replaced");
            _unreplaced.TryRemove(path, out _);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Half a file would take up the last room of a full disk.
            Remove(fresh);
            throw;
        }
    }

    /// <summary>Keeps the present content beside the file, before something doubtful takes its place.</summary>
    public static void KeepCopy(string path)
    {
        if (File.Exists(path))
            File.Copy(path, $"{path}.before", overwrite: true);
    }

    /// <summary>Moves a file with broken content out of the way, so that nothing of the player's is ever deleted.</summary>
    public static void SetAside(string path)
    {
        if (!File.Exists(path) || _unopened.ContainsKey(path))
            return;
        var name = $"{path}.broken";
        for (var number = 2; File.Exists(name); number++)
            name = $"{path}.{number}.broken";
        File.Move(path, name);
        Log.Warning($"{path} could not be read and was kept as {name}");
    }

    /// <summary>Tries for half a second, but only once where that was in vain before.</summary>
    private static void WaitFor(string path, Action act, ConcurrentDictionary<string, bool> inVain, string failure)
    {
        for (var tries = inVain.ContainsKey(path) ? MostTries : 1; ; tries++)
        {
            try
            {
                act();
                return;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (tries == MostTries)
                {
                    inVain[path] = true;
                    throw new IOException($"{path} {failure}: {exception.Message}", exception);
                }
            }
            Thread.Sleep(MillisecondsBetweenTries);
        }
    }

    /// <summary>What cannot be removed is written over the next time. The failure before it is the one to tell of.</summary>
    private static void Remove(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} stays behind: {exception.Message}");
        }
    }
}
