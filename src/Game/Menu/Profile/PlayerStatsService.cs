using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Menu.Profile;

public sealed class PlayerStatsData
{
    public int version = 1;
    public int conquireCountries;
    public int conquireProvinces;
    public int winBattles;
    public int winTacticBattles;
}

/// <summary>What the player has achieved in all games together.</summary>
public sealed class PlayerStatsService
{
    private const double SecondsBetweenSaves = 1;

    private static readonly string[] _legacyKeys = ["ConquireCountries", "ConquireProvinces", "WinBattles", "WinTacticBattles"];

    private readonly DebouncedSaveScheduler _lateSave;
    private PlayerStatsData _data = new();
    private double _lastSaveTime;

    public PlayerStatsService() => _lateSave = new DebouncedSaveScheduler((float)SecondsBetweenSaves, SaveImmediate);

    public int ConquireCountries => _data.conquireCountries;

    public int ConquireProvinces => _data.conquireProvinces;

    public int WinBattles => _data.winBattles;

    public int WinTacticBattles => _data.winTacticBattles;

    private static string SavePath => Path.Combine(Folders.Persistent, "player_stats.json");

    /// <summary>Reads the file. Without one, the counts that older versions kept among the preferences move into it.</summary>
    public void InitFromLegacy()
    {
        if (Load() is { } stored)
        {
            _data = stored;
            return;
        }
        var old = _legacyKeys.Select(key => (int)Preferences.GetFloat(key)).ToArray();
        _data = new PlayerStatsData { conquireCountries = old[0], conquireProvinces = old[1], winBattles = old[2], winTacticBattles = old[3] };
        if (!TrySave())
            return;
        foreach (var key in _legacyKeys)
            Preferences.Delete(key);
        Log.Info("The player's statistics have a file of their own now");
    }

    public void AddConquireCountry() => Count(ref _data.conquireCountries);

    public void AddConquireProvince() => Count(ref _data.conquireProvinces);

    public void AddWinBattle() => Count(ref _data.winBattles);

    public void AddWinTacticBattle() => Count(ref _data.winTacticBattles);

    public void SaveImmediate() => TrySave();

    // A peace that hands over many provinces counts them all at once: the first is written now, the rest together.
    private void Count(ref int counter)
    {
        counter++;
        if (Clock.RealTime - _lastSaveTime < SecondsBetweenSaves)
            _lateSave.Schedule();
        else
            TrySave();
    }

    private static PlayerStatsData? Load()
    {
        if (!File.Exists(SavePath))
            return null;
        try
        {
            if (PlainJson.Read<PlayerStatsData>(File.ReadAllText(SavePath)) is { } data)
                return data;
            throw new JsonException("The file holds no record.");
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"PlayerStats Load failed: {exception.Message}");
            Guarded.Run(() => SafeFile.SetAside(SavePath));
            return null;
        }
    }

    private bool TrySave()
    {
        _lastSaveTime = Clock.RealTime;
        try
        {
            SafeFile.Write(SavePath, PlainJson.Write(_data, indented: true));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"PlayerStats Save failed: {exception.Message}");
            return false;
        }
    }
}
