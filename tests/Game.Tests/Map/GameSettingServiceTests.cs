using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Map;

public sealed class GameSettingServiceTests : GameTest
{
    private static IGameSettingService Settings => Get<IGameSettingService>();

    [Fact]
    public void Every_country_has_a_colour_also_one_that_no_list_knows()
    {
        StartToMenu();
        Settings.Init(Norway);
        var look = Settings.CurrentMapSettings;
        look.mapTransparent = 120.7f;
        look.playerCountryColor = new Rgba(1, 0.5f, 0, 1);

        Assert.Equal(new Rgba32(255, 128, 0, 120), Settings.GetCountryColorByIndex(Norway));
        Assert.Equal(new Rgba32(255, 128, 0, 150), Settings.GetCountryColorOccutatedByIndex(Norway));
        Assert.Equal(new Rgba32(251, 0, 254, 120), Settings.GetCountryColorByIndex(-1));
        Assert.Equal(new Rgba32(136, 0, 208, 120), Settings.GetCountryColorByIndex(1000));
        var known = Get<IStaticDataService>().CountriesConfigs[10];
        Assert.Equal(known.Color with { a = 120 }, Settings.GetCountryColorByIndex(known.CountryIndex));
    }

    [Theory]
    [InlineData("{\"mapTransparent\":50}", 50)]
    [InlineData("{\"mapTransparent\":", 180, "\"MapSettings\"")]
    [InlineData("null", 180)]
    public void Settings_that_cannot_be_read_begin_anew(string stored, float expected, params string[] errors)
    {
        Preferences.SetString("MapSettings", stored);
        StartToMenu();
        Assert.Equal(expected, Settings.CurrentMapSettings.mapTransparent);
        ExpectErrors(errors);
    }

    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.08f, true)]
    [InlineData(0.09f, false)]
    [InlineData(0.08f, false)]
    public void Buildings_are_seen_from_near_if_the_player_wants_them(float zoom, bool isSeen)
    {
        var map = StartGame().map;
        map.Zoom = isSeen ? 0.05f : 0.09f;
        map.Zoom = zoom;
        Assert.Equal(isSeen, map.ShowsBuildings);

        map.Look = new MapSettings { showBuildings = false };
        Assert.False(map.ShowsBuildings);
    }
}
