using System.Runtime.CompilerServices;
using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Sums up all that decides what lies over the land. As long as the number stays the same, nothing need be painted
/// anew: a paused game should leave the processor alone.
/// </summary>
internal static class OverlaySignature
{
    public static int Of(MapMoment moment, MapContent content, ArmyLayer armies, Buildings buildings, SKPoint? pointer)
    {
        var (map, sum) = (moment.Map, new HashCode());
        sum.Add(moment.View);
        sum.Add(RuntimeHelpers.GetHashCode(content));
        sum.Add(map.OpenProvince);
        if (pointer is { } pixel)
            sum.Add(armies.HitAt(moment, pixel)?.Army.GetHashCode() ?? moment.ProvinceAt(pixel));
        // What burns, flies or flashes differs in each frame.
        if (map.Missiles.Count + map.Blasts.Count + map.Blinks.Count > 0 || map.Camera.Shake.IsRunning)
            sum.Add(Clock.Frame);
        foreach (var army in map.MovingObjects)
        {
            if (!army.IsActiveAndEnabled)
                continue;
            sum.Add(army.Position);
            sum.Add(army.Heading);
            sum.Add(army.Piece);
            sum.Add(army.CurrentRoute is { } route ? RuntimeHelpers.GetHashCode(route) + army.WayDrawn : 0);
        }
        foreach (var circle in map.Circles)
        {
            if (circle.IsActiveAndEnabled)
                sum.Add((circle.Kind, circle.KmRadius, circle.Centre));
        }
        foreach (var building in buildings.In(moment))
            sum.Add(building);
        armies.AddTo(ref sum);
        return sum.ToHashCode();
    }
}
