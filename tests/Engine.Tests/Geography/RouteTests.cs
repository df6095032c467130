/*
 * Checks how a World finds provinces, shores and ways by land, sea and air. Most tests draw a map
 * with TinyWorld and name places in columns and rows of five degrees; others hand their own
 * polygons to a WorldBuilder. Provinces are numbered from 1 in the order they were added, which
 * for a drawn map means row by row from the north, and -1 means no province. AssertStaysOn walks
 * along a finished route to show that it keeps to land or to sea.
 */
using Kestrava.Engine.Geography;

namespace Kestrava.Engine.Tests.Geography;

public sealed class RouteTests
{
    [Fact]
    public void A_point_tells_its_province_and_whether_it_is_land_or_sea()
    {
        var plan = TinyWorld.Plan("ab.", "..c");
        // The lake lies wholly inside a, which fills column 0 of the upper row.
        plan.AddLake([TinyWorld.At(0.4, 1.4), TinyWorld.At(0.6, 1.4), TinyWorld.At(0.6, 1.6), TinyWorld.At(0.4, 1.6)]);
        var world = plan.Build();

        // Rows count from the south, so a and b lie between 1 and 2 and c between 0 and 1. The
        // last place is off the drawing and counts as open sea.
        Assert.Equal([1, 2, -1, 3, -1], new[] { (0.2, 1.2), (1.1, 1.9), (2.5, 1.5), (2.5, 0.5), (-7, 3) }.Select(place => world.ProvinceAt(TinyWorld.At(place.Item1, place.Item2))));
        var inLake = TinyWorld.At(0.5, 1.5);
        // Water of a lake still belongs to the province round it, but is neither land nor sea.
        Assert.Equal((1, false, false), (world.ProvinceAt(inLake), world.IsLand(inLake), world.IsSea(inLake)));
        Assert.Null(world.FindSea(inLake, 0.001f));
        // The place is 0.1 columns, half a degree, west of c. With the globe's 360 degrees as one
        // unit, as in TinyWorld's InnerRadius, that is about 0.0014 and within reach; b, half a
        // row to the north, is about 0.007 away.
        Assert.Equal(3, world.ProvinceAt(world.FindLand(TinyWorld.At(1.9, 0.5), 0.004f)!.Value));
    }

    [Fact]
    public void Corners_at_the_height_of_a_row_of_cells_leave_no_gap_in_the_land()
    {
        // A saw whose teeth lie exactly where the index looks for crossings.
        var heights = Enumerable.Range(0, 120).Select(row => 0.125 + row * 0.25).ToArray();
        // The teeth swing between longitude 10 and 12 while they climb, and two corners at
        // longitude 30 close the shape on the east.
        MapPoint[] outline = [.. heights.Select((height, i) => MapPoint.FromDegrees(10 + i % 2 * 2, height)), MapPoint.FromDegrees(30, heights[^1]), MapPoint.FromDegrees(30, heights[0])];
        var builder = new WorldBuilder();
        builder.AddProvince(new ProvincePlan { Name = "saw", Polygons = [new Polygon(outline, [])], Centre = MapPoint.FromDegrees(20, 20), InnerRadius = 0.001f });
        var world = builder.Build();
        // At each of these heights one edge of the saw ends and the next begins, so the west side
        // must count as crossed once, not twice or never. The lowest and highest are left out
        // because the outline itself runs along them.
        Assert.All(heights[1..^1], height => Assert.Equal(1, world.ProvinceAt(MapPoint.FromDegrees(20.1, height))));
    }

    [Fact]
    public void A_land_route_passes_the_provinces_in_order_and_never_crosses_water()
    {
        // Every letter drawn is a province of its own, so the two squares named d are two
        // provinces and the route lists d twice.
        var world = TinyWorld.Draw("abc.", "..d.", "fed.", "....", "g...");
        // From a to f is only two rows due south, but a row of sea lies between, so the way leads
        // round by the east.
        var route = world.FindLandRoute(TinyWorld.At(0.5, 4.5), TinyWorld.At(0.5, 2.5))!;
        Assert.Equal(["a", "b", "c", "d", "d", "e", "f"], route.Provinces.Select(province => world.Provinces[province].Name));
        AssertStaysOn(world.FindLand, route);
        // A whole row of sea cuts g off, and a goal without a land link gives null.
        Assert.Null(world.FindLandRoute(TinyWorld.At(0.5, 4.5), TinyWorld.At(0.5, 0.5)));
    }

    [Theory]
    [InlineData("", "sxg")]
    [InlineData("x", "sopqg")]
    [InlineData("xp", "sxg")]
    public void A_land_route_stays_in_open_provinces_unless_there_is_no_such_way(string closed, string expected)
    {
        // The numbers run s 1, x 2, g 3 and then o, p, q, so Provinces[1] is s and Provinces[3] is
        // g.
        var world = TinyWorld.Draw("sxg", "opq");
        // The last argument tells which provinces are open. With x closed the way takes the
        // southern row; with p closed as well no open way is left, and the short one through x is
        // given after all.
        var route = world.FindLandRoute(world.Provinces[1].Centre, world.Provinces[3].Centre, province => !closed.Contains(world.Provinces[province].Name))!;
        Assert.Equal(expected, string.Concat(route.Provinces.Select(province => world.Provinces[province].Name)));
    }

    [Theory]
    [InlineData("hg", "", "g")]
    [InlineData("hgx", "", "x")]
    [InlineData("hg", "x", null)]
    [InlineData("h", "", null)]
    public void The_nearest_province_on_foot_lies_on_this_side_of_the_water(string meant, string closed, string? expected)
    {
        var world = TinyWorld.Draw("h.sxyg");
        // The search starts in s. By air h is two columns off and g three, but column 1 is sea, so
        // h never counts. With x closed the only way east is shut, and the answer is null although
        // g is meant.
        var nearest = world.FindNearestOnFoot(TinyWorld.At(2.5, 0.5), province => meant.Contains(world.Provinces[province].Name), province => !closed.Contains(world.Provinces[province].Name));
        Assert.Equal(expected, nearest is { } found ? world.Provinces[found].Name : null);
    }

    [Theory]
    [InlineData("x", true)]
    [InlineData("xp", false)]
    public void An_army_that_must_stay_in_open_provinces_may_have_no_way(string closed, bool hasWay)
    {
        var world = TinyWorld.Draw("sxg", "opq");
        // With x and p closed the same call without mustStay falls back on the way through x; with
        // it the answer is null. Closing x alone leaves the southern row open.
        var route = world.FindLandRoute(
            world.Provinces[1].Centre, world.Provinces[3].Centre, province => !closed.Contains(world.Provinces[province].Name), mustStay: true);
        Assert.Equal(hasWay, route is not null);
    }

    [Fact]
    public void Troops_find_the_nearest_shore_even_of_a_tiny_island()
    {
        var plan = TinyWorld.Plan("a.....");
        // A thousandth of a column is 0.005 degrees, so the island is some 550 metres wide.
        var island = new[] { (3.0, 0.5), (3.001, 0.5), (3.001, 0.501), (3.0, 0.501) }.Select(corner => TinyWorld.At(corner.Item1, corner.Item2)).ToArray();
        plan.AddProvince(new ProvincePlan { Name = "island", Polygons = [new Polygon(island, [])], Centre = TinyWorld.At(3.0005, 0.5005), InnerRadius = 0.000001f });
        var world = plan.Build();

        // The island is 0.13 columns away, about 72 km, and so within the 100 km allowed.
        Assert.Equal(2, world.ProvinceAt(world.FindShore(TinyWorld.At(3.13, 0.47), 100)!.Value));
        Assert.Equal(1, world.ProvinceAt(world.FindShore(TinyWorld.At(1.1, 0.5), 100)!.Value));
        // Both shores are a full column away, about 555 km, so nothing is in reach.
        Assert.Null(world.FindShore(TinyWorld.At(2, 0.5), 100));
    }

    [Fact]
    public void Troops_only_go_ashore_where_they_can_go_on_to_the_middle_of_the_province()
    {
        var builder = new WorldBuilder();
        // One province of two pieces: the mainland with the centre, and an islet off its east
        // coast with no land link to it.
        builder.AddProvince(new ProvincePlan
        {
            Name = "coast",
            Polygons = [Square(0, 1), Square(1.05, 0.02)],
            Centre = TinyWorld.At(0.5, 0.5),
            InnerRadius = 0.001f,
        });
        var world = builder.Build();
        var ship = TinyWorld.At(1.1, 0.01);

        // The islet is the nearer, about 17 km from the ship against 56 km for the mainland, yet
        // the landing must fall on the mainland's edge at column 1.
        Assert.InRange(world.FindShore(ship, 100)!.Value.X, TinyWorld.At(0.99, 0).X, TinyWorld.At(1, 0).X);
        // Within 40 km there is only the islet, and that gives null rather than a landing with no
        // way on.
        Assert.Null(world.FindShore(ship, 40));

        static Polygon Square(double west, double size) => new(
            [TinyWorld.At(west, 0), TinyWorld.At(west + size, 0), TinyWorld.At(west + size, size), TinyWorld.At(west, size)], []);
    }

    [Fact]
    public void Within_a_bent_province_the_way_follows_the_land()
    {
        var builder = new WorldBuilder();
        // A horseshoe that opens to the north.
        MapPoint[] outline = [.. new[] { (0, 0), (5, 0), (5, 4), (4, 4), (4, 1), (1, 1), (1, 4), (0, 4) }.Select(corner => TinyWorld.At(corner.Item1, corner.Item2))];
        builder.AddProvince(new ProvincePlan { Name = "u", Polygons = [new Polygon(outline, [])], Centre = TinyWorld.At(2.5, 0.5), InnerRadius = 0.001f });
        var world = builder.Build();
        // Both ends lie in the same province, one in each arm, so the list of provinces alone
        // would allow a straight line over the gap.
        var route = world.FindLandRoute(TinyWorld.At(0.5, 3.5), TinyWorld.At(4.5, 3.5))!;
        AssertStaysOn(world.FindLand, route);
        // The shortest way bends at the two inner corners, (1, 1) and (4, 1), which makes four
        // points with both ends. Two more are allowed.
        Assert.InRange(route.Points.Count, 4, 6);
    }

    [Fact]
    public void A_land_route_goes_round_a_lake()
    {
        var plan = TinyWorld.Plan("abc");
        // The lake covers the middle of b and both borders at mid-height, but leaves a strip of
        // land to the south and a narrower one to the north. A way through the centres would be
        // wet.
        plan.AddLake([TinyWorld.At(0.8, 0.3), TinyWorld.At(2.2, 0.3), TinyWorld.At(2.2, 0.9), TinyWorld.At(0.8, 0.9)]);
        var world = plan.Build();
        var route = world.FindLandRoute(TinyWorld.At(0.5, 0.5), TinyWorld.At(2.5, 0.5))!;
        AssertStaysOn(world.FindLand, route);
    }

    [Fact]
    public void A_border_that_lies_in_a_lake_from_end_to_end_is_no_way()
    {
        var plan = TinyWorld.Plan("ab");
        // The lake reaches past both ends of the border at column 1, so a and b still touch on
        // paper but have no dry crossing.
        plan.AddLake([TinyWorld.At(0.8, -0.1), TinyWorld.At(1.2, -0.1), TinyWorld.At(1.2, 1.1), TinyWorld.At(0.8, 1.1)]);
        Assert.Null(plan.Build().FindLandRoute(TinyWorld.At(0.5, 0.5), TinyWorld.At(1.5, 0.5)));
    }

    [Fact]
    public void A_sea_route_goes_round_land_and_through_a_canal_only_if_there_is_one()
    {
        // Land encloses two basins, columns 1 to 5 and 6 to 10, with one column of land between
        // them.
        var isthmus = TinyWorld.Plan("aaaaaaaaaaa", "a....a....a", "a....a....a", "aaaaaaaaaaa");
        Assert.Null(isthmus.Build().FindSeaRoute(TinyWorld.At(2, 2), TinyWorld.At(8, 2)));
        // Both ends of the channel lie half a column out at sea. The plan can be built again after
        // the addition.
        isthmus.AddChannel(TinyWorld.At(4.5, 2.2), TinyWorld.At(6.5, 2.2));
        Assert.Contains(TinyWorld.At(6.5, 2.2), isthmus.Build().FindSeaRoute(TinyWorld.At(2, 2), TinyWorld.At(8, 2))!.Points);

        var cape = TinyWorld.Draw(".b.", ".b.", ".b.");
        // The way round the south is about 6.5 + 5 + 6.5 = 18 degrees, or 2000 km. Straight
        // through the land would be about 1100 km and round the north about 2600, so the range
        // below admits the southern way only.
        var route = cape.FindSeaRoute(TinyWorld.At(0.5, 1.2), TinyWorld.At(2.5, 1.2))!;
        AssertStaysOn(cape.FindSea, route);
        Assert.InRange(route.LengthKm, 1500, 2500);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    public void A_ship_that_has_halted_in_a_canal_goes_on_from_there_to_either_side(double goal)
    {
        var isthmus = TinyWorld.Plan("aaaaaaaaaaa", "a....a....a", "a....a....a", "aaaaaaaaaaa");
        isthmus.AddChannel(TinyWorld.At(4.5, 2.2), TinyWorld.At(5.5, 2.2), TinyWorld.At(6.5, 2.2));
        // The halt is inside the land, between two points of the channel, where no open sea is
        // near to start from.
        var (halt, port) = (TinyWorld.At(5.3, 2.2), TinyWorld.At(goal, 2));
        var route = isthmus.Build().FindSeaRoute(halt, port)!;
        Assert.Equal((halt, port), (route.Points[0], route.Points[^1]));
        // The tenth to spare is too little for a detour by the wrong end of the stretch: towards
        // column 2, going by 5.5 first would make about 3.7 columns instead of 3.3.
        Assert.InRange(route.LengthKm, halt.KmTo(port), 1.1 * halt.KmTo(port));
    }

    [Fact]
    public void Land_goes_on_beyond_the_edge_of_the_map()
    {
        var builder = new WorldBuilder();
        // The two squares touch only at the 180th meridian, one at each side of the map.
        foreach (var (name, west) in new[] { ("east", 175), ("west", -180) })
        {
            MapPoint[] square = [MapPoint.FromDegrees(west, 60), MapPoint.FromDegrees(west + 5, 60), MapPoint.FromDegrees(west + 5, 65), MapPoint.FromDegrees(west, 65)];
            builder.AddProvince(new ProvincePlan { Name = name, Polygons = [new Polygon(square, [])], Centre = MapPoint.FromDegrees(west + 2.5, 62.5), InnerRadius = 0.001f });
        }
        var world = builder.Build();
        Assert.Equal([2], world.Provinces[1].Neighbours);
        Assert.Equal([1], world.Provinces[2].Neighbours);
        // Five degrees of longitude at latitude 62.5 are 5 * 111 * 0.46, about 257 km. The long
        // way round the globe would be far outside the range.
        Assert.InRange(world.FindLandRoute(world.Provinces[1].Centre, world.Provinces[2].Centre)!.LengthKm, 250, 262);
        // The sides at 180 and at -180 lie on opposite edges of the map, hence two arcs.
        Assert.Equal(2, world.Arcs.Count(arc => arc.IsMapEdge));
    }

    [Fact]
    public void Ships_and_aircraft_go_on_beyond_the_edge_of_the_map()
    {
        var world = TinyWorld.Draw("a");
        var (asia, america) = (MapPoint.FromDegrees(170, 30), MapPoint.FromDegrees(-170, 30));
        // The goal is 20 degrees to the east across the edge, about 1925 km at this latitude,
        // against 340 degrees the other way.
        Assert.InRange(world.FindSeaRoute(asia, america)!.LengthKm, 1900, 2100);
        Assert.InRange(world.StraightRoute(asia, america).LengthKm, 1900, 2000);
    }

    /// <summary>
    /// Takes FindLand or FindSea as the test for solid ground or open water, and samples each leg
    /// at about every hundredth of its length. The corners themselves are not sampled.
    /// </summary>
    private static void AssertStaysOn(Func<MapPoint, float, MapPoint?> find, Route route)
    {
        // A way may lead along the very shore, where a few metres decide.
        const float Shore = 0.000002f;
        for (var i = 1; i < route.Points.Count; i++)
        {
            for (var share = 0.01f; share < 1; share += 0.01f)
                Assert.NotNull(find(route.Points[i - 1].Towards(route.Points[i], share), Shore));
        }
    }
}
