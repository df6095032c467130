using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Theme;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using SkiaSharp;

namespace Kestrava.Desktop.Tests.Map;

public sealed class CountryNameTests : EngineTest
{
    public override void Dispose()
    {
        Languages.OfPlayer = Languages.English;
        base.Dispose();
    }

    [AvaloniaFact]
    public void The_fonts_of_the_map_have_every_letter_of_every_name()
    {
        var data = StaticDataService.LoadAll();
        var countries = Enum.GetValues<PeriodType>().SelectMany(period => data.GetPeriod(period)!.allCountriesConfigs).DistinctBy(country => country.CountryName).ToList();
        for (Languages.OfPlayer = 0; Languages.OfPlayer < Languages.Codes.Count; Languages.OfPlayer++)
        {
            foreach (var country in countries)
            {
                using var name = new ShapedText(Languages.CultureOfPlayer.TextInfo.ToUpper(country.ShownName), GameFonts.Bold, 10);
                Assert.All(name.Letters, letter => Assert.NotEqual(0, letter.Glyph));
            }
        }
    }

    [AvaloniaTheory]
    [InlineData(19, 52, 0.9f, "Russia", "Poland")]
    [InlineData(36, 49, 1.4f, "Russia", "Ukraine")]
    public void Each_country_in_a_view_that_stands_still_has_one_whole_name_there_or_none(double longitude, double latitude, float nearness, params string[] expected)
    {
        Exhibits.Open("world");
        var map = WorldMap.Current!.Snapshot;
        var content = new MapContent(map, new NamePlanner(new MapShapes(WorldMap.Current.Shapes)).Plan(map));
        var view = new MapView(MapPlane.From(MapPoint.FromDegrees(longitude, latitude)), nearness, 1280, 720);

        content = content with { NamesInView = CountryNamePainter.WriteAnew(view, content) };
        var names = CountryNamePainter.NamesIn(view, content).ToList();
        Assert.Distinct(names.Select(name => name.Name.Country));
        Assert.All(names, name => Assert.True(name.Letters.Count(view.Area.Contains) > name.Letters.Length / 2, $"{map.CountryNames[name.Name.Country]} is cut off."));
        Assert.All(expected, country => Assert.True(view.Area.Contains(names.Single(name => map.CountryNames[name.Name.Country] == country).Box), country));

        // What can stay does, so that names do not hop after each small move.
        var moved = view with { Centre = view.Centre + new SKPoint(2, 2) };
        Assert.Same(content.NamesInView, CountryNamePainter.WriteAnew(moved, content));

        Languages.OfPlayer = 1;
        map = WorldMap.Current.Snapshot;
        content = new MapContent(map, new NamePlanner(new MapShapes(WorldMap.Current.Shapes)).Plan(map)) { NamesInView = content.NamesInView };
        Assert.All(CountryNamePainter.WriteAnew(view, content).Anew, name => Assert.Equal(map.CountryNames[name.Name.Country], name.Name.Text));
    }

    [AvaloniaFact]
    public void No_name_stays_in_the_last_language_while_the_map_moves()
    {
        Exhibits.Open("world");
        var map = WorldMap.Current!;
        var names = new MapNames(new NamePlanner(new MapShapes(map.Shapes)));
        var view = new MapView(MapPlane.From(MapPoint.FromDegrees(36, 49)), 1.4f, 1280, 720);
        Follow(content => content.NamesInView.Anew.Count > 0, SKPoint.Empty);

        Languages.OfPlayer = 1;
        var places = names.ContentFor(map.Snapshot, view).Names;
        Follow(content => content.Names != places, new SKPoint(0.001f, 0));
        var shown = names.ContentFor(map.Snapshot, view);
        Assert.All(shown.NamesInView.Anew, name => Assert.Equal(shown.Map.CountryNames[name.Name.Country], name.Name.Text));

        void Follow(Predicate<MapContent> isReached, SKPoint drift) => Assert.True(SpinWait.SpinUntil(
            () =>
            {
                view = view with { Centre = view.Centre + drift };
                return isReached(names.ContentFor(map.Snapshot, view));
            },
            TimeSpan.FromSeconds(60)));
    }
}
