using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>What can be asked of an army.</summary>
public abstract partial class ArmyBase
{
    private const float KmToAirSupport = 300;
    private const float ShortestAntiAirRange = 100;

    // The province under the army, and the place that it was looked up for
    private int _provinceThere;
    private MapPoint? _placeLookedUp;

    /// <summary>It stands on land of its country; found out when it recovers.</summary>
    public bool isInOwnCountry { get; set; }

    /// <summary>The province under the army; nothing at sea.</summary>
    public Province? Province
    {
        get
        {
            if (_placeLookedUp != Position)
                (_placeLookedUp, _provinceThere) = (Position, Map!.Shapes.ProvinceAt(Position));
            return Map!.GetProvince(_provinceThere);
        }
    }

    /// <summary>The province that the army fights for. Troops that have just landed may wade along the coast, where none lies under them.</summary>
    public Province? Battlefield =>
        Province ?? (armyTypeId == ArmyTypeId.Land && Map!.Shapes.FindLand(Position, Army.OffTheCoast) is { } shore ? Map.ProvinceAt(shore) : null);

    /// <summary>What a battlefield around the army looks like today.</summary>
    public BattleLand BattleLand => BattleScenery.Of(Battlefield?.terrainType ?? TerrainType.Plains, Position.Latitude, World.Time.Month);

    /// <summary>Shows the player where the army is.</summary>
    public void FlyToArmy() => Map?.FlyTo(Position);

    /// <summary>What is left of full strength, from 0 to 1.</summary>
    public float GetArmyUnitHpMedium() => armyBaseUnits.Count == 0 ? 0 : MathF.Max(0, this.GetArmyUnitHp() / armyBaseUnits.Count);

    public int GetStarsCount() => Experience.GetStars(armyExperience);

    /// <summary>Whoever holds the land now does not count, only whose it is.</summary>
    public virtual bool IsInOwnCountry() => Province?.countryIndex == CountryIndex;

    /// <summary>The nearest air group of its country that is close enough to help in a battle.</summary>
    public ArmyBase? FindAirSupport() => Country.army.Airplanes
        .Where(group => group.Position.KmTo(Position) <= KmToAirSupport)
        .MinBy(group => group.Position.KmTo(Position));

    public bool IsAirSupport() => FindAirSupport() is not null;

    public bool IsTransportPlane() => armyTypeId == ArmyTypeId.Plane && Has(ArmyUnitType.TransportPlane);

    public bool IsAttackblePlane() => armyTypeId == ArmyTypeId.Plane && armyBaseUnits.Exists(unit => unit.IsCombatAircraft);

    public bool IsSRBM() => armyTypeId == ArmyTypeId.Land && Has(ArmyUnitType.SRBM);

    public bool IsAA() => armyTypeId == ArmyTypeId.Land && Has(ArmyUnitType.AA);

    /// <summary>How far all of its units can go.</summary>
    public float GetMaxMovingRangeKm() => armyBaseUnits.Count == 0 ? 0 : armyBaseUnits.Min(unit => unit.moveMaxRadiusKm);

    /// <summary>How far all of its units can strike; 0 if not at all.</summary>
    public float GetMaxAttackRangeKm() =>
        armyBaseUnits.MinBy(unit => unit.AtackRadiusKm) is { StrikesOnMap: true } shortest ? shortest.AtackRadiusKm : 0;

    public float GetMaxAttackRangeKmSRBM() => armyBaseUnits.FindLast(unit => unit.ArmyUnitType == ArmyUnitType.SRBM)?.AtackRadiusKm ?? 0;

    public float GetMaxAARangeKm() => armyBaseUnits
        .Where(unit => unit.ArmyUnitType == ArmyUnitType.AA)
        .Aggregate(ShortestAntiAirRange, (range, unit) => MathF.Max(range, unit.AtackRadiusKm));

    /// <summary>Whether a target is in reach. The player is told if it is not.</summary>
    public bool IsRichableAttackRange(MapPoint enemyPos)
    {
        if (Position.KmTo(enemyPos) <= GetMaxAttackRangeKm())
            return true;
        SayTooFar(Position.KmTo(enemyPos));
        return false;
    }

    /// <summary>The army's own country, or an ally.</summary>
    protected bool IsFriendly(int country) => country == CountryIndex || Country.diplomaticReletions.IsAllianceWith(country);

    private bool Has(ArmyUnitType type) => armyBaseUnits.Exists(unit => unit.ArmyUnitType == type);
}
