namespace Kestrava.Game.Ai;

/// <summary>How a country stands in its wars. Taken once a month, so that all decisions of the month see the same picture.</summary>
public sealed record WarRuntimeContext
{
    public float balance { get; init; }

    public float stability01 { get; init; }

    public float recruitReserve01 { get; init; }

    public int ourArmyUnits { get; init; }

    /// <summary>The units that the country wants to keep, and how many it may keep at most.</summary>
    public int armyCap { get; init; }

    public int armyMaxCap { get; init; }

    public float avgLandHp01 { get; init; }

    public int occupiedOwnProvinceCount { get; init; }

    public float occupiedOwnRatio01 { get; init; }

    public bool hasRebels { get; init; }

    public bool hasRebelOccupied { get; init; }

    public bool hasOccupiedAirportProvince { get; init; }

    public bool hasOccupiedPortProvince { get; init; }

    public bool canBuildLandElsewhere { get; init; }

    public bool canBuildAirElsewhere { get; init; }

    public bool canBuildNavyElsewhere { get; init; }

    /// <summary>Nothing can be built as long as the enemy holds the province with the factory.</summary>
    public bool mustRetakeIndustryProvince { get; init; }

    public float maxThreat01 { get; init; }

    public float internalRisk01 { get; init; }

    public float warFatigue01 { get; init; }

    public float frontPressure01 { get; init; }

    public float offensivePotential01 { get; init; }

    public float defensiveNeed01 { get; init; }

    public bool shouldSeekPeace { get; init; }
}
