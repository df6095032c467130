using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Ridges, fields and dunes as they lie under one view. They keep to the ground while the map moves.</summary>
internal readonly struct FineGround
{
    /// <summary>In light of this strength, a slope of 45 degrees is 1.</summary>
    public const int LightUnit = 65536;

    private readonly RidgeTile _ridges;
    private readonly sbyte[] _fields, _dunes;
    private readonly Axis _ridgeColumns, _ridgeRows, _fieldColumns, _fieldRows;
    private readonly SKPoint _corner;
    private readonly float _tilesPerUnit, _tilesPerPixel;

    public FineGround(Ground ground, MapView view)
    {
        _ridges = ground.RidgesFor(view.Scale);
        (_fields, _dunes) = (ground.Fields, ground.Dunes);
        var (corner, pixel) = (view.Area.Location, 1 / view.Scale);
        (_ridgeColumns, _ridgeRows) = (new Axis(corner.X, pixel, _ridges.Resolution), new Axis(corner.Y, pixel, _ridges.Resolution));
        // A point of the tile is about a pixel, so that fields look the same at each zoom.
        var fieldResolution = MathF.Pow(2, MathF.Round(MathF.Log2(view.Scale)));
        (_fieldColumns, _fieldRows) = (new Axis(corner.X, pixel, fieldResolution), new Axis(corner.Y, pixel, fieldResolution));
        (_corner, _tilesPerUnit) = (corner, fieldResolution / FieldTile.Size);
        _tilesPerPixel = _tilesPerUnit * pixel;
    }

    /// <summary>Thins fields out, and dunes, which are below 0, as they lie around a pixel.</summary>
    public float Spread(float fields, int x, int y)
    {
        if (fields == 0)
            return 0;
        var (across, down) = (_corner.X * _tilesPerUnit + x * _tilesPerPixel, _corner.Y * _tilesPerUnit + y * _tilesPerPixel);
        return fields * (fields > 0 ? FieldTile.PresenceAt(across, down) : DuneTile.PresenceAt(across, down));
    }

    public Row RowAt(int y) => new(this, y);

    /// <summary>Where pixels lie on a tile, in 65536ths of its points.</summary>
    private readonly struct Axis(float start, float pixel, float resolution)
    {
        private readonly long _start = (long)Math.Floor((double)start * resolution * 65536);
        private readonly long _step = (long)Math.Round((double)pixel * resolution * 65536);

        public int At(int pixel) => (int)(_start + _step * pixel);
    }

    /// <summary>One row of pixels.</summary>
    public readonly ref struct Row
    {
        private readonly ReadOnlySpan<sbyte> _upperRidges, _lowerRidges, _fields, _dunes;
        private readonly Axis _ridgeColumns, _fieldColumns;
        private readonly int _part;

        public Row(FineGround ground, int y)
        {
            var (ridges, at) = (ground._ridges, ground._ridgeRows.At(y));
            var row = at >> 16;
            _part = at >> 8 & 255;
            _upperRidges = ridges.Light.AsSpan((row & (ridges.Size - 1)) * ridges.Size, ridges.Size);
            _lowerRidges = ridges.Light.AsSpan((row + 1 & (ridges.Size - 1)) * ridges.Size, ridges.Size);
            var field = (ground._fieldRows.At(y) >> 16 & (FieldTile.Size - 1)) * FieldTile.Size;
            _fields = ground._fields.AsSpan(field, FieldTile.Size);
            _dunes = ground._dunes.AsSpan(field, FieldTile.Size);
            (_ridgeColumns, _fieldColumns) = (ground._ridgeColumns, ground._fieldColumns);
        }

        /// <summary>The light on a ridge, in 256ths of the tile's.</summary>
        public int RidgeAt(int x)
        {
            var at = _ridgeColumns.At(x);
            var (column, part) = (at >> 16 & (_upperRidges.Length - 1), at >> 8 & 255);
            var next = column + 1 & (_upperRidges.Length - 1);
            var upper = (_upperRidges[column] << 8) + (_upperRidges[next] - _upperRidges[column]) * part;
            var lower = (_lowerRidges[column] << 8) + (_lowerRidges[next] - _lowerRidges[column]) * part;
            return upper + ((lower - upper) * _part >> 8);
        }

        public int FieldAt(int x) => _fields[_fieldColumns.At(x) >> 16 & (FieldTile.Size - 1)];

        public int DuneAt(int x) => _dunes[_fieldColumns.At(x) >> 16 & (FieldTile.Size - 1)];
    }
}
