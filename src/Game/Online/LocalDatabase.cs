using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>Keeps each record in a file of its own among the player's files.</summary>
public sealed class LocalDatabase : IDatabase
{
    public T? Read<T>(string path) where T : class
    {
        var file = FileOf(path);
        if (!File.Exists(file))
            return null;
        try
        {
            return PlainJson.Read<T>(File.ReadAllText(file)) ?? throw new JsonException("The file holds no record.");
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Guarded.Run(() => SafeFile.SetAside(file));
            throw new InvalidDataException($"{path}: {exception.Message}", exception);
        }
    }

    public void Write(string path, object record)
    {
        try
        {
            SafeFile.Write(FileOf(path), PlainJson.Write(record));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {exception.Message}");
        }
    }

    private static string FileOf(string path) => Path.Combine(Folders.Persistent, "Database", path + ".json");
}
