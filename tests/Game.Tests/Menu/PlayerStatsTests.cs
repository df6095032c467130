using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Menu;

public sealed class PlayerStatsTests : GameTest
{
    private string StatsFile => Path.Combine(Folder, "player_stats.json");

    [Fact]
    public void Counts_of_an_old_version_move_into_the_file_once()
    {
        Preferences.SetFloat("ConquireCountries", 2);
        Preferences.SetFloat("ConquireProvinces", 17);
        Preferences.SetFloat("WinBattles", 3.9f);

        var stats = OpenStats();

        Assert.Equal((2, 17, 3, 0), (stats.ConquireCountries, stats.ConquireProvinces, stats.WinBattles, stats.WinTacticBattles));
        Assert.False(Preferences.Has("ConquireProvinces"));
        Assert.Equal(17, OpenStats().ConquireProvinces);
    }

    [Fact]
    public void Everything_counted_is_in_the_file_a_second_later_or_when_the_game_ends()
    {
        new SceneObject("Services").AddComponent<CoroutineGameRunner>();
        var stats = OpenStats();
        stats.AddConquireCountry();
        for (var province = 0; province < 4; province++)
            stats.AddConquireProvince();
        Run(1.1f);
        Assert.Equal((1, 4), (OpenStats().ConquireCountries, OpenStats().ConquireProvinces));

        stats.AddWinBattle();
        stats.AddWinTacticBattle();
        GameLoop.Quit();
        Assert.Equal((1, 1), (OpenStats().WinBattles, OpenStats().WinTacticBattles));
    }

    [Fact]
    public void A_damaged_file_is_kept_aside()
    {
        File.WriteAllText(StatsFile, "{\"winBattles\": 12");
        Assert.Equal(0, OpenStats().WinBattles);
        Assert.Contains("12", File.ReadAllText(StatsFile + ".broken"));
        ExpectErrors("could not be read");
    }

    private static PlayerStatsService OpenStats()
    {
        var stats = new PlayerStatsService();
        stats.InitFromLegacy();
        return stats;
    }
}
