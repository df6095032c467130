using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Tests.Map;

public sealed class ArmyTests : WindowTest
{
    private const float Middle = 0.05f;
    private const float Near = 0.13f;
    private const float Far = 0.3f;
    private const float Farthest = 0.6f;

    private static readonly MapPoint _bavaria = MapPoint.FromDegrees(11.8, 48.6);

    private readonly List<MovingObject> _clicked = [];

    public ArmyTests()
    {
        Open("world");
        View = Window.Layer.Children.OfType<WorldMapView>().Single();
        Map.OnArmyClick.Add(click => _clicked.Add(click.Army!));
    }

    private WorldMapView View { get; }

    private static WorldMap Map => WorldMap.Current!;

    [AvaloniaFact]
    public void A_click_means_the_own_army_first_and_an_enemy_while_one_is_selected()
    {
        var own = Place(_bavaria, Standing.Own);
        var enemy = Place(_bavaria, Standing.Enemy);
        // On the march they only pass each other, and cannot part entirely.
        own.MoveTo(MapPoint.FromDegrees(20, 50), 100_000);
        enemy.MoveTo(MapPoint.FromDegrees(20, 50), 100_000);
        Look(Middle);
        var between = View.Locate(_bavaria) - new Point(0, 4);

        ClickArmy(between);
        own.Look = own.Look with { IsSelected = true };
        Run(0.1);
        ClickArmy(between);

        Assert.Equal([own, enemy], _clicked);
    }

    [AvaloniaFact]
    public void Each_of_several_armies_at_one_place_can_be_hit()
    {
        var armies = Enumerable.Range(0, 3).Select(_ => Place(_bavaria, Standing.Own)).ToList();
        Look(Middle);
        for (var i = 0; i < armies.Count; i++)
            ClickArmy(View.Locate(_bavaria) + new Point(0, 12 + 27 * i));
        Assert.Equal(armies, _clicked);
    }

    [AvaloniaFact]
    public void Units_of_one_kind_in_building_share_a_plate()
    {
        var armies = Enumerable.Range(0, 5).Select(_ => Place(_bavaria, Standing.Own)).ToList();
        foreach (var army in armies.Take(4))
            army.Look = army.Look with { Sign = ArmySign.IsBuilt };
        armies[3].Look = armies[3].Look with { Strength = 0.5f };
        Look(Middle);
        for (var i = 0; i < 3; i++)
            ClickArmy(View.Locate(_bavaria) + new Point(0, 12 + 27 * i));
        Assert.Equal([armies[0], armies[3], armies[4]], _clicked);
    }

    [AvaloniaFact]
    public void A_click_on_the_sum_of_several_armies_flies_closer_until_they_part()
    {
        var armies = new[] { Place(_bavaria, Standing.Own), Place(_bavaria.Away(150, 90), Standing.Own) };
        Look(Far);
        ClickArmy(View.Locate(_bavaria) + new Point(0, 8));
        Run(1.5);
        Assert.Empty(_clicked);
        foreach (var army in armies)
            ClickArmy(View.Locate(army.Position) + new Point(0, 8));
        Assert.Equal(armies, _clicked);
    }

    [AvaloniaFact]
    public void From_afar_only_armies_that_matter_to_the_player_are_there_to_be_pressed()
    {
        // Far from all land, no name pushes plates aside.
        var ocean = MapPoint.FromDegrees(-10, -35);
        var standings = Enum.GetValues<Standing>();
        var armies = standings.Select(standing => Place(ocean, standing)).ToList();
        Assert.Equal(standings, Pressed(Near));
        Assert.Equal(standings.Except([Standing.Other]), Pressed(Far));
        Assert.Equal(standings.Except([Standing.Other, Standing.Neighbour]), Pressed(Farthest));
        Assert.Equal(standings, Pressed(Near));

        IEnumerable<Standing> Pressed(float zoom)
        {
            for (var i = 0; i < armies.Count; i++)
                armies[i].PlaceAt(ocean.Away(3000 * zoom * (i - armies.Count / 2), 90));
            Look(zoom, ocean);
            _clicked.Clear();
            foreach (var army in armies)
                ClickArmy(View.Locate(army.Position) + new Point(0, 8));
            return _clicked.Select(army => army.Piece!.Value.Standing);
        }
    }

    /// <summary>A press that means an army must not land on the button that hurries it for gold.</summary>
    [AvaloniaFact]
    public void What_hangs_on_an_army_follows_its_plate_out_of_the_way()
    {
        var armies = new[] { Place(_bavaria, Standing.Own), Place(_bavaria.Away(30, 180), Standing.Own) };
        ViewTable.Show<Tag, TagView>(ViewLayer.Pins);
        Look(Middle);
        foreach (var army in armies)
        {
            var tag = new SceneObject("Tag", army.Owner).AddComponent<Tag>();
            tag.Bearer = army;
            Run(0.1);
            var foot = PlaceOf(Window.Layer.Children.OfType<TagView>().Single()).BottomLeft;
            tag.Owner.Destroy();
            ClickArmy(foot - new Point(0, 8));
            Assert.Equal(army, _clicked[^1]);
            _clicked.Clear();
            ClickArmy(foot + new Point(0, 8));
            Assert.DoesNotContain(army, _clicked);
        }
    }

    private static SampleArmy Place(MapPoint place, Standing standing)
    {
        var army = SampleArmy.Place(place, standing == Standing.Own ? "fr" : "es", "T72", 5);
        army.Look = army.Look with { Standing = standing };
        return army;
    }

    private void Look(float zoom, MapPoint? middle = null)
    {
        Map.FlyTo(middle ?? _bavaria, 0, zoom);
        Run(0.3);
    }

    private void ClickArmy(Point place)
    {
        Click(place);
        Run(0.1);
    }

    private sealed class Tag : Component, IMapPin
    {
        public MapPoint Position => Bearer!.Position;

        public MovingObject? Bearer { get; set; }
    }

    private sealed class TagView : Canvas;
}
