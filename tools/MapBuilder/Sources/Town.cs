using System.Text;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Sources;

/// <param name="Name">Its name in Latin letters.</param>
/// <param name="Country">The two letters of the country that it belongs to.</param>
/// <param name="People">The number that the list of towns gives; often that of the town's core alone.</param>
/// <param name="Standing">1 for a plain town; more for the seat of a district, a region or a government.</param>
/// <param name="IsCapital">Whether a state or territory is governed from there.</param>
/// <param name="Place">Where it lies on the plane.</param>
public sealed record Town(string Name, string Country, double People, double Standing, bool IsCapital, Coordinate Place)
{
    /// <summary>How well it is known. Some plain villages in the list have far too many people.</summary>
    public double Fame => People * Standing;

    /// <summary>Districts of towns, which their town has counted already, and places that are no more.</summary>
    private static readonly string[] _leftOut = ["PPLX", "PPLH", "PPLQ", "PPLW"];

    /// <summary>Reads the package's list: records of numbered fields, each with its length before it.</summary>
    public static List<Town> ReadAll()
    {
        var towns = new List<Town>();
        using var reader = new BinaryReader(File.OpenRead(SourceFolder.Towns));
        long longitude = 0, latitude = 0;
        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            string name = "", country = "", kind = "";
            long people = 0;
            var end = reader.Read7BitEncodedInt64() + reader.BaseStream.Position;
            while (reader.BaseStream.Position < end)
            {
                var field = reader.Read7BitEncodedInt();
                var value = reader.Read7BitEncodedInt64();
                var text = (field & 7) == 2 ? Encoding.UTF8.GetString(reader.ReadBytes((int)value)) : "";
                switch (field >> 3)
                {
                    case 2: name = text; break;
                    case 3: country = text; break;
                    case 7: kind = text; break;
                    case 9: people = value; break;
                    // Each place is written as the way from the one before.
                    case 10: longitude += Signed(value); break;
                    case 11: latitude += Signed(value); break;
                }
            }
            if (!_leftOut.Contains(kind))
                towns.Add(new Town(name, country, people, StandingOf(kind), kind == "PPLC", Plane.At(longitude / 1e5, latitude / 1e5)));
        }
        return towns;
    }

    private static double StandingOf(string kind) => kind switch
    {
        "PPLC" or "PPLG" or "PPLA" => 2,
        "PPLA2" => 1.5,
        "PPLA3" => 1.25,
        _ => 1,
    };

    private static long Signed(long folded) => (long)((ulong)folded >> 1) ^ -(folded & 1);
}
