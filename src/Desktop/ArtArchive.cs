using System.IO.Compression;
using Kestrava.Engine;

namespace Kestrava.Desktop;

/// <summary>One of the archives that the art scripts make: opened at the first question, read from any thread.</summary>
internal sealed class ArtArchive(string name)
{
    private readonly Lazy<ZipArchive?> _archive = new(() => Open(name));

    /// <summary>The content of a file, or null when the archive has none of that name.</summary>
    public byte[]? Read(string file)
    {
        if (_archive.Value is not { } archive)
            return null;
        // An archive has one read position for all its files.
        lock (archive)
        {
            if (archive.GetEntry(file) is not { } entry)
                return null;
            using var stream = entry.Open();
            var content = new byte[entry.Length];
            stream.ReadExactly(content);
            return content;
        }
    }

    private static ZipArchive? Open(string name)
    {
        try
        {
            return ZipFile.OpenRead(Path.Combine(AppContext.BaseDirectory, "art", name));
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"art/{name} cannot be read: {exception.Message}");
            return null;
        }
    }
}
