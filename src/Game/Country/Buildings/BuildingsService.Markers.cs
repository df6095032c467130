/*
 * Finds the spot of a building's marker and creates the marker there. Each type has its own small
 * offset from the province's centre, so that different buildings spread out around it. The offset
 * is shortened until the spot lies on the province's own land. Finished buildings are put straight
 * into a slot here, and ordered ones get their marker by the same way.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>Where buildings stand on the map.</summary>
public sealed partial class BuildingsService
{
    /// <summary>
    /// Only adds the offset and does not look at borders; GetPositionInside does that. A type
    /// without an entry stays on the given position.
    /// </summary>
    public MapPoint GetBuildingPositionCoef(BuildingType buildingType, MapPoint position)
    {
        var (x, y) = buildingType switch
        {
            BuildingType.Court => (0.0007f, 0f),
            BuildingType.Airport => (-0.0015f, -0.0015f),
            BuildingType.MilitaryFactory => (0.0007f, -0.0015f),
            BuildingType.Shipyard => (0.0015f, -0.0015f),
            BuildingType.RecruitCenter => (0.0015f, 0.0015f),
            BuildingType.Cityhall => (-0.0007f, 0f),
            BuildingType.Argo => (-0.0015f, 0.0015f),
            BuildingType.Cultural => (-0.0007f, 0.0015f),
            BuildingType.Trade => (0.0001f, 0.001f),
            BuildingType.Industrial => (0.0007f, 0.0015f),
            BuildingType.FamelyCenter => (-0.0015f, 0f),
            BuildingType.Bunker => (-0.0007f, -0.0015f),
            BuildingType.Road => (-0.0015f, 0f),
            BuildingType.Education => (0.0015f, 0f),
            BuildingType.UraniumPlant => (-0.0015f, 0f),
            BuildingType.MissileSilo => (0.0005f, 0f),
            _ => (0f, 0f),
        };
        return new MapPoint(position.X + x, position.Y + y);
    }

    /// <summary>
    /// Nothing is paid or checked here, and the marker is made as one that is not new.
    /// </summary>
    public void BuildBuildingInSlot(Province province, ProvinceBuildingSlot provinceBuildingSlot, BuildingConfig buildingConfig) =>
        provinceBuildingSlot.SetBuilding(buildingConfig, CreateMarker(province, buildingConfig, isNew: false));

    /// <summary>
    /// Needs the world, so Init must have run before.
    /// </summary>
    private GameMarker? CreateMarker(Province province, BuildingConfig buildingConfig, bool isNew) =>
        _world!.GameFactory.CreateMarker(province, GetPositionInside(province, buildingConfig.buildingType), buildingConfig, isNew);

    /// <summary>In a small province buildings move closer to the centre, so that none stands abroad or in the sea.</summary>
    private MapPoint GetPositionInside(Province province, BuildingType buildingType)
    {
        var centre = province.Centre;
        var position = GetBuildingPositionCoef(buildingType, centre);
        // Tries the whole offset, then a half, then a quarter; at an eighth the loop ends and the
        // centre itself is taken, untested.
        for (var share = 1f; share > 0.2f; share /= 2)
        {
            var nearer = centre.Towards(position, share);
            if (_world!.Map.ProvinceAt(nearer) == province && _world.Map.Shapes.IsLand(nearer))
                return nearer;
        }
        return centre;
    }
}
