/*
 * Turns a World into bytes and back. Reading checks the head and unpacks the content in Unpack,
 * then ReadWorld rebuilds the shapes, while neighbours, boxes and areas are not stored but worked
 * out again by World's constructor. The content has no field names or tags, so each Write method
 * and its Read counterpart must handle the same values in the same order. Shipped holds a single
 * background read that its callers share.
 */
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;

namespace Kestrava.Engine.Geography;

/// <summary>Tells that the world's files cannot be used. The message can be shown to the player.</summary>
public sealed class WorldFileException(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>
/// The world's shapes in one compact file: a mark, the format's version, a checksum, and the packed content.
/// Points are whole steps of a few metres, each written as the way from the one before.
/// </summary>
public static class WorldFile
{
    public const string FileName = "world.bin";

    private const uint Mark = 0x444C574B; // "KWLD"
    /// <summary>
    /// Raise this whenever the order or form of the content changes, since nothing else in the file
    /// tells a reader how to take it apart.
    /// </summary>
    private const int Version = 1;
    /// <summary>
    /// Mark and version take 4 bytes each and the checksum 32, so the packed content starts at byte
    /// 40.
    /// </summary>
    private const int HeadLength = 8 + SHA256.HashSizeInBytes;
    /// <summary>
    /// Coordinates from -0.5 to 0.5 become at most 5,000,000 steps either way, which a float still
    /// holds exactly.
    /// </summary>
    private const float StepsPerUnit = 1e7f;

    /// <summary>
    /// The task is kept whatever its outcome, so a failed read is not tried again in this run:
    /// later callers get the same exception.
    /// </summary>
    private static readonly Lazy<Task<World>> _shipped = new(() => Task.Run(() => Read()));

    /// <summary>
    /// The world that ships with the game. Reading it begins in the background with the first use; all maps share it.
    /// </summary>
    public static Task<World> Shipped => _shipped.Value;

    /// <summary>Reads the world that ships with the game.</summary>
    /// <exception cref="WorldFileException">The file is missing, damaged or of another version.</exception>
    public static World Read()
    {
        var folder = Path.Combine(Folders.Data, "world");
        return Read(Path.Combine(folder, FileName), Crossing.ReadAll(Path.Combine(folder, Crossing.FileName)));
    }

    /// <inheritdoc cref="Read()"/>
    public static World Read(string path, IReadOnlyList<Crossing>? crossings = null)
    {
        // A WorldFileException from Unpack matches neither filter and passes through with its own
        // message. The second filter takes what wrong content sets off while parsing, such as an
        // OverflowException from a negative array length.
        try
        {
            using var content = new MemoryStream(Unpack(File.ReadAllBytes(path), path));
            using var reader = new BinaryReader(content);
            return ReadWorld(reader, crossings);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new WorldFileException($"The world map cannot be read: {exception.Message}", exception);
        }
        catch (Exception exception) when (exception is InvalidDataException or FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            throw Damaged(path, exception);
        }
    }

    public static void Write(string path, World world)
    {
        using var content = new MemoryStream();
        // Brotli writes its last bytes only when closed, so both writers must be disposed before
        // content is read below; leaveOpen keeps content usable after that.
        using (var packed = new BrotliStream(content, CompressionLevel.Optimal, leaveOpen: true))
        using (var writer = new BinaryWriter(packed))
            WriteWorld(writer, world);

        using var file = new MemoryStream();
        using var head = new BinaryWriter(file);
        head.Write(Mark);
        head.Write(Version);
        head.Write(SHA256.HashData(content.ToArray()));
        head.Write(content.ToArray());
        SafeFile.Write(path, file.ToArray());
    }

    private static byte[] Unpack(byte[] file, string path)
    {
        // The length comes first because the checks below read at fixed places in the head.
        if (file.Length < HeadLength || BitConverter.ToUInt32(file) != Mark)
            throw Damaged(path);
        var version = BitConverter.ToInt32(file, 4);
        // Checked before the checksum, so that a file of another format is reported as such and
        // not as damaged.
        if (version != Version)
            throw new WorldFileException($"{path} belongs to another version of the game (its format is {version}, {Version} is needed).");
        // The checksum covers the packed bytes, so a changed file is refused before anything is
        // decompressed.
        if (!SHA256.HashData(file.AsSpan(HeadLength)).AsSpan().SequenceEqual(file.AsSpan(8, SHA256.HashSizeInBytes)))
            throw Damaged(path);

        using var packed = new BrotliStream(new MemoryStream(file, HeadLength, file.Length - HeadLength), CompressionMode.Decompress);
        using var content = new MemoryStream();
        packed.CopyTo(content);
        return content.ToArray();
    }

    private static WorldFileException Damaged(string path, Exception? cause = null) =>
        new($"{path} is damaged. Installing the game again puts it right.", cause);

    private static void WriteWorld(BinaryWriter writer, World world)
    {
        WriteList(writer, world.Arcs, WriteArc);
        WriteList(writer, world.Provinces, WriteProvince);
        WriteList(writer, world.Lakes, WriteLine);
        writer.Write(world.Sea.Links);
        WriteList(writer, world.Sea.Channels, WriteLine);
    }

    private static World ReadWorld(BinaryReader reader, IReadOnlyList<Crossing>? crossings)
    {
        // Arcs come first because the parts of the provinces are built with them.
        var arcs = ReadList(reader, ReadArc);
        var partCount = 0;
        var provinceCount = 0;
        // Province and part numbers are not stored but counted in file order: if the first
        // province has one part and the second two, they get part 0 and parts 1 and 2. Arcs name
        // parts by these numbers, so the order must be kept.
        var provinces = ReadList(reader, source => ReadProvince(source, provinceCount++, ref partCount, arcs));
        var lakes = ReadList(reader, ReadLine);
        // Written without a count, so the length must be exactly one byte per cell.
        var links = reader.ReadBytes(MapGrid.CellCount);
        return new World(provinces, arcs, lakes, new SeaGrid(links, ReadList(reader, ReadLine)), crossings);
    }

    private static void WriteArc(BinaryWriter writer, BorderArc arc)
    {
        writer.Write7BitEncodedInt(arc.PartA);
        // The sea is -1 and becomes 0, which takes one byte; unshifted it would take five.
        writer.Write7BitEncodedInt(arc.PartB + 1);
        foreach (var detail in Enum.GetValues<Detail>())
            WriteLine(writer, arc.Points(detail));
    }

    /// <summary>
    /// Arguments are evaluated from left to right, which keeps the order of WriteArc. The three
    /// lines match the values of Detail in ascending order, so another level needs another ReadLine
    /// here.
    /// </summary>
    private static BorderArc ReadArc(BinaryReader reader) =>
        new(reader.Read7BitEncodedInt(), reader.Read7BitEncodedInt() - 1, [ReadLine(reader), ReadLine(reader), ReadLine(reader)]);

    private static void WriteProvince(BinaryWriter writer, ProvinceShape province)
    {
        writer.Write(province.Name);
        WriteLine(writer, [province.Centre]);
        writer.Write(province.InnerRadius);
        // A line of no points stands for a missing sea point, so the count doubles as the null
        // flag.
        WriteLine(writer, province.SeaPoint is { } sea ? [sea] : []);
        WriteList(writer, province.Parts, (_, part) => WriteList(writer, part.RingArcs, WriteRing));
    }

    private static ProvinceShape ReadProvince(BinaryReader reader, int index, ref int partCount, IReadOnlyList<BorderArc> arcs)
    {
        var name = reader.ReadString();
        var centre = ReadLine(reader)[0];
        var innerRadius = reader.ReadSingle();
        var seaPoint = ReadLine(reader);
        var parts = new LandPart[reader.Read7BitEncodedInt()];
        // A plain loop, because a lambda for ReadList could not capture the ref parameter
        // partCount.
        for (var i = 0; i < parts.Length; i++)
            parts[i] = new LandPart(partCount++, index, ReadList(reader, ReadRing), arcs);
        return new ProvinceShape
        {
            Index = index,
            Name = name,
            Centre = centre,
            InnerRadius = innerRadius,
            SeaPoint = seaPoint.Length > 0 ? seaPoint[0] : null,
            Parts = parts,
        };
    }

    private static void WriteRing(BinaryWriter writer, int[] ring)
    {
        writer.Write7BitEncodedInt(ring.Length);
        foreach (var arc in ring)
            writer.Write7BitEncodedInt(Folded(arc));
    }

    private static int[] ReadRing(BinaryReader reader)
    {
        var ring = new int[reader.Read7BitEncodedInt()];
        for (var i = 0; i < ring.Length; i++)
            ring[i] = Unfolded(reader.Read7BitEncodedInt());
        return ring;
    }

    /// <summary>
    /// Lets WriteLine be passed to WriteList as an action on arrays, which the span overload does
    /// not fit.
    /// </summary>
    private static void WriteLine(BinaryWriter writer, MapPoint[] points) => WriteLine(writer, points.AsSpan());

    private static void WriteLine(BinaryWriter writer, ReadOnlySpan<MapPoint> points)
    {
        writer.Write7BitEncodedInt(points.Length);
        int lastX = 0, lastY = 0;
        foreach (var point in points)
        {
            // Differences are taken between rounded positions, so rounding errors do not add up
            // along a line. From x = 0.1 to 0.1000003 the steps go from 1,000,000 to 1,000,003,
            // and the 3 is folded to 6, a single byte.
            var x = (int)MathF.Round(point.X * StepsPerUnit);
            var y = (int)MathF.Round(point.Y * StepsPerUnit);
            writer.Write7BitEncodedInt(Folded(x - lastX));
            writer.Write7BitEncodedInt(Folded(y - lastY));
            (lastX, lastY) = (x, y);
        }
    }

    /// <summary>
    /// Has the loop compiled with full optimisation at its first call, without passing through the
    /// slower tier.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static MapPoint[] ReadLine(BinaryReader reader)
    {
        var points = new MapPoint[reader.Read7BitEncodedInt()];
        int x = 0, y = 0;
        for (var i = 0; i < points.Length; i++)
        {
            x += Unfolded(reader.Read7BitEncodedInt());
            y += Unfolded(reader.Read7BitEncodedInt());
            points[i] = new MapPoint(x / StepsPerUnit, y / StepsPerUnit);
        }
        return points;
    }

    private static void WriteList<T>(BinaryWriter writer, IReadOnlyList<T> items, Action<BinaryWriter, T> write)
    {
        writer.Write7BitEncodedInt(items.Count);
        foreach (var item in items)
            write(writer, item);
    }

    private static T[] ReadList<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        var items = new T[reader.Read7BitEncodedInt()];
        // Items must be read strictly in turn, as they share the reader and ReadWorld's counters.
        for (var i = 0; i < items.Length; i++)
            items[i] = read(reader);
        return items;
    }

    /// <summary>Puts small numbers of either sign into few bytes.</summary>
    private static int Folded(int value) => (value << 1) ^ (value >> 31);

    /// <summary>
    /// The lowest bit holds the sign: -3 is folded to 5, and 5 gives 2 ^ -1 = -3. The shift is
    /// unsigned because the folded form of a large number can have its top bit set.
    /// </summary>
    private static int Unfolded(int value) => (int)((uint)value >> 1) ^ -(value & 1);
}
