/*
 * Collects the map's active areas, rings, lines and icons into a MapFrame, which holds finished
 * values that can be drawn without asking the map again. Make runs one helper for each kind and
 * copies the results into lists at once, so the lazy iterators do not outlive the call. Positions
 * are turned into plane coordinates here, while widths and icon heights are already in screen
 * pixels. The icon store is kept from frame to frame.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Takes down what lies over the land at this moment.</summary>
internal sealed class FrameMaker(MapShapes shapes)
{
    // The size of a building's marker, and its height in pixels when the view is at the usual distance.
    private const float MarkerScale = 0.0001f;
    private const float MarkerPixels = 36;
    private const float UsualZoom = 0.03f;
    private const float SmallestIcon = 10;
    private const float LargestIcon = 64;

    private const float MovingPixels = 26;
    private const int ArcSteps = 32;

    private static readonly SKColor _hoverFill = new(0xFF, 0xFF, 0xFF, 0x26);
    private static readonly SKColor _hoverLine = new(0xFF, 0xF4, 0xDC, 0xB0);
    private static readonly SKColor _openLine = new(0xFF, 0xF4, 0xDC);

    /// <summary>
    /// Frames share the pictures kept here, so whoever draws a frame must not dispose them.
    /// </summary>
    private readonly IconStore _icons = new();

    /// <param name="map">The running game's map.</param>
    /// <param name="view">What the window shows of it.</param>
    /// <param name="pixelScale">Screen pixels per unit of the interface.</param>
    /// <param name="hovered">The province under the pointer, or 0.</param>
    public MapFrame Make(WorldMap map, MapView view, float pixelScale, int hovered) => new(view)
    {
        Areas = [.. Areas(map, view, pixelScale, hovered)],
        Rings = [.. map.Circles.Where(circle => circle.IsActiveAndEnabled).OrderBy(circle => circle.Order).Select(Ring)],
        Lines = [.. map.Lines.Where(line => line.IsActiveAndEnabled && line.Points.Count > 1).Select(line => Line(line, pixelScale))],
        Icons = [.. Markers(map, view, pixelScale), .. MovingObjects(map, view, pixelScale)],
    };

    /// <summary>
    /// The order is the order of drawing: flashes first, then the open province, then the hovered
    /// one on top. An outline width of 0 means no outline, and an empty colour leaves the land
    /// unfilled.
    /// </summary>
    private IEnumerable<MapArea> Areas(WorldMap map, MapView view, float pixelScale, int hovered)
    {
        var detail = shapes.For(view.Scale);
        foreach (var blink in map.Blinks)
        {
            if (blink.IsActiveAndEnabled && blink.Province < detail.ProvinceCount)
                yield return new MapArea(detail.Province(blink.Province), blink.Colour.ToSkia(), SKColors.Empty, 0);
        }
        if (map.OpenProvince > 0 && map.OpenProvince < detail.ProvinceCount)
            yield return new MapArea(detail.Province(map.OpenProvince), SKColors.Empty, _openLine, 2.4f * pixelScale);
        if (hovered > 0 && hovered < detail.ProvinceCount)
            yield return new MapArea(detail.Province(hovered), _hoverFill, _hoverLine, 1.2f * pixelScale);
    }

    private static MapRing Ring(MapCircle circle)
    {
        // Both values are half the size of the box. X spans a full turn and Y only half a turn,
        // hence the division by 2: where ShrinkAt gives 1, a height of 0.02 goes with a width of
        // 0.01. The shrinking is taken at the centre and used for the whole ring.
        var height = circle.RadiusKm / (float)Globe.KmPerY;
        var width = height / 2 / (float)Globe.ShrinkAt(circle.Centre.Y);
        var box = new MapBox(circle.Centre.X - width, circle.Centre.Y - height, circle.Centre.X + width, circle.Centre.Y + height);
        return new MapRing(MapPlane.From(box), circle.RingStart, circle.RingEnd, circle.Colour.ToSkia());
    }

    private static MapPath Line(MapLine line, float pixelScale)
    {
        // The arc has to be made before the line is cut to its drawn share, so that a half-drawn
        // flight follows the final curve instead of bending anew at each length.
        var points = MapPlane.From([.. line.Points]);
        if (line.ArcElevation > 0 && points.Length == 2)
            points = Arc(points[0], points[1], line.ArcElevation);
        // The dash is given as a share of the map's width and becomes a length on the plane, so it
        // grows with the view; the line's width is in pixels and does not.
        return new MapPath(Drawn(points, line.DrawnShare), line.Colour.ToSkia().Fade(line.Opacity), line.Width * 2 * pixelScale)
        {
            Dash = line.DashInterval * MapPlane.Width,
            DashShift = line.DashShift,
        };
    }

    /// <summary>Bends a straight flight up, as its shadow on the ground would have it.</summary>
    private static SKPoint[] Arc(SKPoint from, SKPoint to, float elevation)
    {
        var points = new SKPoint[ArcSteps + 1];
        // The factor 4 * share * (1 - share) is 0 at both ends and 1 in the middle. With a
        // distance of 100 and an elevation of 0.4, the height is 20: the middle rises by 20 and
        // the quarter points by 15. Y grows downwards, hence the minus.
        var height = SKPoint.Distance(from, to) * elevation / 2;
        for (var i = 0; i < points.Length; i++)
        {
            var share = (float)i / ArcSteps;
            var ground = new SKPoint(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
            points[i] = new SKPoint(ground.X, ground.Y - height * 4 * share * (1 - share));
        }
        return points;
    }

    /// <summary>The first part of a line, for one that is still being drawn.</summary>
    private static SKPoint[] Drawn(SKPoint[] points, float share)
    {
        // A full share must leave here, as there is no point after the last to move towards.
        if (share >= 1)
            return points;
        // Counts legs, not length: with 5 points and a share of 0.6, end is 2.4, so points 0 to 2
        // stay and the last one lies 40% of the way to point 3. Needs at least two points, which
        // Make sees to.
        var end = share * (points.Length - 1);
        var whole = (int)end;
        var (from, to) = (points[whole], points[whole + 1]);
        var rest = end - whole;
        return [.. points[..(whole + 1)], new SKPoint(from.X + (to.X - from.X) * rest, from.Y + (to.Y - from.Y) * rest)];
    }

    /// <summary>Markers have a size on the ground: they grow as the view comes nearer and vanish when too small.</summary>
    private IEnumerable<MapIcon> Markers(WorldMap map, MapView view, float pixelScale)
    {
        if (!map.ShowsBuildings)
            yield break;
        // A marker of scale 0.0001 is 36 high at a zoom of 0.03, 18 at 0.06 and 9 at 0.12, where
        // it is left out; at 0.01 its 108 are cut to 64.
        var pixelsPerScale = MarkerPixels / MarkerScale * UsualZoom / map.Zoom;
        foreach (var marker in map.Markers)
        {
            if (marker is not { IsActiveAndEnabled: true, Sprite: { } sprite } || !map.Camera.Sees(marker.Position))
                continue;
            // Both limits are compared before the pixel scale is applied, so markers vanish at the
            // same zoom on every screen.
            var height = marker.Scale * pixelsPerScale;
            if (height >= SmallestIcon && Icon(sprite, Math.Min(height, LargestIcon) * pixelScale) is { } picture)
                yield return new MapIcon(picture, MapPlane.From(marker.Position));
        }
    }

    private IEnumerable<MapIcon> MovingObjects(WorldMap map, MapView view, float pixelScale)
    {
        foreach (var moving in map.MovingObjects)
        {
            if (!moving.IsActiveAndEnabled || moving.Picture is not { } sprite || !map.Camera.Sees(moving.Position))
                continue;
            // Unlike a marker's height, this one does not depend on the zoom. The heading is in
            // degrees, the icon's angle in radians.
            if (Icon(sprite, MovingPixels * moving.Scale * map.Look.unitScale * pixelScale) is { } picture)
                yield return new MapIcon(picture, MapPlane.From(moving.Position), moving.TurnsPicture ? moving.Heading * (MathF.PI / 180) : 0);
        }
    }

    /// <summary>
    /// Rounding lets nearly equal heights share one stored picture. Null means that the sprite has
    /// no image, and callers then leave the icon out.
    /// </summary>
    private SKImage? Icon(Sprite sprite, float height) => _icons.Get(sprite, (int)MathF.Round(height));
}
