using Kestrava.Desktop.Tactical;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tests.Tactical;

/// <summary>How the landscape follows from a designer's drawing of the board.</summary>
public sealed class LandTests
{
    [Fact]
    public void Every_cell_is_found_where_it_is_seen()
    {
        foreach (var board in DataFiles.Read<BattleConfig>("battles.json").boards)
        {
            var plan = BoardPlan.Draw([.. board.ground]);
            var terrain = new Terrain(plan, hasDunes: true, SKRect.Inflate(plan.Field, 40, 40));
            Assert.All(plan.Hexes, hex => Assert.Equal(hex, terrain.HexAt(terrain.Lift(BoardPlan.Centre(hex)))));
        }
    }

    [Fact]
    public void A_bridge_joins_the_ends_of_a_river()
    {
        var water = new Waterway(BoardPlan.Draw("..r..", "..r..", ".....", "..r..", "..r.."));

        Assert.Equal([new Hex(2, 2)], water.Bridges);
        Assert.Single(water.Courses);
    }

    [Fact]
    public void Ponds_and_branches_are_water_too()
    {
        Assert.Empty(new Waterway(BoardPlan.Draw("....", "....")).Courses);
        Assert.Single(new Waterway(BoardPlan.Draw("....", ".r..", "....")).Courses);
        Assert.Equal(2, new Waterway(BoardPlan.Draw("..r..", "..r..", "..rr.", "..r..", "..r..")).Courses.Count);
    }

    [Fact]
    public void A_road_avoids_hills_and_crosses_the_river_on_its_bridge()
    {
        var plan = BoardPlan.Draw("..r..", "..r..", ".h...", "..r..", "..r..");

        var road = Trail.Find(plan, new Hex(0, 2), new Hex(4, 2));

        Assert.Contains(new Hex(2, 2), road);
        Assert.DoesNotContain(new Hex(1, 2), road);
    }
}
