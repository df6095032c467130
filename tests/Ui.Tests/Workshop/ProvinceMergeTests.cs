/*
 * Plays through the joining of provinces, from clicks on the map to saved files and on to the map
 * builder that reads them. Most tests use the small world: Click selects a province or gives it
 * land, the tool's buttons save, load, reset or grow, and HolderOf and Names show the result.
 * StartAnew replaces map and tool but leaves the files, so what is there afterwards has come from
 * disk. The last test hands the saved joins to Joiner, which must merge the same land.
 */
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Tests.Map;
using Kestrava.MapBuilder;
using Kestrava.MapBuilder.Shapes;
using Kestrava.Workshop.Provinces;
using Polygon = NetTopologySuite.Geometries.Polygon;

namespace Kestrava.Ui.Tests.Workshop;

public sealed class ProvinceMergeTests : GameTest
{
    // Provinces of the small world, which lie side by side.
    private const int A = 1;
    private const int B = 2;
    private const int C = 3;

    private WorldMap _map;
    private ProvinceMerge _tool;

    /// <summary>
    /// The map is made first, as the parts of a tuple are evaluated from left to right, so it is
    /// there when the tool starts.
    /// </summary>
    public ProvinceMergeTests() => (_map, _tool) = (TinyMap.Start(), SceneObject.With<ProvinceMerge>());

    /// <summary>
    /// Entry 0 stands for no province and has an empty name, so the names line up with the numbers
    /// A, B and C.
    /// </summary>
    private string[] Names => [.. _map.Provinces.Select(province => province.name)];

    [Fact]
    public void A_right_click_gives_land_to_the_selected_province_and_a_save_keeps_it()
    {
        // Nothing is selected yet, so there is no province to receive the land.
        Click(B, button: 1);
        Assert.Empty(_tool.Land.Joins);

        Click(A, button: 0);
        Click(B, button: 1);
        Press(_tool.SaveButton);
        // A province that gave its land away keeps its place with an empty name; the numbers after
        // it do not shift.
        Assert.Equal(["", "a", "", "c", "d", "e"], Names);

        StartAnew();
        Press(_tool.LoadButton);
        Assert.Equal((A, A, C), (HolderOf(A), HolderOf(B), HolderOf(C)));
        Assert.Equal(["", "a", "", "c", "d", "e"], Names);

        Press(_tool.ResetButton);
        Assert.Equal((B, "b"), (HolderOf(B), Names[B]));
    }

    [Theory]
    [InlineData("joins.json", """[{"Piece":{"Longitude":1,"Latitude":1}}]""")]
    [InlineData("joins.json", """[{"Piece":{"Longitude":-90,"Latitude":0},"Province":{"Longitude":-90,"Latitude":0}}]""")]
    [InlineData("provinceGeoData.txt", """[{"name":"a","countryIndex":1}]""")]
    [InlineData("countryGeoData.txt", "null")]
    [InlineData("countryGeoData.txt", null)]
    public void A_damaged_or_missing_file_leaves_the_map_as_it_is(string file, string? content)
    {
        // Saving first makes a full set of good files, so that only the one spoilt below can stop
        // the loading.
        Press(_tool.SaveButton);
        Click(A, button: 0);
        // This join is not in the saved files. It is still there at the end only if the failed
        // loading changed nothing.
        Click(B, button: 1);
        var path = Path.Combine(GeoData.Folder, file);
        File.Delete(path);
        if (content is not null)
            File.WriteAllText(path, content);

        Press(_tool.LoadButton);
        Assert.Equal((A, ""), (HolderOf(B), Names[B]));
        Assert.DoesNotContain("Loaded", _tool.Message);
    }

    [Fact]
    public void A_province_grows_until_it_is_stopped_or_has_all()
    {
        // Without a selected province, growing does not start.
        Press(_tool.ExpandButton);
        Assert.False(_tool.AutoExpand);

        Click(B, button: 0);
        _tool.ExpandButton.Press();
        Run(0.3f);
        Press(_tool.StopButton);
        Run(1);
        Assert.False(_tool.AutoExpand);
        // At least one join shows that growing had begun; the upper limit, checked a second after
        // the stop, shows that it did not go on.
        Assert.InRange(_tool.Land.Joins.Count(), 1, 3);

        Press(_tool.ExpandButton);
        Run(2);
        Assert.False(_tool.AutoExpand);
        Assert.All(_map.Shapes.Parts, piece => Assert.Equal(B, _tool.Land.HolderOf(piece)));
    }

    /// <summary>The game knows Oslo by its number, so the map gives it no land.</summary>
    [Fact]
    public void Growing_ends_when_the_map_refuses()
    {
        // The small world has to go before the map of the real world takes its place.
        _map.Owner.Destroy();
        _map = WorldMap.Create(World.Shared, CountryEntry.ReadAll());
        _tool = SceneObject.With<ProvinceMerge>();
        _map.Click(MapPoint.FromDegrees(10.7, 60), 0);
        Run(0.1f);
        Assert.StartsWith("Oslo", _tool.PrincipalName);

        Press(_tool.ExpandButton);
        // A refused join ends the growing at once instead of being tried again.
        Assert.False(_tool.AutoExpand);
        Assert.Empty(_tool.Land.Joins);
    }

    [Theory]
    [InlineData("LSE", "provinces 6")]
    [InlineData("AQ", "There is no country 100.")]
    [InlineData("SW", "There are no provinces 967 and 965 to be joined.")]
    public void Of_several_keys_in_one_frame_only_the_first_of_the_table_acts(string keys, string message)
    {
        // All keys go down before the first step and so fall into the same frame.
        foreach (var key in keys)
            _tool.Press(key);
        GameLoop.Step();
        // A second frame shows that the keys passed over are not acted on later.
        GameLoop.Step();
        Assert.Equal(message, _tool.Message);
        Assert.False(Directory.Exists(GeoData.Folder));
    }

    [Fact]
    public void The_last_entry_for_a_province_counts_and_numbers_without_a_meaning_are_passed_over()
    {
        Directory.CreateDirectory(GeoData.Folder);
        File.WriteAllText(ToolFile.PathOf(ProvincesDataWrapper.FileName), """
            { "provinces": [
                { "provinceIndex": 1, "provinceTerrainType": 4, "provinceReligionType": 2, "provinceCultureType": 1 },
                { "provinceIndex": 1, "provinceTerrainType": 99, "provinceReligionType": 3, "provinceCultureType": 5 },
                { "provinceIndex": 77 } ] }
            """);
        // The file must be written before this, since it is read while map and tool start, without
        // a press of the load button. Its entry for province 77, which the small world lacks, must
        // not upset that.
        StartAnew();
        var province = _map.Provinces[A];
        Assert.Equal((TerrainType.Hills, ReligionType.Hinduism, CultureType.Nordic), (province.terrainType, province.religionType, province.cultureType));
    }

    [Fact]
    public void The_maker_of_the_map_makes_one_province_of_saved_joins_unless_a_border_runs_between()
    {
        Click(A, button: 0);
        Click(B, button: 1);
        Press(_tool.SaveButton);
        var joins = LandJoin.ReadAll(File.ReadAllText(Path.Combine(GeoData.Folder, "joins.json")));

        var joined = Joiner.Join([Square("a", 0), Square("b", 1), Square("c", 2)], joins, new Places([], []));
        Assert.Equal(["a", "c"], joined.Select(province => province.RegionName));
        // One polygon, not a collection of two, shows that the common border is gone. Two columns
        // of 5 degrees make 10 of the 360 around the world.
        Assert.IsType<Polygon>(joined[0].Land);
        Assert.Equal(10 / 360.0, joined[0].Land.EnvelopeInternal.Width, 6);

        // Only the owners in 1960 differ, SYR and EGY, so the refusal must name that year and no
        // other.
        var refusal = Assert.Throws<JoinException>(() => Joiner.Join([Square("a", 0), Square("b", 1, in1960: "EGY")], joins, new Places([], [])));
        Assert.Contains("1960", refusal.Message);
        Assert.DoesNotContain("1990", refusal.Message);
    }

    /// <summary>A province where the small world has it.</summary>
    private static Kestrava.MapBuilder.Shapes.Province Square(string name, int column, string in1960 = "SYR")
    {
        var (west, east, south, north) = (column * 5, column * 5 + 5, 5, 10);
        // The first corner comes again at the end because a polygon's ring has to be closed.
        var ring = new[] { (west, south), (east, south), (east, north), (west, north), (west, south) };
        var land = Plane.Factory.CreatePolygon([.. ring.Select(corner => Plane.At(corner.Item1, corner.Item2))]);
        return new Kestrava.MapBuilder.Shapes.Province([name], name, true, new Owners("SYR", "SYR", in1960), land);
    }

    /// <summary>
    /// Looks at the first piece only, which stands for the whole province.
    /// </summary>
    private int HolderOf(int province) => _tool.Land.HolderOf(_map.Shapes.Provinces[province].Parts[0]);

    /// <summary>
    /// Button 0 selects the province, button 1 gives it to the selected one; the short run lets the
    /// tool react.
    /// </summary>
    private void Click(int province, int button)
    {
        _map.Click(_map.Provinces[province].Centre, button);
        Run(0.1f);
    }

    private void StartAnew()
    {
        GameLoop.Reset();
        (_map, _tool) = (TinyMap.Start(), SceneObject.With<ProvinceMerge>());
    }
}
