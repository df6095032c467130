using Kestrava.Desktop.Theme;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the names of countries and, when near, of provinces, each only where it can be read.</summary>
internal sealed class NamePainter(MapShapes shapes)
{
    // Heights of capitals in pixels.
    private const float SmallestReadable = 5.5f;
    private const float FadesFrom = 46;
    private const float FadesTo = 130;
    private const byte FaintestAlpha = 60;

    // What is a little too small for its land is written larger, if nothing is in the way.
    private const float SmallestRaised = 2.2f;

    private const float ProvinceNameScale = 1.1f;

    // A province's name may be this much wider than the province.
    private const float MostOverhang = 1.15f;

    public void Paint(SKCanvas canvas, MapView view, MapContent content)
    {
        var taken = new List<SKRect>();
        if (content.Map.Look.countryNameEnable)
            PaintCountries(canvas, view, content, taken);
        if (content.Map.Look.provinceNameEnable && view.Scale >= ProvinceNameScale)
            PaintProvinces(canvas, view, content, taken);
    }

    private static void PaintCountries(SKCanvas canvas, MapView view, MapContent content, List<SKRect> taken)
    {
        var area = view.Area;
        using var fill = new SKPaint { IsAntialias = true };
        using var outline = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

        // The largest come first and so keep their place.
        foreach (var name in content.Names)
        {
            var pixels = name.Size * view.Scale * content.CountryNameScale;
            if (pixels < SmallestRaised)
                break;
            var enlarged = content.CountryNameScale * Math.Max(1, SmallestReadable / pixels);
            var box = Enlarge(name.Letters.TightBounds, enlarged);
            if (!box.IntersectsWith(area) || (enlarged > content.CountryNameScale && taken.Exists(box.IntersectsWith)))
                continue;
            taken.Add(box);

            var alpha = AlphaFor(pixels);
            fill.Color = content.CountryName.WithAlpha(alpha);
            outline.Color = new SKColor(0x10, 0x16, 0x1D, (byte)(alpha * 0.55f));
            outline.StrokeWidth = Math.Clamp(pixels * 0.22f, 1.6f, 4) / view.Scale / enlarged;
            canvas.Save();
            canvas.Scale(enlarged, enlarged, box.MidX, box.MidY);
            canvas.DrawPath(name.Letters, outline);
            canvas.DrawPath(name.Letters, fill);
            canvas.Restore();
        }
    }

    // Written in pixels: letters this small need the font's own spacing at their true size.
    private void PaintProvinces(SKCanvas canvas, MapView view, MapContent content, List<SKRect> taken)
    {
        var area = view.Area;
        using var font = new SKFont(GameFonts.Regular, content.ProvinceNameSize) { Subpixel = true };
        using var fill = new SKPaint { IsAntialias = true, Color = content.ProvinceName.Fade(0.8f) };
        using var outline = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2,
            StrokeJoin = SKStrokeJoin.Round,
            Color = new SKColor(0x10, 0x16, 0x1D, 0x70),
        };
        canvas.Save();
        canvas.Concat(view.Matrix.Invert());
        for (var province = 1; province < shapes.Centres.Length; province++)
        {
            var centre = shapes.Centres[province];
            if (!area.Contains(centre))
                continue;
            var name = content.Map.ProvinceNames[province];
            var width = font.MeasureText(name) / view.Scale;
            var height = font.Size / view.Scale;
            var box = SKRect.Create(centre.X - width / 2, centre.Y - height / 2, width, height);
            if (width > shapes.ProvinceBoxes[province].Width * MostOverhang || taken.Exists(box.IntersectsWith))
                continue;
            taken.Add(box);
            var place = view.ToPicture(centre) + new SKPoint(0, font.Size * 0.35f);
            canvas.DrawText(name, place, SKTextAlign.Center, font, outline);
            canvas.DrawText(name, place, SKTextAlign.Center, font, fill);
        }
        canvas.Restore();
    }

    /// <summary>Names that fill the window step back, so that provinces and armies can be seen.</summary>
    private static byte AlphaFor(float pixels)
    {
        var near = Math.Clamp((pixels - FadesFrom) / (FadesTo - FadesFrom), 0, 1);
        return (byte)(235 - near * (235 - FaintestAlpha));
    }

    private static SKRect Enlarge(SKRect box, float factor)
    {
        box.Inflate(box.Width * (factor - 1) / 2, box.Height * (factor - 1) / 2);
        return box;
    }
}
