using Kestrava.Game.Core;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>
/// The game's own sums for a country at peace without modifiers. The start buildings are chosen with them, so that a
/// country earns in the game what it produces in the world.
/// </summary>
public sealed class Economy(IReadOnlyList<BuildingConfig> buildings)
{
    private readonly Dictionary<(BuildingType, int), (double Development, double Income)> _values = buildings.ToDictionary(
        building => (building.buildingType, building.upgradeLevel),
        building => (ValueOf(building, ModificatorType.UpProvinceDevelopment), building.buildingFocus == BuildingFocus.Economy ? ValueOf(building, ModificatorType.UpIncomeBuilding) : 0));

    /// <summary>The highest level that a building can have.</summary>
    public int TopLevel(BuildingType type) => _values.Keys.Where(key => key.Item1 == type).Max(key => key.Item2);

    /// <summary>How much money a country earns a month.</summary>
    /// <param name="people">The thousands of people in each province.</param>
    /// <param name="plan">The buildings in each, in the same order.</param>
    public double MonthlyIncome(IReadOnlyList<double> people, IReadOnlyList<IReadOnlyDictionary<BuildingType, int>> plan)
    {
        var development = Math.Floor(people.Zip(plan, Development).Average());
        var taxes = people.Sum(thousands => Math.Log10(Math.Max(1, thousands * 1000)) * 0.05) * Math.Pow(development / 40, 2);
        return taxes + plan.Sum(buildings => buildings.Sum(building => Value(building).Income));
    }

    /// <summary>How far a province is developed.</summary>
    public double Development(double people, IReadOnlyDictionary<BuildingType, int> buildings) =>
        PeopleDevelopment(people) + buildings.Sum(building => Value(building).Development);

    /// <summary>How much a country has to earn a month to show a gross product (in thousand million).</summary>
    public static double IncomeFor(double product, int year)
    {
        var scale = year switch { 2025 => 1, 1990 => 3.2, _ => 18 };
        return Math.Sqrt(product * 1e9 * scale / 1e7) / 12;
    }

    private (double Development, double Income) Value(KeyValuePair<BuildingType, int> building) => _values[(building.Key, building.Value)];

    private static double PeopleDevelopment(double people) =>
        Math.Round(Math.Clamp(Math.Log10(Math.Max(1, people * 1000) / 100_000) * 10 + 8, 10, 30));

    private static double ValueOf(BuildingConfig building, ModificatorType type) =>
        building.modificatorElements.Find(element => element.modificatorType == type)?.value ?? 0;
}
