using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Map;

public sealed class WorldMapTests : GameTest
{
    private readonly WorldMap _map;

    public WorldMapTests() => _map = TinyMap.Start();

    [Fact]
    public void A_province_changes_hands_in_both_countries_at_once_and_borders_follow()
    {
        Assert.Equal([2], _map.Countries[1].neighbours);
        Assert.True(_map.TransferProvince(3, 1));

        Assert.Equal(1, _map.Provinces[3].countryIndex);
        Assert.Equal([1, 2, 3], _map.Countries[1].provinces.Select(province => province.Index));
        Assert.Equal([4], _map.Countries[2].provinces.Select(province => province.Index));
        Assert.Equal([2], _map.Countries[1].neighbours);
        Assert.Equal([3, 1], _map.Countries[2].neighbours);

        Assert.False(_map.TransferProvince(99, 1));
        Assert.False(_map.TransferProvince(0, 1));
        Assert.False(_map.TransferProvince(3, 99));
    }

    [Fact]
    public void Countries_and_provinces_made_while_playing_come_back_from_a_save_with_everything_else()
    {
        var rebels = _map.CreateCountry("Free B", "Europe");
        _map.TransferProvince(2, rebels);
        var placeholder = _map.CreateProvince("gone_Del1", 3, new MapPoint(-0.494f, -0.495f), new MapPoint(-0.495f, -0.496f), new MapPoint(-0.496f, -0.497f));
        _map.TransferProvince(4, 1);
        _map.TransferProvince(3, 1);
        _map.Countries[1].customLabel = "Empire";
        _map.Countries[1].Attributes["Money"] = "12.5";
        var stored = _map.Export();
        var (countries, provinces) = (stored.Countries, stored.Provinces);

        _map.Owner.Destroy();
        Assert.Null(WorldMap.Current);
        var next = TinyMap.Start();
        next.ImportCountries(countries);
        next.ImportProvinces(provinces);
        next.ImportCountryAttributes(stored.CountryAttributes);

        Assert.Equal([1, 4, 3], next.Countries[1].provinces.Select(province => province.Index));
        Assert.Equal([2], next.Countries[rebels].provinces.Select(province => province.Index));
        Assert.Equal([5, placeholder], next.Countries[3].provinces.Select(province => province.Index));
        Assert.Equal(("Empire", "12.5"), (next.Countries[1].Label, next.Countries[1].Attributes["Money"]));
        Assert.Equal(countries, next.Export().Countries);
        Assert.Equal(provinces, next.Export().Provinces);
    }

    [Fact]
    public void A_period_gives_each_province_its_owner_and_its_values_by_number()
    {
        var attributes = _map.Provinces[1].Attributes;
        Assert.Equal(("100", "1.5", "2", "3"), (attributes["Population"], attributes["GDP"], attributes["Motherland"], attributes["Terrain"]));
        Assert.Equal($$"""{"Buildings":[{"Type":{{(int)BuildingType.Airport}},"Level":1}]}""", attributes["Buildings"]);
        Assert.False(_map.Provinces[2].Attributes.ContainsKey("Buildings"));
    }

    [Fact]
    public void A_random_point_of_a_province_lies_on_its_land()
    {
        for (var i = 0; i < 20; i++)
            Assert.All(_map.Provinces.Skip(1), province => Assert.Same(province, _map.ProvinceAt(province.RandomPointInside())));
    }

    [Fact]
    public void The_picture_to_paint_is_new_only_after_a_change()
    {
        var first = _map.Snapshot;
        Assert.Same(first, _map.Snapshot);
        _map.TransferProvince(3, 1);
        _map.ColourProvince(1, new ProvinceSurface(new Rgba32(1, 2, 3)));
        Assert.Equal((2, 1), (first.Owners[3], _map.Snapshot.Owners[3]));
        Assert.Equal(new Rgba32(1, 2, 3), _map.Snapshot.Surfaces[1].Colour);
        Assert.Empty(first.Surfaces);
    }

    [Fact]
    public void A_click_is_seen_at_once_and_reported_one_frame_later()
    {
        var log = new List<string>();
        _map.OnProvinceClick.Add(click => log.Add($"province {click.Province}"));
        _map.OnMapClick.Add(_ => log.Add("map"));
        _map.Click(TinyWorld.At(1.5, 1.5), 0);
        GameLoop.Step();
        Assert.NotNull(_map.PressedNow);
        Assert.Empty(log);
        GameLoop.Step();
        Assert.Null(_map.PressedNow);
        Assert.Equal(["province 2", "map"], log);

        _map.Click(TinyWorld.At(1.5, 0.5), 0);
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["province 2", "map", "map"], log);
    }

    [Fact]
    public void A_click_on_an_army_means_no_province_unless_the_army_has_died_since()
    {
        var log = new List<string>();
        var army = new SceneObject("Army").AddComponent<MovingObject>();
        _map.OnArmyClick.Add(click => log.Add(click.Army == army ? "army" : "another"));
        _map.OnProvinceClick.Add(click => log.Add($"province {click.Province}"));
        Click();
        army.Owner.Destroy();
        Click();
        Assert.Equal(["army", "province 2"], log);

        void Click()
        {
            _map.Click(TinyWorld.At(1.5, 1.5), 0, army);
            GameLoop.Step();
            GameLoop.Step();
        }
    }

    [Fact]
    public void The_camera_flies_in_the_given_time_even_while_the_map_is_paused()
    {
        var changes = 0;
        _map.OnChangeZoom.Add(() => changes++);
        _map.IsPaused = true;
        _map.FlyToProvince(5, 1, 0.03f);
        for (var i = 0; i < 30; i++)
            GameLoop.Step();
        Assert.True(_map.Camera.IsFlying);
        for (var i = 0; i < 31; i++)
            GameLoop.Step();
        Assert.False(_map.Camera.IsFlying);
        Assert.Equal((_map.Provinces[5].Centre, 0.03f), (_map.Camera.Centre, _map.Zoom));
        Assert.True(_map.Camera.Sees(_map.Provinces[5].Centre));
        Assert.False(_map.Camera.Sees(_map.Provinces[1].Centre));
        Assert.InRange(changes, 50, 61);
    }
}
