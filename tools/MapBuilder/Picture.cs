using System.Globalization;
using System.Security;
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
        Directory.CreateDirectory(SourceFolder.Artifacts);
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
        var sheet = new Sheet(MapPoint.FromDegrees(southWest.Longitude, southWest.Latitude), MapPoint.FromDegrees(northEast.Longitude, northEast.Latitude));
        foreach (var province in world.Provinces.Where(province => province.Box.Overlaps(sheet.Box)))
            sheet.Fill(province.Parts.SelectMany(part => part.Rings(sheet.Detail)), Colour(province.Index));
        foreach (var lake in world.Lakes)
            sheet.Fill([lake], Sheet.Water);
        foreach (var arc in world.Arcs.Where(arc => !arc.IsCoast && owners[arc.ProvinceA] != owners[arc.ProvinceB] && arc.Box.Overlaps(sheet.Box)))
            sheet.Stroke(arc.Points(sheet.Detail));
        foreach (var province in world.Provinces.Where(province => withNames && sheet.Box.Contains(province.Centre)))
        {
            sheet.Write(province.Name, province.Centre);
            if (province.SeaPoint is { } harbour)
                sheet.Mark(harbour);
        }
        sheet.Save(Path.Combine(SourceFolder.Artifacts, $"{name}.svg"));
    }

    private string Colour(int province) =>
        $"hsl({owners[province] * 137 % 360},{30 + province % 3 * 4}%,{45 + province % 5 * 2}%)";

    /// <summary>An SVG picture of a part of the plane.</summary>
    private sealed class Sheet
    {
        public const string Water = "#1d2b3a";

        private readonly StringBuilder _content = new();
        private readonly float _scale;
        private readonly float _stretch;

        public Sheet(MapPoint from, MapPoint to)
        {
            Box = new MapBox(from.X, from.Y, to.X, to.Y);
            _scale = Width / Box.Width;
            // In the middle of the picture a km is as long upwards as sideways.
            _stretch = _scale / 2 / (float)Globe.ShrinkAt(Box.Centre.Y);
            Add($"<svg xmlns='http://www.w3.org/2000/svg' width='{Width}' height='{Box.Height * _stretch:0}' font-family='sans-serif' font-size='8' text-anchor='middle'>");
            Add($"<rect width='100%' height='100%' fill='{Water}'/>");
        }

        public MapBox Box { get; }

        public Detail Detail => _scale > 5000 ? Detail.Close : Detail.Continent;

        public void Fill(IEnumerable<MapPoint[]> rings, string colour) =>
            Add($"<path d='{string.Concat(rings.Select(ring => Line(ring) + "Z"))}' fill='{colour}' fill-rule='evenodd' stroke='#111' stroke-width='0.4'/>");

        public void Stroke(ReadOnlySpan<MapPoint> line) => Add($"<path d='{Line(line)}' fill='none' stroke='#000' stroke-width='1.2'/>");

        public void Write(string text, MapPoint place) =>
            Add($"<text x='{X(place)}' y='{Y(place)}' fill='#fff'>{SecurityElement.Escape(text)}</text>");

        public void Mark(MapPoint place) => Add($"<circle cx='{X(place)}' cy='{Y(place)}' r='1.5' fill='#fc6'/>");

        public void Save(string path) => File.WriteAllText(path, _content + "</svg>\n");

        private float X(MapPoint point) => (point.X - Box.Left) * _scale;

        private float Y(MapPoint point) => (Box.Top - point.Y) * _stretch;

        private string Line(ReadOnlySpan<MapPoint> points)
        {
            var line = new StringBuilder();
            foreach (var point in points)
                line.Append(CultureInfo.InvariantCulture, $"{(line.Length == 0 ? 'M' : 'L')}{X(point):0.#} {Y(point):0.#}");
            return line.ToString();
        }

        private void Add(FormattableString element) => _content.AppendLine(element.ToString(CultureInfo.InvariantCulture));
    }
}
