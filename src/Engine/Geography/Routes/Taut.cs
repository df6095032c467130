namespace Kestrava.Engine.Geography;

/// <summary>Pulls a winding way tight, like a rope, between obstacles: string pulling.</summary>
internal static class Taut
{
    public static List<MapPoint> Pull(List<MapPoint> way, Func<MapPoint, MapPoint, bool> isClear)
    {
        var tight = new List<MapPoint> { way[0] };
        var at = 0;
        while (at < way.Count - 1)
        {
            at = FarthestInSight(way, at, isClear);
            tight.Add(way[at]);
        }
        return tight;
    }

    /// <summary>Doubles the step while the view is clear, then narrows down where it ends.</summary>
    private static int FarthestInSight(List<MapPoint> way, int from, Func<MapPoint, MapPoint, bool> isClear)
    {
        var seen = from + 1;
        var step = 2;
        while (from + step < way.Count && isClear(way[from], way[from + step]))
        {
            seen = from + step;
            step *= 2;
        }
        var hidden = Math.Min(from + step, way.Count);
        while (hidden - seen > 1)
        {
            var middle = (seen + hidden) / 2;
            if (isClear(way[from], way[middle]))
                seen = middle;
            else
                hidden = middle;
        }
        return seen;
    }
}
