using Kestrava.Desktop.Map;
using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Tests.Map;

public sealed class CircleTests
{
    private const double SeenLatitude = 84;

    /// <summary>A flight may reach across one pole, or from the equator across both. The line around its range must not take a short cut over the map.</summary>
    [Theory]
    [InlineData(-100, 40, 4_000)]
    [InlineData(-100, 40, 14_200)]
    [InlineData(170, -35, 14_200)]
    [InlineData(78, 10, 12_000)]
    public void All_of_a_ring_is_equally_far_away(double longitude, double latitude, float km)
    {
        var centre = MapPoint.FromDegrees(longitude, latitude);
        var view = new MapView(default, 1, 1280, 720);
        using var ring = CirclePainter.Outline(new MapMoment(null!, view), centre, km);

        using var measure = new SKPathMeasure(ring);
        for (var way = 0f; way < measure.Length; way += 50)
        {
            var place = MapPlane.ToMap(view.ToPlane(measure.GetPosition(way)));
            if (Math.Abs(place.Y * 180) < SeenLatitude)
                Assert.Equal(km, place.KmTo(centre), km * 0.03);
        }
    }
}
