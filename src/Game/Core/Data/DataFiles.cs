using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Reads the data files into records and says exactly what is wrong with a file that does not fit.</summary>
public static class DataFiles
{
    /// <summary>Reads one file of the data folder, such as "countries/2025.json".</summary>
    /// <exception cref="DataException">The file is missing or does not hold such a record.</exception>
    public static T Read<T>(string name) => Parse<T>($"data/{name}", ReadBytes(name));

    /// <inheritdoc cref="Read"/>
    public static List<T> ReadList<T>(string name) => Read<List<T>>(name);

    /// <summary>Joins the lists of all files in a subfolder, in the order of their names.</summary>
    /// <exception cref="DataException">The folder is missing, or one of its files does not hold such records.</exception>
    public static List<T> ReadFolder<T>(string folder)
    {
        var path = Path.Combine(Folders.Data, folder);
        if (!Directory.Exists(path))
            throw new DataException($"The folder data/{folder} is missing.");
        return Directory.GetFiles(path, "*.json")
            .Select(file => $"{folder}/{Path.GetFileName(file)}")
            .Order(StringComparer.Ordinal)
            .SelectMany(ReadList<T>)
            .ToList();
    }

    /// <summary>Reads a record from the content of a file; the name serves the message about an error.</summary>
    /// <exception cref="DataException">The content does not hold such a record.</exception>
    public static T Parse<T>(string name, ReadOnlySpan<byte> content)
    {
        var reader = new RecordReader(content);
        try
        {
            return (T)reader.ReadAll(typeof(T));
        }
        catch (FormatException exception)
        {
            throw new DataException($"{name}, line {reader.Line}: {exception.Message}", exception);
        }
        catch (JsonException exception)
        {
            throw new DataException($"{name}, line {exception.LineNumber + 1}: {exception.Message}", exception);
        }
    }

    private static byte[] ReadBytes(string name)
    {
        try
        {
            return File.ReadAllBytes(Path.Combine(Folders.Data, name));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new DataException($"data/{name} cannot be read: {exception.Message}", exception);
        }
    }
}
