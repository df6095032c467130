using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws provinces that are lit up: those that flash, the one whose window is open, the one under the pointer.</summary>
internal sealed class AreaPainter(MapShapes shapes)
{
    private static readonly SKColor _hoverLine = new(0xFF, 0xF4, 0xDC, 0xB0);
    private static readonly SKColor _openLine = new(0xFF, 0xF4, 0xDC);

    /// <param name="canvas">Where to draw.</param>
    /// <param name="moment">What is to be seen.</param>
    /// <param name="hovered">The province under the pointer, or 0.</param>
    public void Paint(SKCanvas canvas, MapMoment moment, int hovered)
    {
        var (map, view, pixel) = (moment.Map, moment.View, moment.PixelScale / moment.View.Scale);
        var detail = shapes.For(view.Scale);
        canvas.Save();
        canvas.Concat(view.Matrix);
        foreach (var blink in map.Blinks)
        {
            if (blink.IsActiveAndEnabled)
                Fill(blink.Province, blink.Colour.ToSkia());
        }
        Outline(map.OpenProvince, _openLine, 2.4f * pixel);
        Outline(hovered, _hoverLine, 1.2f * pixel);
        canvas.Restore();

        void Fill(int province, SKColor colour)
        {
            using var paint = Paints.Fill(colour);
            Draw(province, paint);
        }

        void Outline(int province, SKColor colour, float width)
        {
            using var paint = Paints.Line(colour, width);
            Draw(province, paint);
        }

        void Draw(int province, SKPaint paint)
        {
            if (province > 0 && province < detail.ProvinceCount)
                canvas.DrawPath(detail.Province(province), paint);
        }
    }
}
