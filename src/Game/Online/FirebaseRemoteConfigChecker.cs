using System.Globalization;
using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>The politicians whom every player may hire for gold.</summary>
public sealed class ShopPoliticPersonsConfig
{
    public int version;
    public string[] ids = [];
}

/// <summary>
/// Hands the profile what may change without a new version of the game. It stands in "remoteConfig.json" among the
/// player's files; without that file all premium politicians can be had and no update is offered.
/// </summary>
public sealed class FirebaseRemoteConfigChecker : Component
{
    private const string AppVersionKey = "AppVersion";
    private const string ShopPersonsKey = "Shop_Persons";

    private IGameData _gameData = null!;

    protected override void OnCreated()
    {
        _gameData = AllServices.Container.Get<IGameData>();
        _gameData.currentAppVersion = VersionNumber(Device.AppVersion) ?? 0;
        GetRemoteConfig();
    }

    private static string ConfigPath => Path.Combine(Folders.Persistent, "remoteConfig.json");

    private void GetRemoteConfig()
    {
        if (!File.Exists(ConfigPath))
        {
            var persons = AllServices.Container.Get<IStaticDataService>().PoliticPersonsList;
            _gameData.SetShopPoliticPersons(persons.Where(person => person.isShopPremium).Select(person => person.id));
            return;
        }
        if (ReadConfig() is not { } config)
        {
            Log.Warning("Failed to fetch Remote Config data.");
            return;
        }
        if (config.TryGetValue(AppVersionKey, out var latest) && VersionNumber(latest) is { } number)
            _gameData.latestAppVersion = number;
        ReadShopPoliticPersons(config.GetValueOrDefault(ShopPersonsKey, ""));
    }

    /// <summary>The values by their keys, each as text; nothing when the file cannot be read.</summary>
    private static Dictionary<string, string>? ReadConfig()
    {
        try
        {
            using var config = JsonDocument.Parse(File.ReadAllText(ConfigPath));
            return config.RootElement.EnumerateObject().ToDictionary(value => value.Name, value => value.Value.ToString());
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{ConfigPath}: {exception.Message}");
            return null;
        }
    }

    /// <summary>"1.2.10" becomes 1210: versions are only ever compared by that number.</summary>
    private static float? VersionNumber(string version)
    {
        if (float.TryParse(version.Replace(".", ""), NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Warning($"Failed to parse version string: {version}. Ensure it follows a valid numeric format.");
        return null;
    }

    private void ReadShopPoliticPersons(string text)
    {
        try
        {
            var config = text.ToDeserialized<ShopPoliticPersonsConfig>();
            if (config?.ids is not { Length: > 0 } ids)
            {
                _gameData.SetDefaultShopPoliticPersons();
                return;
            }
            if (config.version < 1)
                Log.Warning("[RemoteConfig] ShopPersons version unsupported");
            _gameData.SetShopPoliticPersons(ids);
        }
        catch (JsonException exception)
        {
            Log.Error($"[RemoteConfig] Failed to parse ShopPoliticPersons: {exception.Message}");
        }
    }
}
