using Kestrava.Engine;
using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The real surface of the earth: mountains, plains and what covers them. It is read once, in the background; until
/// then, and without its files, the map is flat.
/// </summary>
internal sealed class Ground
{
    /// <summary>Points around the globe, a power of two.</summary>
    public const int Columns = 2048;

    private const int RowsFromPoleToPole = Columns / 2;
    private const int NorthernmostRow = 34;

    private static readonly Lazy<Task<Ground?>> _shipped = new(() => Task.Run(() => TryRead(Path.Combine(Folders.Data, "world"))));

    // Each is made when a view first needs it: the finest takes as long as all the rest.
    private readonly Lazy<RidgeTile>[] _ridges = [.. new[] { 1, 2, 4, 8 }.Select(resolution => new Lazy<RidgeTile>(() => new RidgeTile(resolution)))];

    private Ground(Spot[] spots)
    {
        Spots = spots;
        Rows = spots.Length / Columns;
        Fields = FieldTile.Make();
        Dunes = DuneTile.Make();
    }

    /// <summary>The ground that ships with the game; nothing if it cannot be read. Reading begins with the first use.</summary>
    public static Task<Ground?> Shipped => _shipped.Value;

    /// <summary>All points, row by row from the north-west.</summary>
    public Spot[] Spots { get; }

    public int Rows { get; }

    /// <inheritdoc cref="FieldTile.Make"/>
    public sbyte[] Fields { get; }

    /// <inheritdoc cref="FieldTile.Make"/>
    public sbyte[] Dunes { get; }

    /// <summary>A point; east and west meet, and beyond the first and the last row lies the same again.</summary>
    public ref readonly Spot SpotAt(int column, int row) =>
        ref Spots[Math.Clamp(row, 0, Rows - 1) * Columns + (column & (Columns - 1))];

    /// <summary>The ridges as fine as a scale can show them.</summary>
    public RidgeTile RidgesFor(float scale) =>
        _ridges[Math.Clamp((int)MathF.Ceiling(MathF.Log2(scale) - 0.2f), 0, _ridges.Length - 1)].Value;

    public static float LatitudeOf(int row) => 90 - (row + NorthernmostRow + 0.5f) * 180 / RowsFromPoleToPole;

    /// <summary>Where a place lies among the points, whose middles are whole numbers.</summary>
    public static SKPoint Locate(MapPoint place) =>
        new((place.X + 0.5f) * Columns - 0.5f, (0.5f - place.Y) * RowsFromPoleToPole - NorthernmostRow - 0.5f);

    /// <summary>Reads the pictures of heights and land cover in a folder.</summary>
    public static Ground? TryRead(string folder)
    {
        try
        {
            using var heights = ReadPicture(Path.Combine(folder, "heights.webp"));
            using var cover = ReadPicture(Path.Combine(folder, "cover.webp"));
            if (heights.Height != cover.Height)
                throw new InvalidDataException("The pictures of heights and land cover differ in size.");
            var steps = Array.ConvertAll(heights.Pixels, pixel => (float)pixel.Blue);
            return new Ground(GroundSurvey.Make(new HeightMap(steps, heights.Height), new LandCover(cover.PeekPixels())));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The map stays flat: {exception.Message}");
            return null;
        }
    }

    private static SKBitmap ReadPicture(string path)
    {
        var info = new SKImageInfo(Columns, 0, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var codec = SKCodec.Create(new MemoryStream(File.ReadAllBytes(path))) ?? throw new InvalidDataException($"{path} is no picture.");
        if (codec.Info.Width != Columns)
            throw new InvalidDataException($"{path} is not {Columns} points wide.");
        var bitmap = new SKBitmap(info.WithSize(Columns, codec.Info.Height));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success)
            return bitmap;
        bitmap.Dispose();
        throw new InvalidDataException($"{path} is damaged.");
    }
}
