/*
 * Checks CloseNeighbours against a plain comparison of all pairs, over crowds of points placed
 * where a grid on the globe is hardest to get right.
 */
using Kestrava.Engine.Geography;

namespace Kestrava.Engine.Tests.Geography;

public sealed class CloseNeighboursTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(100)]
    public void All_that_lie_close_together_are_paired_once_everywhere_on_the_globe(float km)
    {
        var random = new RandomSource(5);
        // Crowds at the equator, in the north, at a pole and at the edge of the map.
        (double Longitude, double Latitude)[] crowds = [(10, 0), (20, 60), (0, 89.5), (180, -40), (40, 84)];
        var places = Enumerable.Range(0, 600).Select(i => crowds[i % crowds.Length]).Select(centre =>
        {
            // Degrees of longitude shrink towards the poles, so the spread is widened to match;
            // the floor of 0.05 keeps it finite at the pole.
            var longitude = centre.Longitude + random.Range(-4f, 4) / Math.Max(0.05, Math.Cos(centre.Latitude * Math.PI / 180));
            // Longitude wraps at the map's edge: 183 becomes 723 % 360 - 180 = -177.
            return MapPoint.FromDegrees((longitude + 540) % 360 - 180, Math.Min(90, centre.Latitude + random.Range(-3f, 3)));
        }).ToList();

        var neighbours = new CloseNeighbours<int>(km);
        for (var i = 0; i < places.Count; i++)
            neighbours.Add(i, places[i]);

        var expected = from one in Enumerable.Range(0, places.Count)
                       from two in Enumerable.Range(one + 1, places.Count - one - 1)
                       where Globe.RoughKm(places[one], places[two]) <= km
                       select (one, two);
        // Both sides are sorted, so order is free, but a doubled or reversed pair fails.
        Assert.Equal(expected.Order(), neighbours.Pairs.Order());
    }
}
