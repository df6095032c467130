using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What a kind of nuclear missile can do.</summary>
public sealed record NuclearMissileSpec(
    NuclearMissileType MissileType, float MaxRangeKm, float Damage, float KmRadius, float FlightDuration, float ShakeMultiplier)
{
    private static readonly NuclearMissileSpec _tactical = new(NuclearMissileType.TacticalMissile, 500, 600, 30, 4, 1);
    private static readonly NuclearMissileSpec _intercontinental = new(NuclearMissileType.IntercontinentalMissile, 12000, 1200, 55, 6, 2.2f);

    public static NuclearMissileSpec? Of(NuclearMissileType type) => type switch
    {
        NuclearMissileType.TacticalMissile => _tactical,
        NuclearMissileType.IntercontinentalMissile => _intercontinental,
        _ => null,
    };
}

/// <summary>One launch, as it is ordered.</summary>
/// <param name="sourceArmy">The launcher; nothing for a silo.</param>
public sealed record NuclearMissileLaunchData(NuclearMissileType missileType, MapPoint originMapPos, MapPoint targetMapPos, LandArmy? sourceArmy = null);
