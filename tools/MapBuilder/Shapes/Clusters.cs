/*
 * Groups weighted points around a given number of centres. The first centres are drawn at random
 * from the points; then each round assigns the points to their nearest centre and moves each
 * centre to the weighted mean of its points. The same points and the same state of the random
 * generator give the same centres. The list of points must not be empty.
 */
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Finds the centres of a given number of groups of near points (k-means).</summary>
public static class Clusters
{
    private const int Rounds = 40;

    public static Coordinate[] FindCentres(IReadOnlyList<(Coordinate Place, double Weight)> points, int count, Random random)
    {
        var centres = ChooseFirst(points, count, random);
        for (var round = 0; round < Rounds; round++)
        {
            var sums = new (double X, double Y, double Weight)[count];
            foreach (var (place, weight) in points)
            {
                var nearest = Nearest(centres, place);
                var (x, y, total) = sums[nearest];
                // Points at x = 0 with weight 1 and x = 4 with weight 3 put the centre at 12 / 4 =
                // 3.
                sums[nearest] = (x + place.X * weight, y + place.Y * weight, total + weight);
            }
            for (var i = 0; i < count; i++)
            {
                // A centre that drew no weight stays where it is; dividing by zero would make its
                // coordinates NaN.
                if (sums[i].Weight > 0)
                    centres[i] = new Coordinate(sums[i].X / sums[i].Weight, sums[i].Y / sums[i].Weight);
            }
        }
        return centres;
    }

    public static int Nearest(IReadOnlyList<Coordinate> centres, Coordinate place)
    {
        var nearest = 0;
        for (var i = 1; i < centres.Count; i++)
        {
            // On a tie the lower index wins.
            if (DistanceSquared(centres[i], place) < DistanceSquared(centres[nearest], place))
                nearest = i;
        }
        return nearest;
    }

    /// <summary>Each next centre is drawn among the points, those far from the earlier ones being likelier.</summary>
    private static Coordinate[] ChooseFirst(IReadOnlyList<(Coordinate Place, double Weight)> points, int count, Random random)
    {
        var centres = new List<Coordinate> { points[random.Next(points.Count)].Place };
        while (centres.Count < count)
        {
            var chances = points.Select(point => point.Weight * centres.Min(centre => DistanceSquared(centre, point.Place))).ToArray();
            var draw = random.NextDouble() * chances.Sum();
            var chosen = 0;
            // With chances 1, 3 and 0 and a draw of 2.5, taking off 1 leaves 1.5 and taking off 3
            // goes below zero, so the second point is chosen. The bound keeps the index valid if
            // rounding leaves a remainder.
            while (chosen < points.Count - 1 && (draw -= chances[chosen]) > 0)
                chosen++;
            centres.Add(points[chosen].Place);
        }
        return [.. centres];
    }

    private static double DistanceSquared(Coordinate a, Coordinate b) =>
        (a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y);
}
