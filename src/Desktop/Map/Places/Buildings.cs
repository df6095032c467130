using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The buildings in sight. Those of the army have fixed places, where its units are raised; all others gather around
/// the town. None stands on the town or on another.
/// </summary>
internal sealed class Buildings(MapShapes shapes)
{
    // The size of a marker, and the height of its building in units of the interface at the usual distance.
    private const float MarkerScale = 0.0001f;
    private const float MarkerHeight = 36;
    private const float UsualNearness = 2.93f;
    private const float SmallestHeight = 28;
    private const float LargestHeight = 64;
    private const float HeightStep = 4;

    // Civil buildings are smaller, and there are so many of them that they wait for a nearer view.
    private const float CivilShare = 0.56f;
    private const float CivilNearness = 4;

    // Degrees around a town where buildings may stand: its name lies below, its army above.
    private static readonly float[] _directions = [190, -10, 150, 30, 215, -35];
    private static readonly float[] _distances = [1, 1.9f, 2.8f];

    /// <summary>A building, wherever it will find its place.</summary>
    public readonly record struct Building(Sprite Picture, MapPoint? Place, int Province, float Scale, (MapPoint Shore, float Heading)? Pier = null);

    /// <summary>What stands in the provinces in sight, as long as it is large enough to be seen.</summary>
    public IEnumerable<Building> In(MapMoment moment)
    {
        if (!moment.Map.ShowsBuildings || HeightOf(MarkerScale, moment.View) < SmallestHeight)
            yield break;
        foreach (var marker in moment.Map.Markers)
        {
            if (marker is { IsActiveAndEnabled: true, Sprite: { } picture } && moment.Map.Camera.Sees(marker.Position))
                yield return new Building(picture, marker.Position, moment.Map.Shapes.ProvinceAt(marker.Position), marker.Scale, marker.Pier);
        }
        if (moment.View.Nearness < CivilNearness)
            yield break;
        foreach (var province in moment.Map.Provinces)
        {
            if (province.Index >= shapes.Centres.Length || !moment.Map.Camera.Sees(province.Centre))
                continue;
            foreach (var slot in province.provinceBuildingSlots)
            {
                if (slot is { gameMarker: null, CountedConfig.buildingImg: { } picture })
                    yield return new Building(slot.IsOrdered ? GameMarker.Crane : picture, null, province.Index, MarkerScale * CivilShare);
            }
        }
    }

    /// <summary>Finds a place for each, the farthest first: what is nearer stands before it.</summary>
    public List<StandingBuilding> Arrange(MapMoment moment)
    {
        var standing = new List<StandingBuilding>();
        foreach (var building in In(moment))
        {
            var height = HeightOf(building.Scale, moment.View) * moment.PixelScale;
            if (FindPlace(building, height, moment, standing) is { } place)
                standing.Add(new StandingBuilding(building.Picture, place, height, building.Pier is { } pier ? (moment.Locate(pier.Shore), pier.Heading) : null));
        }
        standing.Sort((a, b) => a.Place.Y.CompareTo(b.Place.Y));
        return standing;
    }

    /// <summary>They have a size on the ground and grow as the view comes nearer: in steps, so that few pictures are needed.</summary>
    private static float HeightOf(float scale, MapView view) =>
        MathF.Floor(Math.Min(scale / MarkerScale * MarkerHeight * view.Nearness / UsualNearness, LargestHeight * scale / MarkerScale) / HeightStep) * HeightStep;

    private SKPoint? FindPlace(Building building, float height, MapMoment moment, List<StandingBuilding> standing)
    {
        if (building.Province <= 0)
            return building.Place is { } afloat ? moment.Locate(afloat) : null;
        var town = moment.View.ToPicture(shapes.Towns.Place(building.Province));
        var reach = TownPainter.ReachOf(building.Province, moment.View, shapes) * moment.PixelScale + height * 0.5f;
        if (building.Place is { } own)
            return LeaveTown(moment.Locate(own), town, reach);
        var name = SKRect.Create(town.X - 48 * moment.PixelScale, town.Y + reach - height * 0.5f, 96 * moment.PixelScale, 20 * moment.PixelScale);
        foreach (var distance in _distances)
        {
            foreach (var direction in _directions)
            {
                var (sin, cos) = MathF.SinCos(direction * (MathF.PI / 180));
                var place = new SKPoint(town.X + cos * (reach + (distance - 1) * height), town.Y + sin * (reach + (distance - 1) * height) * 0.7f);
                var box = StandingBuilding.BoxAt(place, height);
                if (moment.ProvinceAt(place) == building.Province && !box.IntersectsWith(name) && !standing.Exists(other => other.Box.IntersectsWith(box)))
                    return place;
            }
        }
        return null;
    }

    private static SKPoint LeaveTown(SKPoint place, SKPoint town, float reach)
    {
        var away = place - town;
        if (away.Length >= reach)
            return place;
        return away.Length < 1 ? town + new SKPoint(reach, 0) : town + new SKPoint(away.X * reach / away.Length, away.Y * reach / away.Length);
    }
}
