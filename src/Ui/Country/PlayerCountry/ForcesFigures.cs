using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Ui.Country;

/// <summary>The forces that stand and those that could.</summary>
public sealed class ForcesFigures
{
    public required int LandUnits { get; init; }

    public required int AviationUnits { get; init; }

    public required int FleetUnits { get; init; }

    /// <summary>The units that the country can keep.</summary>
    public required string MostUnits { get; init; }

    public required string Reserve { get; init; }

    public required int Strength { get; init; }

    public required string Uranium { get; init; }

    public required string TacticalWarheads { get; init; }

    public required string IntercontinentalWarheads { get; init; }

    public static ForcesFigures Of(MapGameController country, IResourceCalculator calculator)
    {
        var army = country.army;
        return new ForcesFigures
        {
            LandUnits = army.GetAllLandDevisionCount(ArmyTypeId.Land),
            AviationUnits = army.GetAllLandDevisionCount(ArmyTypeId.Plane),
            FleetUnits = army.GetAllLandDevisionCount(ArmyTypeId.Ship),
            MostUnits = $"{calculator.GetMostArmyUnits(country.CountryIndex)}",
            Reserve = Figures.Whole(country.countryEconomy.Recruit.Value),
            Strength = army.GetAllArmyAttackStrength(),
            Uranium = Figures.Short(army.nuclearArsenal.uranium.Value),
            TacticalWarheads = Figures.Short(army.nuclearArsenal.tacticalWarheads.Value),
            IntercontinentalWarheads = Figures.Short(army.nuclearArsenal.intercontinentalWarheads.Value),
        };
    }
}
