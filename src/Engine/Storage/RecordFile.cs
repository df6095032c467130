using System.Text.Json;

namespace Kestrava.Engine;

/// <summary>Plain records, each in a file of its own. A failure is logged, and the game goes on without the record.</summary>
public static class RecordFile
{
    /// <summary>The record, or nothing when there is none. A file with broken content is kept aside.</summary>
    public static T? Read<T>(string path) where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return PlainJson.Read<T>(SafeFile.Read(path)) ?? throw new JsonException("It holds no record.");
        }
        catch (IOException exception)
        {
            Log.Error(exception.Message);
            return null;
        }
        catch (JsonException exception)
        {
            Log.Error($"{path} could not be read: {exception.Message}");
            Guarded.Run(() => SafeFile.SetAside(path));
            return null;
        }
    }

    /// <summary>Replaces what is there. False when that fails.</summary>
    public static bool Write(string path, object record)
    {
        try
        {
            SafeFile.Write(path, PlainJson.Write(record));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {exception.Message}");
            return false;
        }
    }
}
