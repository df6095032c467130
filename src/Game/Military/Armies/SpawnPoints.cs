using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>Finds room on the map for an army that comes into being.</summary>
public static class SpawnPoints
{
    private const float KmBetweenHalves = 30;
    private const int Directions = 12;

    /// <summary>A place for a part that leaves an army: some way off, but in the same province or the same water; nothing if there is none.</summary>
    public static MapPoint? FindForSplit(WorldMap map, ArmyBase army)
    {
        var shapes = map.Shapes;
        var province = shapes.ProvinceAt(army.Position);
        for (var km = KmBetweenHalves; km > 1; km /= 2)
        {
            for (var direction = 0; direction < Directions; direction++)
            {
                var place = army.Position.Away(km, direction * 360f / Directions);
                var isFit = army.armyTypeId == ArmyTypeId.Ship ? shapes.IsSea(place) : shapes.ProvinceAt(place) == province && shapes.IsLand(place);
                if (isFit)
                    return place;
            }
        }
        return null;
    }
}
