using System.Numerics;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints the ground point by point and then raises it: what is higher hides what lies behind it.</summary>
internal sealed class GroundPainter
{
    // What lies just below the picture can still rise into it.
    private const float RoomBelow = 30;
    private const int ColumnsAtOnce = 64;
    private const int ShadowSteps = 5;

    // The game goes on while this is painted.
    private static readonly ParallelOptions _cores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };

    private readonly Terrain _terrain;
    private readonly GroundColours _colours;
    private readonly SKPoint _corner;
    private readonly float _scale;
    private readonly int _width;
    private readonly int _height;
    private readonly int _rows;
    private readonly float[] _heights;
    private readonly uint[] _pixels;

    private GroundPainter(Terrain terrain, Landscape landscape, SKRect area, float scale)
    {
        (_terrain, _colours, _corner, _scale) = (terrain, new GroundColours(landscape), area.Location, scale);
        (_width, _height) = ((int)MathF.Round(area.Width * scale), (int)MathF.Round(area.Height * scale));
        _rows = _height + (int)(RoomBelow * scale);
        _heights = new float[_width * _rows];
        _pixels = new uint[_width * _rows];
    }

    /// <param name="terrain">The land.</param>
    /// <param name="landscape">Its colours.</param>
    /// <param name="area">What is wanted of it.</param>
    /// <param name="scale">Pixels per unit.</param>
    public static SKBitmap Paint(Terrain terrain, Landscape landscape, SKRect area, float scale)
    {
        var painter = new GroundPainter(terrain, landscape, area, scale);
        using var cover = FieldPainter.Paint(terrain, landscape, area, new SKSizeI(painter._width, painter._rows), scale);
        Parallel.For(0, painter._rows, _cores, painter.Measure);
        Parallel.For(0, painter._rows, _cores, row => painter.Colour(row, cover));
        return painter.Raise();
    }

    private void Measure(int row)
    {
        var y = _corner.Y + row / _scale;
        for (var column = 0; column < _width; column++)
            _heights[row * _width + column] = _terrain.HeightAt(_corner.X + column / _scale, y) * _scale;
    }

    private void Colour(int row, SKBitmap cover)
    {
        var covers = cover.GetPixelSpan()[(row * cover.RowBytes)..];
        var step = Math.Max(1, (int)MathF.Round(_scale));
        var (behind, before) = (Math.Max(row - step, 0) * _width, Math.Min(row + step, _rows - 1) * _width);
        var y = _corner.Y + row / _scale;
        for (var column = 0; column < _width; column++)
        {
            var (left, right) = (Math.Max(column - step, 0), Math.Min(column + step, _width - 1));
            var start = row * _width;
            var slope = new Vector2(_heights[start + right] - _heights[start + left], _heights[before + column] - _heights[behind + column]) / (2 * step);
            var x = _corner.X + column / _scale;
            var pixel = covers.Slice(column * 4, 4);
            var colour = new SKColor(pixel[2], pixel[1], pixel[0], pixel[3]);
            _pixels[start + column] = Pigment.ToPixel(_colours.At(new GroundPoint(x, y, _terrain.Kinds.At(x, y), slope, ShadowAt(column, row), colour)));
        }
    }

    /// <summary>Looks towards the sun whether higher ground is in the way.</summary>
    private float ShadowAt(int column, int row)
    {
        var (height, shadow) = (_heights[row * _width + column], 0f);
        for (var i = 1; i <= ShadowSteps; i++)
        {
            var away = i * 5 * _scale;
            var (x, y) = (column - (int)away, row - (int)(away * 0.35f));
            if (x < 0 || y < 0)
                break;
            var above = _heights[y * _width + x] - height - away * 0.42f;
            shadow = Math.Max(shadow, Math.Min(0.5f, above / _scale * 0.14f));
        }
        return shadow;
    }

    private SKBitmap Raise()
    {
        var picture = new SKBitmap(new SKImageInfo(_width, _height, SKColorType.Bgra8888, SKAlphaType.Premul));
        picture.Erase(SKColors.Transparent);
        Parallel.For(0, (_width + ColumnsAtOnce - 1) / ColumnsAtOnce, _cores, part =>
        {
            var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
            for (var column = part * ColumnsAtOnce; column < Math.Min(_width, (part + 1) * ColumnsAtOnce); column++)
                RaiseColumn(pixels, column);
        });
        return picture;
    }

    /// <summary>Fills a column from the front to the back.</summary>
    private void RaiseColumn(Span<uint> pixels, int column)
    {
        // The far edge is uneven, as if hills ended there.
        var last = Math.Max(0, (int)((HorizonPainter.GroundBegins - _corner.Y + 13 * NoiseTile.Soft.At((_corner.X + column / _scale) * 0.7f, 11)) * _scale));
        var filled = _height;
        var (nearer, near) = (_rows - _heights[(_rows - 1) * _width + column], _pixels[(_rows - 1) * _width + column]);
        for (var row = _rows - 1; row >= last && filled > 0; row--)
        {
            var i = row * _width + column;
            var (seen, colour) = (row - _heights[i], _pixels[i]);
            for (var top = Math.Max((int)MathF.Ceiling(seen), 0); filled > top;)
            {
                filled--;
                var share = Math.Clamp((filled - seen) / Math.Max(0.01f, nearer - seen), 0, 1);
                pixels[filled * _width + column] = Pigment.Mix(colour, near, (uint)(256 * share));
            }
            (nearer, near) = (seen, colour);
        }
        Soften(pixels, column, filled);
    }

    /// <summary>Lets the far edge melt into what lies behind it.</summary>
    private void Soften(Span<uint> pixels, int column, int top)
    {
        const int Steps = 3;
        for (var i = 0; i < Steps && top + i < _height; i++)
        {
            ref var pixel = ref pixels[(top + i) * _width + column];
            var alpha = (uint)(70 + 60 * i);
            pixel = alpha << 24 | (pixel >> 16 & 255) * alpha / 255 << 16 | (pixel >> 8 & 255) * alpha / 255 << 8 | (pixel & 255) * alpha / 255;
        }
    }
}
