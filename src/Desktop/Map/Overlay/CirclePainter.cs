/*
 * Turns each active circle of the map into a line of points computed on the globe and draws it in
 * pixels. Paint gets the shape from Outline, moves it by whole world widths to cover the seam of
 * the map, and draws the copies that touch the view. For landing ranges, LightShore brightens the
 * coast first, so that the ring lies on top. Outline relies on no state of this class, while
 * LightShore needs the shapes.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws ranges around armies and the goals of their ways, as large as they are on the ground.</summary>
internal sealed class CirclePainter(MapShapes shapes)
{
    private const int Corners = 96;
    private const double NorthernMost = 1.48;

    private static readonly SKColor _casing = new(0x08, 0x10, 0x16, 100);

    /// <summary>
    /// Paint looks a kind up here without a fallback: a kind without an entry ends in a
    /// KeyNotFoundException.
    /// </summary>
    private static readonly Dictionary<CircleKind, Look> _looks = new()
    {
        [CircleKind.Selection] = new Look(Colours.Selection, 2, Fill: 0.08f),
        [CircleKind.FlightRange] = new Look(new SKColor(0x6F, 0xB4, 0xF0, 190), 1.5f),
        [CircleKind.StrikeRange] = new Look(new SKColor(0xFF, 0x7A, 0x66, 170), 1.5f),
        [CircleKind.LandingRange] = new Look(new SKColor(0xB4, 0xC2, 0xCE), 2.2f, Fill: 0.08f, Dash: 7),
    };

    public void Paint(SKCanvas canvas, MapMoment moment)
    {
        foreach (var circle in moment.Map.Circles)
        {
            if (!circle.IsActiveAndEnabled)
                continue;
            // What leaves the map at its left or right end comes back at the other.
            var world = MapPlane.Width * moment.View.Scale;
            using var outline = Outline(moment, circle.Centre, circle.KmRadius);
            // The path is moved in place: from here, one step of a world after each pass puts the
            // three passes at -world, 0 and +world.
            outline.Transform(SKMatrix.CreateTranslation(-world, 0));
            for (var i = 0; i < 3; i++)
            {
                if (outline.Bounds.IntersectsWithInclusive(SKRect.Create(moment.View.Width, moment.View.Height)))
                {
                    if (circle.Kind == CircleKind.LandingRange)
                        LightShore(canvas, moment, outline);
                    Paint(canvas, outline, _looks[circle.Kind], moment.PixelScale);
                }
                outline.Transform(SKMatrix.CreateTranslation(world, 0));
            }
        }
    }

    /// <summary>
    /// All places at a distance. Far from the equator and for long flights, that is no circle on the map: around a pole it
    /// is a line as long as the world.
    /// </summary>
    public static SKPath Outline(MapMoment moment, MapPoint centre, float km)
    {
        // Y counts half turns, so Y times pi is the latitude in radians; below, the distance
        // becomes an angle by dividing by the globe's radius. Both feed the formula for the point
        // at a given bearing and distance.
        var (sin, cos) = Math.SinCos(centre.Y * Math.PI);
        var (sinWay, cosWay) = Math.SinCos(km / Globe.RadiusKm);
        // The extra point repeats the first direction, which lets its X show whether the line has
        // come back or gone around the world.
        var corners = new SKPoint[Corners + 1];
        // Longitude from the centre in worlds, which may run past 0.5: after 0.49, a turn of -0.49
        // adds 0.02 and gives 0.51, not a jump across the map.
        var x = 0.0;
        for (var i = 0; i <= Corners; i++)
        {
            var (east, north) = Math.SinCos(i * 2 * Math.PI / Corners);
            var sinThere = sin * cosWay + cos * sinWay * north;
            var turn = Math.Atan2(east * sinWay * cos, cosWay - sin * sinThere);
            // Holds the line within about 84.8 degrees north and south.
            var latitude = Math.Clamp(Math.Asin(sinThere), -NorthernMost, NorthernMost);
            // The shorter way from corner to corner, also where degrees of longitude begin again.
            x += Math.IEEERemainder(turn / (2 * Math.PI) - x, 1);
            corners[i] = moment.Locate(new MapPoint(centre.X + (float)x, (float)(latitude / Math.PI)));
        }
        // Around a pole the last point lies a whole world from the first, otherwise on it, so half
        // a world tells them apart. Closing such a line would draw a stroke straight back across
        // the map.
        var isAroundPole = Math.Abs(corners[^1].X - corners[0].X) > MapPlane.Width * moment.View.Scale / 2;
        var path = new SKPath();
        path.AddPoly(corners, close: !isAroundPole);
        return path;
    }

    private static void Paint(SKCanvas canvas, SKPath outline, Look look, float pixelScale)
    {
        if (look.Fill > 0)
        {
            using var fill = Paints.Fill(look.Colour.Fade(look.Fill));
            canvas.DrawPath(outline, fill);
        }
        // Two units wider than the line, so one shows on either side; it must be drawn before it.
        using var casing = Paints.Line(_casing, (look.Width + 2) * pixelScale);
        canvas.DrawPath(outline, casing);
        using var line = Paints.Line(look.Colour, look.Width * pixelScale);
        using var dash = look.Dash > 0 ? SKPathEffect.CreateDash([look.Dash * pixelScale, look.Dash * 0.8f * pixelScale], 0) : null;
        line.PathEffect = dash;
        canvas.DrawPath(outline, line);
    }

    /// <summary>Lets the coast inside a ring glow.</summary>
    private void LightShore(SKCanvas canvas, MapMoment moment, SKPath ring)
    {
        var (view, detail) = (moment.View, shapes.For(moment.View.Scale));
        // The ring is in pixels but the boxes of the arcs are on the plane, hence the way back
        // through the inverted matrix.
        var reach = view.Matrix.Invert().MapRect(ring.Bounds);
        using var shore = new SKPath();
        for (var i = 0; i < detail.ArcCount; i++)
        {
            // One index serves the detail's arcs, the world's arcs and the boxes, so all three
            // must keep the same order.
            if (shapes.World.Arcs[i].IsCoast && shapes.ArcBoxes[i].IntersectsWithInclusive(reach))
                shore.AddPoly(detail.Arc(i), close: false);
        }
        canvas.Save();
        // The clip must come before the matrix, as the ring is already in pixels while the shore
        // is still on the plane.
        canvas.ClipPath(ring, antialias: true);
        canvas.Concat(view.Matrix);
        using var glow = Paints.Line(Colours.Bright.WithAlpha(80), 7 * moment.PixelScale / view.Scale);
        canvas.DrawPath(shore, glow);
        using var line = Paints.Line(Colours.Bright, 2.4f * moment.PixelScale / view.Scale);
        canvas.DrawPath(shore, line);
        canvas.Restore();
    }

    private readonly record struct Look(SKColor Colour, float Width, float Fill = 0, float Dash = 0);
}
