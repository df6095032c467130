using Kestrava.Desktop.Theme;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Names single provinces from any distance: those that the player is asked about.</summary>
internal sealed class ProvinceTagPainter(MapShapes shapes)
{
    private const float Size = 13;
    private const float Height = 26;
    private const float Padding = 11;
    private const float Gap = 2;

    private static readonly SKColor _ground = new(0x0E, 0x15, 0x1C, 0xE6);
    private static readonly SKColor _letters = new(0xFB, 0xF8, 0xEE);

    private readonly List<(int Province, SKRect Box)> _painted = [];

    /// <summary>The province on whose tag a pixel lies.</summary>
    public int? ProvinceAt(SKPoint pixel) => _painted.Find(tag => tag.Box.Contains(pixel)) is { Province: > 0 } tag ? tag.Province : null;

    /// <summary>Paints the tags that find room and tells what they cover.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="moment">What is to be seen.</param>
    /// <param name="map">The map's present state.</param>
    /// <param name="taken">What the tags must not cover, in pixels.</param>
    public List<SKRect> Paint(SKCanvas canvas, MapMoment moment, MapSnapshot map, IEnumerable<SKRect> taken)
    {
        _painted.Clear();
        var covered = new List<SKRect>();
        var tagged = map.Surfaces.Where(entry => entry.Value.Tag is not null).OrderByDescending(entry => entry.Value.Tag!.IsFirst).ToList();
        if (tagged.Count == 0)
            return covered;
        var scale = moment.PixelScale;
        var others = taken.ToList();
        using var font = new SKFont(GameFonts.Regular, Size * scale) { Subpixel = true };
        using var ground = Paints.Fill(_ground);
        using var letters = Paints.Fill(_letters);
        foreach (var (province, surface) in tagged)
        {
            var name = map.ProvinceNames[province];
            var width = font.MeasureText(name);
            var size = new SKSize(width + 2 * Padding * scale, Height * scale);
            var (centre, town) = (moment.View.ToPicture(shapes.Centres[province]), moment.View.ToPicture(shapes.Towns.Place(province)));
            if (FindPlace(centre, town, size, Gap * scale, box => covered.Concat(others).Any(box.IntersectsWith)) is not { } box)
                continue;
            covered.Add(box);
            _painted.Add((province, box));
            using var edge = Paints.Line(surface.Tag!.Edge.ToSkia(), 2 * scale);
            canvas.DrawRoundRect(box, box.Height / 2, box.Height / 2, ground);
            canvas.DrawRoundRect(box, box.Height / 2, box.Height / 2, edge);
            canvas.DrawText(name, MathF.Round(box.MidX - width / 2), MathF.Round(box.MidY + Size * scale * 0.36f), font, letters);
        }
        return covered;
    }

    /// <summary>In the middle of the province or, if armies stand there, on its town or right beside that.</summary>
    private static SKRect? FindPlace(SKPoint centre, SKPoint town, SKSize size, float gap, Predicate<SKRect> isTaken)
    {
        var (across, down) = (size.Width / 2 + size.Height / 2, size.Height + gap);
        SKPoint[] places =
        [
            centre, town, new(town.X, town.Y + down), new(town.X, town.Y - down), new(town.X + across, town.Y), new(town.X - across, town.Y),
        ];
        foreach (var place in places)
        {
            var box = SKRect.Create(place.X - size.Width / 2, place.Y - size.Height / 2, size.Width, size.Height);
            if (!isTaken(box))
                return box;
        }
        return null;
    }
}
