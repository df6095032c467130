using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Menu;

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
    private static readonly string[] _legacyKeys = ["ConquireCountries", "ConquireProvinces", "WinBattles", "WinTacticBattles"];

    // A peace that hands over many provinces counts them all at once.
    private readonly DebouncedSaveScheduler _save;
    private PlayerStatsData _data = new();

    public PlayerStatsService() => _save = new DebouncedSaveScheduler(1, Save);

    public int ConquireCountries => _data.conquireCountries;

    public int ConquireProvinces => _data.conquireProvinces;

    public int WinBattles => _data.winBattles;

    public int WinTacticBattles => _data.winTacticBattles;

    private static string SavePath => Path.Combine(Folders.Persistent, "player_stats.json");

    /// <summary>Reads the file. Without one, the counts that older versions kept among the preferences move into it.</summary>
    public void InitFromLegacy()
    {
        if (RecordFile.Read<PlayerStatsData>(SavePath) is { } stored)
        {
            _data = stored;
            return;
        }
        var old = _legacyKeys.Select(key => (int)Preferences.GetFloat(key)).ToArray();
        _data = new PlayerStatsData { conquireCountries = old[0], conquireProvinces = old[1], winBattles = old[2], winTacticBattles = old[3] };
        if (!Save())
            return;
        foreach (var key in _legacyKeys)
            Preferences.Delete(key);
        Log.Info("The player's statistics have a file of their own now");
    }

    public void AddConquireCountry() => Count(ref _data.conquireCountries);

    public void AddConquireProvince() => Count(ref _data.conquireProvinces);

    public void AddWinBattle() => Count(ref _data.winBattles);

    public void AddWinTacticBattle() => Count(ref _data.winTacticBattles);

    private void Count(ref int counter)
    {
        counter++;
        _save.Schedule();
    }

    private bool Save() => RecordFile.Write(SavePath, _data);
}
