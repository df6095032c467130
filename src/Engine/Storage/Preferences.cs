using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrava.Engine;

/// <summary>Settings and small state under fixed keys, in one file of the persistent folder.</summary>
public static class Preferences
{
    private const double SecondsBetweenWrites = 1;

    private static JsonObject? _values;
    private static bool _isChanged;
    private static double _nextWrite;

    private static string FilePath => Path.Combine(Folders.Persistent, "preferences.json");

    private static JsonObject Values => _values ??= Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public static string GetString(string key, string fallback = "") => Get(key, fallback);

    /// <summary>A small record that is kept as text; nothing when there is none that can be read.</summary>
    public static T? GetRecord<T>(string key) where T : class
    {
        var text = GetString(key);
        try
        {
            return text.Length > 0 ? PlainJson.Read<T>(text) : null;
        }
        catch (JsonException exception)
        {
            Log.Error($"\"{key}\" among the preferences could not be read: {exception.Message}");
            return null;
        }
    }

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void SetString(string key, string value) => Set(key, value);

    public static void SetRecord(string key, object record) => Set(key, PlainJson.Write(record));

    public static void Delete(string key) => _isChanged |= Values.Remove(key);

    /// <summary>Writes at once; otherwise changes are written within a second and when the game ends.</summary>
    /// <returns>Whether all lies in the file now.</returns>
    public static bool Flush()
    {
        if (!_isChanged)
            return true;
        _nextWrite = Clock.RealTime + SecondsBetweenWrites;
        try
        {
            SafeFile.Write(FilePath, Values.ToJsonString(new JsonSerializerOptions { WriteIndented = true }));
            _isChanged = false;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be written: {exception.Message}");
            return false;
        }
    }

    /// <summary>Forgets what is in memory and reads the file again at the next use.</summary>
    public static void Reload()
    {
        _values = null;
        _isChanged = false;
        _nextWrite = 0;
    }

    internal static void WriteIfDue()
    {
        if (_isChanged && Clock.RealTime >= _nextWrite)
            Flush();
    }

    private static T Get<T>(string key, T fallback) =>
        Values[key] is JsonValue value && value.TryGetValue(out T? found) ? found : fallback;

    private static void Set<T>(string key, T value)
    {
        Values[key] = JsonValue.Create(value);
        _isChanged = true;
    }

    private static JsonObject Read()
    {
        if (!File.Exists(FilePath))
            return [];
        try
        {
            return Parse(SafeFile.Read(FilePath));
        }
        catch (IOException exception)
        {
            Log.Error(exception.Message);
            return [];
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Error($"The preferences could not be read: {exception.Message}");
            Guarded.Run(() => SafeFile.SetAside(FilePath));
            return [];
        }
    }

    /// <summary>Of a key that stands there twice the later value counts.</summary>
    private static JsonObject Parse(string text)
    {
        using var document = JsonDocument.Parse(text);
        var values = new JsonObject();
        foreach (var entry in document.RootElement.EnumerateObject())
            values[entry.Name] = JsonValue.Create(entry.Value.Clone());
        return values;
    }
}
