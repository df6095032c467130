using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Menu.Profile;

/// <summary>Small records that are kept as text among the preferences.</summary>
public static class StoredRecord
{
    /// <summary>The record, or nothing when there is none that can be read.</summary>
    public static T? Read<T>(string key) where T : class
    {
        if (!Preferences.Has(key))
            return null;
        try
        {
            return PlainJson.Read<T>(Preferences.GetString(key));
        }
        catch (JsonException exception)
        {
            Log.Error($"\"{key}\" among the preferences could not be read: {exception.Message}");
            return null;
        }
    }

    public static void Write(string key, object record)
    {
        Preferences.SetString(key, PlainJson.Write(record));
        Preferences.Flush();
    }
}
