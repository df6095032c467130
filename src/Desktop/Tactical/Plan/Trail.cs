using Kestrava.Desktop.Map;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Tactical;

/// <summary>Finds where people would have made a road: over open ground and bridges, not quite straight.</summary>
internal static class Trail
{
    /// <summary>The cells from one to the other, both included; empty if the board is torn apart.</summary>
    public static List<Hex> Find(BoardPlan plan, Hex from, Hex to)
    {
        var origins = new Dictionary<Hex, Hex>();
        var efforts = new Dictionary<Hex, float> { [from] = 0 };
        var open = new PriorityQueue<Hex, float>([(from, 0)]);
        while (open.TryDequeue(out var hex, out var effort) && hex != to)
        {
            foreach (var next in hex.Around)
            {
                var sum = effort + EffortOf(plan, next);
                if (!plan.Has(next) || sum >= efforts.GetValueOrDefault(next, float.MaxValue))
                    continue;
                (efforts[next], origins[next]) = (sum, hex);
                open.Enqueue(next, sum);
            }
        }
        return Trace(origins, from, to);
    }

    private static List<Hex> Trace(Dictionary<Hex, Hex> origins, Hex from, Hex to)
    {
        var way = new List<Hex> { to };
        while (way[^1] != from)
        {
            if (!origins.TryGetValue(way[^1], out var origin))
                return [];
            way.Add(origin);
        }
        way.Reverse();
        return way;
    }

    private static float EffortOf(BoardPlan plan, Hex hex)
    {
        var ground = plan.Is(hex, CellType.River) ? 40 : plan.Is(hex, CellType.Mountain) ? 6 : plan.Is(hex, CellType.Forest) ? 3 : 1;
        return ground + 0.5f * Noise.Chance(hex.Column, hex.Row, 23);
    }
}
