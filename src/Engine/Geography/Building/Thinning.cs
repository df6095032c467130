namespace Kestrava.Engine.Geography;

/// <summary>
/// Leaves out the points of a line that matter least: those whose triangle with their neighbours is smallest.
/// Ends stay, so that lines which met before still meet.
/// </summary>
public static class Thinning
{
    /// <summary>The smallest triangle in km² that still shows, for each <see cref="Detail"/>.</summary>
    private static readonly double[] _smallestTriangles = [200, 40, 5];

    /// <summary>The line for each <see cref="Detail"/>; a rougher one uses only points of the finer ones.</summary>
    /// <param name="line">All points.</param>
    /// <param name="largest">Triangles of this size in km² are never left out.</param>
    public static MapPoint[][] Levels(MapPoint[] line, double largest = double.PositiveInfinity)
    {
        var weights = Weigh(line);
        return _smallestTriangles.Select(least => line.Where((_, i) => weights[i] >= Math.Min(least, largest)).ToArray()).ToArray();
    }

    /// <summary>For each point the size of detail that goes with it, in km².</summary>
    private static double[] Weigh(MapPoint[] line)
    {
        var weights = new double[line.Length];
        Array.Fill(weights, double.PositiveInfinity);
        var before = Enumerable.Range(-1, line.Length).ToArray();
        var after = Enumerable.Range(1, line.Length).ToArray();
        var current = new double[line.Length];
        var queue = new PriorityQueue<int, double>();
        for (var i = 1; i < line.Length - 1; i++)
            Enqueue(i);

        // The outline of an island needs three corners whatever its size.
        var inner = line.Length - 2;
        var least = line[0] == line[^1] ? 2 : 0;
        double heaviest = 0;
        while (inner > least && queue.TryDequeue(out var point, out var size))
        {
            if (size != current[point])
                continue;
            // A point is never lighter than one that had to go before it.
            weights[point] = heaviest = Math.Max(heaviest, size);
            current[point] = double.NaN;
            inner--;
            after[before[point]] = after[point];
            before[after[point]] = before[point];
            Enqueue(before[point]);
            Enqueue(after[point]);
        }
        return weights;

        void Enqueue(int point)
        {
            if (point <= 0 || point >= line.Length - 1)
                return;
            current[point] = Math.Abs(Globe.SignedTriangleKm2(line[before[point]], line[point], line[after[point]]));
            queue.Enqueue(point, current[point]);
        }
    }
}
