namespace Kestrava.Game.Online;

/// <summary>The game's own back end: one record at each path, such as "users/7f3a".</summary>
public interface IDatabase
{
    /// <summary>The record, or nothing when there is none.</summary>
    /// <exception cref="InvalidDataException">There is something, but it cannot be read. It is kept aside.</exception>
    T? Read<T>(string path) where T : class;

    /// <summary>The names of the records below a path.</summary>
    IReadOnlyList<string> List(string path);

    /// <summary>Replaces what is there. False when that fails.</summary>
    bool Write(string path, object record);
}
