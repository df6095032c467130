namespace Kestrava.Engine;

/// <summary>Writes files so that a crash at any moment leaves the old content or the new one, never a half.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Write(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>Moves a file that cannot be read out of the way, so that nothing of the player's is ever deleted.</summary>
    public static void SetAside(string path)
    {
        if (!File.Exists(path))
            return;
        var name = $"{path}.unreadable";
        for (var number = 2; File.Exists(name); number++)
            name = $"{path}.unreadable{number}";
        File.Move(path, name);
        Log.Warning($"{path} could not be read and was kept as {name}");
    }
}
