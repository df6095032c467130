using System.Collections.Concurrent;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The blocks of a town as seen from above, around its middle, in units of the interface.</summary>
internal sealed class TownPlan
{
    private const float Street = 5.6f;
    private const int Rows = 9;
    private const int Columns = 12;

    private static readonly ConcurrentDictionary<int, TownPlan> _plans = [];

    private TownPlan(int town, float people)
    {
        Angle = town * 37 % 50 - 25;
        Reach = Math.Clamp(MathF.Sqrt(people) * 0.52f, 11, 40);
        Blocks = [.. MakeBlocks(town)];
    }

    /// <summary>In degrees.</summary>
    public float Angle { get; }

    public float Reach { get; }

    public IReadOnlyList<Block> Blocks { get; }

    /// <summary>The plan of a town, always the same one.</summary>
    /// <param name="town">The province it lies in.</param>
    /// <param name="people">The people there, in thousands.</param>
    public static TownPlan Of(int town, float people) => _plans.GetOrAdd(town, (_, thousands) => new TownPlan(town, thousands), people);

    private IEnumerable<Block> MakeBlocks(int town)
    {
        for (var row = -Rows; row <= Rows; row++)
        {
            for (var column = -Columns; column <= Columns; column++)
            {
                // Two main streets cross in the middle.
                var x = column * Street * 1.12f + (column > 0 ? 1.3f : -1.3f);
                var y = row * Street * 0.92f + (row > 0 ? 1.2f : -1.2f);
                // Thinner towards the edge, which is none.
                var edge = MathF.Sqrt(x * x * 0.7f + y * y * 1.3f) / Reach + (Noise.Chance(column, row, town) - 0.5f) * 0.55f;
                if (edge > 0.92f)
                    continue;
                var tone = Noise.Chance(column, row, town + 7);
                var (width, height) = (Street * (0.34f + 0.12f * tone), Street * (0.28f + 0.1f * Noise.Chance(column, row, town + 9)));
                yield return new Block(new SKRect(x - width, y - height, x + width, y + height), Math.Clamp(edge, 0, 1) * 0.8f + tone * 0.25f, tone > 0.86f);
            }
        }
    }

    /// <param name="Box">Where it stands.</param>
    /// <param name="Greyness">From 0 for pale stone to 1.</param>
    /// <param name="IsOld">Under a roof of tiles.</param>
    public readonly record struct Block(SKRect Box, float Greyness, bool IsOld);
}
