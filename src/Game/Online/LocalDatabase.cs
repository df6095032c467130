/*
 * Turns a record path into a JSON file below "Database", so that "users/7f3a" becomes
 * "Database/users/7f3a.json", and leaves reading and writing to RecordFile.
 */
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
        // The file was there a moment ago, so null means unreadable; throwing keeps that apart
        // from a missing record.
        return RecordFile.Read<T>(file) ?? throw new InvalidDataException($"The record {path} could not be read.");
    }

    public IReadOnlyList<string> List(string path)
    {
        var folder = new DirectoryInfo(Path.Combine(Root, path));
        // Looks only at the folder itself, not below it.
        return folder.Exists ? [.. folder.GetFiles("*.json").Select(file => Path.GetFileNameWithoutExtension(file.Name))] : [];
    }

    public bool Write(string path, object record) => RecordFile.Write(FileOf(path), record);

    private static string Root => Path.Combine(Folders.Persistent, "Database");

    private static string FileOf(string path) => Path.Combine(Root, path + ".json");
}
