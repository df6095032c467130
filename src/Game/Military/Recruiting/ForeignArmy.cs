using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>A unit that another country sells.</summary>
public sealed record ForeignArmy(ArmyStaticData armyStaticData, CountryAI countryAI)
{
    /// <summary>Only friends get arms.</summary>
    public const int MILITARYEXPORTNEEDRELATION = 70;

    private const int ExportSlots = 2;

    /// <summary>
    /// What exporters have that is newer than the player's own arms. Who comes first is drawn anew each time. Enemies sell
    /// nothing, and a missile is of no use to whoever cannot build the factory for it.
    /// </summary>
    public static List<ForeignArmy> Find(GameWorld world, ArmyTypeId branch, Province province)
    {
        var newest = world.Player.army.GetAvailable(branch)
            .GroupBy(unit => unit.armyUnitType)
            .ToDictionary(type => type.Key, type => type.Max(unit => unit.unitPeriod));
        var relations = world.Player.diplomaticReletions;
        var exporters = world.Countries.CountryAIList
            .Where(country => country.countryConfig.isMilitaryExporter && !relations.IsWarWith(country.CountryIndex))
            .ToList();
        ShaffleService.Shuffle(exporters);
        return exporters
            .SelectMany(country => country.army.GetAvailable(branch).Select(unit => new ForeignArmy(unit, country)))
            .Where(offer => !newest.TryGetValue(offer.armyStaticData.armyUnitType, out var own) || own < offer.armyStaticData.unitPeriod)
            .Where(offer => world.Buildings.IsOpen(province, offer.armyStaticData.armyBaseUnit.needTypeBuilding))
            .DistinctBy(offer => offer.armyStaticData.armyUnit)
            .Take(ExportSlots)
            .ToList();
    }
}
