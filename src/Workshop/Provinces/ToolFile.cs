using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Workshop.Provinces;

/// <summary>Files of the map's tools, which stay in the tools' own folder. One that cannot be used is told of and stops nothing.</summary>
public static class ToolFile
{
    public static string PathOf(string name) => Path.Combine(Folders.Persistent, name);

    /// <summary>Reads a file and makes something of its text.</summary>
    /// <exception cref="IOException">There is none, or another program holds it.</exception>
    /// <exception cref="JsonException">It is damaged.</exception>
    public static T Read<T>(string name, Func<string, T> understand)
    {
        var path = PathOf(name);
        if (!File.Exists(path))
            throw new FileNotFoundException($"There is no {path} yet.");
        var text = SafeFile.Read(path);
        try
        {
            return understand(text);
        }
        catch (JsonException exception)
        {
            throw new JsonException($"{path} cannot be used: {exception.Message}", exception);
        }
    }

    /// <inheritdoc cref="Read{T}(string, Func{string, T})"/>
    public static void Read(string name, Action<string> use) => Read(name, text =>
    {
        use(text);
        return true;
    });

    public static void Write(string name, string text) => SafeFile.Write(PathOf(name), text);

    /// <summary>Does something with files and returns what there is to say about it, also in the log.</summary>
    public static string Try(Func<string> act)
    {
        try
        {
            var done = act();
            Log.Info(done);
            return done;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning(exception.Message);
            return exception.Message;
        }
    }
}
