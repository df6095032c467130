namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Joins the regions of a country that are too small to play. The layer cuts Slovenia into 193 regions and Germany
/// into 16; people and land together say how many provinces a country deserves.
/// </summary>
public sealed class Merger(IReadOnlyList<District> districts, CommonBorders borders)
{
    /// <summary>Islands further off than this stay provinces of their own, unless the country is to have but one.</summary>
    private const double FarthestIslandKm = 500;

    /// <summary>Lonely islands smaller than this, with fewer people (in thousands), can hardly be hit on the map.</summary>
    private const double SmallestIslandKm2 = 1000;
    private const double FewestIslanders = 150;

    /// <summary>A district is too light below this share of the usual weight.</summary>
    private const double LightestShare = 0.45;

    /// <summary>How many of the provinces that its weight asks for a district is sure to get.</summary>
    private const double HeavyShare = 0.7;

    private const double SmallestKm2 = 1500;
    private const double SmallestCapitalKm2 = 300;

    /// <summary>How many provinces a country should have.</summary>
    public static int CountProvinces(double people, double km2)
    {
        var count = (int)Math.Round(1.7 * Math.Cbrt(people / 1000) * Math.Pow(km2 / 1000, 0.25));
        return Math.Max(count, km2 >= 10_000 && people >= 1000 ? 5 : 1);
    }

    /// <summary>Joins until no more than the wanted number is left and none is tiny; returns the indexes of what is left.</summary>
    public List<int> Merge(IEnumerable<int> country, int wanted)
    {
        var left = country.ToList();
        var smallestKm2 = Math.Min(SmallestKm2, left.Sum(i => districts[i].Km2) / wanted / 3);
        var alone = new HashSet<int>();
        while (true)
        {
            var lightest = left
                .Where(i => !districts[i].IsFixed && !alone.Contains(i) && (Deserved() > wanted || IsTiny(districts[i])))
                .OrderBy(i => districts[i].Weight)
                .FirstOrDefault(-1);
            if (lightest < 0)
                break;

            var partner = FindPartner(lightest, left, wanted);
            if (partner < 0)
            {
                alone.Add(lightest);
                continue;
            }
            districts[partner].TakeIn(districts[lightest]);
            borders.Join(lightest, partner);
            left.Remove(lightest);
        }
        if (left.Count > 1)
            left.RemoveAll(i => alone.Contains(i) && districts[i].Km2 < SmallestIslandKm2 && districts[i].People < FewestIslanders);
        return left;

        // Room is kept for the pieces into which heavy districts will be cut.
        double Deserved() => left.Sum(i => districts[i].IsFixed ? 1 : Math.Max(1, Math.Floor(districts[i].Weight * wanted * HeavyShare)));

        bool IsTiny(District district) =>
            district.Weight < LightestShare / wanted || district.Km2 < (district.HasCapital ? Math.Min(smallestKm2, SmallestCapitalKm2) : smallestKm2);
    }

    /// <summary>A light neighbour with much common border, best in the same part of the country.</summary>
    private int FindPartner(int index, List<int> left, int wanted)
    {
        var district = districts[index];
        var neighbour = borders.Of(index)
            .Where(border => district.CanJoin(districts[border.Key]))
            .OrderByDescending(border => border.Value / (districts[border.Key].Weight + 0.3 / wanted) * (SamePart(district, districts[border.Key]) ? 2 : 1))
            .Select(border => border.Key)
            .FirstOrDefault(-1);
        if (neighbour >= 0)
            return neighbour;
        if (wanted == 1)
            return FindNearest(index, left, double.PositiveInfinity);
        // An island large enough to be played is not given to the mainland.
        return district.Km2 < SmallestKm2 ? FindNearest(index, left, FarthestIslandKm) : -1;
    }

    private static bool SamePart(District a, District b) =>
        a.Regions[0].Part is { } part && part == b.Regions[0].Part;

    private int FindNearest(int index, List<int> left, double reachKm)
    {
        var island = districts[index];
        return left
            .Where(i => i != index && island.CanJoin(districts[i]))
            .Select(i => (Index: i, Km: RoughKm(island, districts[i])))
            .Where(near => near.Km < reachKm)
            .OrderBy(near => near.Km)
            .Select(near => near.Index)
            .FirstOrDefault(-1);
    }

    /// <summary>The way between the nearest corners; a few hundred of them are enough to compare.</summary>
    private static double RoughKm(District a, District b)
    {
        var corners = Sample(a);
        return Sample(b).Min(there => corners.Min(here => Plane.Km(here, there)));

        static List<NetTopologySuite.Geometries.Coordinate> Sample(District district)
        {
            var points = Segment.RingsOf(district.Regions[0].Land).SelectMany(ring => ring).ToList();
            var step = Math.Max(1, points.Count / 100);
            return [.. points.Where((_, i) => i % step == 0)];
        }
    }
}
