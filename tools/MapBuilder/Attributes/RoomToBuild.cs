using Kestrava.Game.Core;
using Kestrava.Game.Map;
using static Kestrava.Game.Core.BuildingType;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>
/// Sees to it that a new player finds places to build on. Where all of a country's are taken, one province gets few but
/// high buildings instead of many low ones, so that it is as developed and earns as much.
/// </summary>
public sealed class RoomToBuild(Economy economy)
{
    /// <summary>One for the first factory, which the game puts up, and one for the player.</summary>
    private const int PlacesWanted = 2;
    private const double MostChangeOfIncome = 0.09;

    /// <summary>With fewer provinces a country has no use for what rules it.</summary>
    private const int FewestProvincesToRule = 5;

    private static readonly BuildingType[] _economic = [Industrial, Trade, Cultural, Argo, Road, Education];

    private readonly List<Dictionary<BuildingType, int>> _choices = FindChoices(economy);

    /// <param name="people">The thousands of people in each province of the country.</param>
    /// <param name="plan">The buildings in each, in the same order.</param>
    public IReadOnlyList<Dictionary<BuildingType, int>> Make(IReadOnlyList<double> people, IReadOnlyList<Dictionary<BuildingType, int>> plan)
    {
        if (people.Zip(plan, CountPlaces).Sum() >= PlacesWanted)
            return plan;
        var income = economy.MonthlyIncome(people, plan);
        var best = Enumerable.Range(0, plan.Count)
            .SelectMany(province => Rebuild(plan, province).Select(buildings => (
                Plan: plan.Select((old, i) => i == province ? buildings : old).ToList(),
                Places: CountPlaces(people[province], buildings))))
            .Where(option => option.Places > 0)
            .Select(option => (option.Plan, option.Places, Change: Math.Abs(Math.Log(economy.MonthlyIncome(people, option.Plan) / income))))
            .OrderBy(option => Math.Max(option.Change, MostChangeOfIncome))
            .ThenByDescending(option => Math.Min(option.Places, PlacesWanted))
            .ThenBy(option => option.Change)
            .FirstOrDefault();
        return best.Plan ?? plan;
    }

    /// <summary>The places that are free or for sale in a province on the first day.</summary>
    private int CountPlaces(double people, Dictionary<BuildingType, int> buildings)
    {
        var open = Province.GetMaxBuildableSlots((int)economy.Development(people, buildings));
        return Math.Max(0, Math.Clamp(open, Province.MINBUILDABLELOTCOUNT, Province.DEFAULSLOTCOUNT) - buildings.Count);
    }

    private IEnumerable<Dictionary<BuildingType, int>> Rebuild(IReadOnlyList<Dictionary<BuildingType, int>> plan, int province) =>
        from kept in FindKept(plan, province)
        from choice in _choices
        select new Dictionary<BuildingType, int>(kept.Concat(choice));

    /// <summary>What does not serve the economy stays.</summary>
    private static IEnumerable<IEnumerable<KeyValuePair<BuildingType, int>>> FindKept(IReadOnlyList<Dictionary<BuildingType, int>> plan, int province)
    {
        var kept = plan[province].Where(building => !_economic.Contains(building.Key)).ToList();
        yield return kept;
        if (plan.Count >= FewestProvincesToRule)
            yield break;
        yield return kept.Where(building => building.Key != Cityhall);
        yield return kept.Where(building => building.Key != Court);
        yield return kept.Where(building => building.Key is not (Cityhall or Court));
    }

    /// <summary>Every way to build up the economy of a province, each type at any of its levels or not at all.</summary>
    private static List<Dictionary<BuildingType, int>> FindChoices(Economy economy)
    {
        List<Dictionary<BuildingType, int>> choices = [[]];
        foreach (var type in _economic)
        {
            choices =
            [
                .. choices,
                .. choices.SelectMany(choice => Enumerable.Range(0, economy.TopLevel(type) + 1).Select(level => new Dictionary<BuildingType, int>(choice) { [type] = level })),
            ];
        }
        return choices;
    }
}
