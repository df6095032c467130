using System.Runtime.InteropServices;
using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A rough raster of the drawn plane that tells the province in each cell; 0 is water.</summary>
internal sealed class LandGrid
{
    public const int Columns = 2048;
    public const float CellSize = MapPlane.Width / Columns;

    private readonly ushort[] _provinces;
    private readonly float _top;

    public LandGrid(MapShapes shapes)
    {
        _top = MapPlane.From(MapPoint.FromDegrees(0, 84)).Y;
        var bottom = MapPlane.From(MapPoint.FromDegrees(0, -60)).Y;
        Rows = (int)((bottom - _top) / CellSize);
        _provinces = Draw(shapes);
    }

    public int Rows { get; }

    public ReadOnlySpan<ushort> Provinces => _provinces;

    /// <summary>The province in a cell; 0 is water or lies beyond the map.</summary>
    public int ProvinceAt(int column, int row) =>
        column < 0 || row < 0 || column >= Columns || row >= Rows ? 0 : _provinces[row * Columns + column];

    public (int Column, int Row) CellAt(SKPoint place) =>
        ((int)MathF.Floor((place.X + MapPlane.Width / 2) / CellSize), (int)MathF.Floor((place.Y - _top) / CellSize));

    /// <summary>The middle of a cell, given in cells, on the drawn plane.</summary>
    public SKPoint ToPlane(float column, float row) =>
        new((column + 0.5f) * CellSize - MapPlane.Width / 2, (row + 0.5f) * CellSize + _top);

    // Skia fills shapes faster than we could: each province in a colour that is its index.
    private ushort[] Draw(MapShapes shapes)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Columns, Rows, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Black);
            canvas.Scale(1 / CellSize);
            canvas.Translate(MapPlane.Width / 2, -_top);
            using var paint = new SKPaint();
            var detail = shapes.For(1 / CellSize);
            for (var province = 1; province < detail.ProvinceCount; province++)
            {
                paint.Color = new SKColor(0xFF000000 | (uint)province);
                canvas.DrawPath(detail.Province(province), paint);
            }
        }
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var provinces = new ushort[pixels.Length];
        for (var i = 0; i < provinces.Length; i++)
            provinces[i] = (ushort)pixels[i];
        return provinces;
    }
}
