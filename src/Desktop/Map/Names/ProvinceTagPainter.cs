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

    /// <summary>Paints the tags that find room and tells what they cover.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="moment">What is to be seen.</param>
    /// <param name="map">The map's present state.</param>
    /// <param name="taken">What the tags must not cover, in pixels.</param>
    public List<SKRect> Paint(SKCanvas canvas, MapMoment moment, MapSnapshot map, IEnumerable<SKRect> taken)
    {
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
            if (FindPlace(moment.View.ToPicture(shapes.Towns.Place(province)), size, Gap * scale, box => covered.Concat(others).Any(box.IntersectsWith)) is not { } box)
                continue;
            covered.Add(box);
            using var edge = Paints.Line(surface.Tag!.Edge.ToSkia(), 2 * scale);
            canvas.DrawRoundRect(box, box.Height / 2, box.Height / 2, ground);
            canvas.DrawRoundRect(box, box.Height / 2, box.Height / 2, edge);
            canvas.DrawText(name, MathF.Round(box.MidX - width / 2), MathF.Round(box.MidY + Size * scale * 0.36f), font, letters);
        }
        return covered;
    }

    /// <summary>On the province's town, below its armies, or else right beside it.</summary>
    private static SKRect? FindPlace(SKPoint town, SKSize size, float gap, Predicate<SKRect> isTaken)
    {
        var (across, down) = (size.Width / 2 + size.Height / 2, size.Height + gap);
        foreach (var (x, y) in new (float, float)[] { (0, 0), (0, down), (0, -down), (across, 0), (-across, 0) })
        {
            var box = SKRect.Create(town.X - size.Width / 2 + x, town.Y - size.Height / 2 + y, size.Width, size.Height);
            if (!isTaken(box))
                return box;
        }
        return null;
    }
}
