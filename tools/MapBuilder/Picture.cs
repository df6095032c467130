using System.Globalization;
using System.Text;
using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder;

/// <summary>Draws the world as it was written, so that holes, slivers and odd provinces show before the game does.</summary>
public sealed class Picture(World world, IReadOnlyList<int> owners)
{
    private const int Width = 2400;

    /// <summary>The whole world, and each continent with names.</summary>
    public static void DrawAll()
    {
        var world = WorldFile.Read(Path.Combine(SourceFolder.World, WorldFile.FileName));
        foreach (var year in Country.Years)
            new Picture(world, OwnersIn(year)).Draw($"world-{year}", (-180, -58), (180, 84), withNames: false);

        var present = new Picture(world, OwnersIn(Country.Years[0]));
        present.Draw("europe", (-12, 34), (45, 71), withNames: true);
        present.Draw("asia", (60, -11), (150, 55), withNames: true);
        present.Draw("africa", (-20, -36), (60, 40), withNames: true);
        present.Draw("north-america", (-170, 5), (-50, 75), withNames: true);
        present.Draw("south-america", (-85, -57), (-33, 15), withNames: true);
    }

    private static int[] OwnersIn(int year) => [.. Period.Read(SourceFolder.PeriodOf(year)).Provinces.Select(province => province.Owner)];

    private void Draw(string name, (double Longitude, double Latitude) southWest, (double Longitude, double Latitude) northEast, bool withNames)
    {
        var from = MapPoint.FromDegrees(southWest.Longitude, southWest.Latitude);
        var to = MapPoint.FromDegrees(northEast.Longitude, northEast.Latitude);
        var scale = Width / (to.X - from.X);
        // As far north as the middle of the picture a degree of latitude is longer than one of longitude.
        var stretch = scale / 2 / (float)Globe.ShrinkAt((from.Y + to.Y) / 2);
        var height = (int)((to.Y - from.Y) * stretch);
        var box = new MapBox(from.X, from.Y, to.X, to.Y);
        var detail = scale > 5000 ? Detail.Close : Detail.Continent;

        var svg = new StringBuilder();
        svg.AppendLine(Format($"<svg xmlns='http://www.w3.org/2000/svg' width='{Width}' height='{height}' font-family='sans-serif' font-size='8' text-anchor='middle'>"));
        svg.AppendLine("<rect width='100%' height='100%' fill='#1d2b3a'/>");
        foreach (var province in world.Provinces.Where(province => province.Box.Overlaps(box)))
        {
            var outline = string.Concat(province.Parts.SelectMany(part => part.Rings(detail)).Select(ring => Line(ring) + "Z"));
            svg.AppendLine(Format($"<path d='{outline}' fill='{Colour(province.Index)}' fill-rule='evenodd' stroke='#111' stroke-width='0.4'/>"));
        }
        foreach (var lake in world.Lakes.Where(lake => MapBox.Around(lake).Overlaps(box)))
            svg.AppendLine(Format($"<path d='{Line(lake)}Z' fill='#1d2b3a'/>"));
        foreach (var arc in world.Arcs.Where(arc => !arc.IsCoast && owners[arc.ProvinceA] != owners[arc.ProvinceB] && arc.Box.Overlaps(box)))
            svg.AppendLine(Format($"<path d='{Line(arc.Points(detail))}' fill='none' stroke='#000' stroke-width='1.2'/>"));
        foreach (var province in world.Provinces.Where(province => withNames && box.Contains(province.Centre)))
        {
            svg.AppendLine(Format($"<text x='{X(province.Centre)}' y='{Y(province.Centre)}' fill='#fff'>{System.Security.SecurityElement.Escape(province.Name)}</text>"));
            if (province.SeaPoint is { } sea)
                svg.AppendLine(Format($"<circle cx='{X(sea)}' cy='{Y(sea)}' r='1.5' fill='#fc6'/>"));
        }
        svg.AppendLine("</svg>");
        File.WriteAllText(Path.Combine(SourceFolder.Artifacts, $"{name}.svg"), svg.ToString());

        float X(MapPoint point) => (point.X - from.X) * scale;
        float Y(MapPoint point) => (to.Y - point.Y) * stretch;

        string Line(ReadOnlySpan<MapPoint> points)
        {
            var line = new StringBuilder();
            foreach (var point in points)
                line.Append(line.Length == 0 ? 'M' : 'L').Append(Format($"{X(point):0.#} {Y(point):0.#}"));
            return line.ToString();
        }
    }

    private string Colour(int province) =>
        Format($"hsl({owners[province] * 137 % 360},{30 + province % 3 * 4}%,{45 + province % 5 * 2}%)");

    private static string Format(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
