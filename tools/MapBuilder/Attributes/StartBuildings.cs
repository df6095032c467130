using Kestrava.Game.Core;
using static Kestrava.Game.Core.BuildingType;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>Chooses what stands in the provinces of a country on the first day.</summary>
public sealed class StartBuildings(Economy economy, int year)
{
    /// <summary>What a town builds one after the other; a type that comes again is raised by a level.</summary>
    private static readonly BuildingType[] _townOrder =
        [Industrial, Trade, Road, Education, Cultural, Industrial, Trade, Argo, Cultural, Industrial, Trade, Cultural, Argo, Argo];

    private static readonly BuildingType[] _countryOrder =
        [Argo, Road, Industrial, Trade, Argo, Education, Cultural, Industrial, Trade, Argo, Cultural, Industrial, Trade, Cultural];

    /// <summary>Their share of military buildings is twice that of others.</summary>
    private static readonly HashSet<string> _militaryPowers = ["USA", "RUS", "SUN", "CHN", "IND", "PAK", "GBR", "FRA", "ISR", "TUR", "PRK", "KOR"];

    /// <summary>For this monthly income a country keeps one more factory, airport and shipyard.</summary>
    private const double IncomePerFactory = 10;

    /// <summary>Poorer countries could not pay for the upkeep.</summary>
    private const double LeastIncomeForCourt = 0.5;
    private const double LeastIncomeForArmy = 1.5;

    private const int ProvincesPerCourt = 20;

    /// <summary>Of the ten places in a province some stay free, for the player and for what the first armies need.</summary>
    private const int MostBuildings = 7;

    private readonly RoomToBuild _room = new(economy);

    /// <summary>Returns the buildings of each province, in the order of the provinces.</summary>
    /// <param name="country">The country's code.</param>
    /// <param name="provinces">Its provinces with their people in thousands.</param>
    /// <param name="capital">The position of the capital among them.</param>
    /// <param name="product">The country's gross product in thousand million.</param>
    public IReadOnlyList<Dictionary<BuildingType, int>> Choose(string country, IReadOnlyList<(Site Site, double People)> provinces, int capital, double product)
    {
        var income = Economy.IncomeFor(product, year);
        var state = PlaceState(country, provinces, capital, income);
        var people = provinces.Select(province => province.People).ToList();
        var chosen = Enumerable.Range(2, _townOrder.Length * 8)
            .Select(step => AddEconomy(state, provinces, step / 4.0))
            .MinBy(plan => Math.Abs(Math.Log(economy.MonthlyIncome(people, plan) / income)))!;
        return _room.Make(people, chosen);
    }

    /// <summary>Courts, town halls and everything that serves the army.</summary>
    private static Dictionary<BuildingType, int>[] PlaceState(string country, IReadOnlyList<(Site Site, double People)> provinces, int capital, double income)
    {
        var plan = provinces.Select(_ => new Dictionary<BuildingType, int>()).ToArray();
        plan[capital][Cityhall] = 0;
        if (income >= LeastIncomeForCourt)
            plan[capital][Court] = 0;

        var byPeople = Enumerable.Range(0, plan.Length).OrderByDescending(i => provinces[i].People).ToList();
        var factories = (int)Math.Round(income / IncomePerFactory * (_militaryPowers.Contains(country) ? 2 : 1));
        factories = Math.Clamp(factories, income >= LeastIncomeForArmy && plan.Length >= 5 ? 1 : 0, plan.Length / 4 + 1);
        Place(Court, byPeople, plan.Length / ProvincesPerCourt);
        Place(MilitaryFactory, byPeople, factories);
        Place(RecruitCenter, byPeople.Skip(factories / 2), factories);
        Place(Airport, byPeople.Skip(factories / 2 + 1), factories);
        Place(Shipyard, byPeople.Where(i => provinces[i].Site.HasPort), (factories + 1) / 2);
        return plan;

        void Place(BuildingType type, IEnumerable<int> where, int count)
        {
            foreach (var i in where.Take(count))
                plan[i][type] = 0;
        }
    }

    /// <summary>Adds what people live from; the larger a province among its neighbours, the more.</summary>
    private Dictionary<BuildingType, int>[] AddEconomy(Dictionary<BuildingType, int>[] state, IReadOnlyList<(Site Site, double People)> provinces, double height)
    {
        var average = provinces.Average(province => province.People);
        return [.. state.Select((buildings, i) =>
        {
            var plan = new Dictionary<BuildingType, int>(buildings);
            var size = Math.Pow(Math.Max(provinces[i].People, 1) / average, 0.3);
            var order = size > 1 ? _townOrder : _countryOrder;
            foreach (var type in order.Take((int)Math.Round(height * size)))
            {
                if (plan.TryGetValue(type, out var level))
                    plan[type] = Math.Min(level + 1, economy.TopLevel(type));
                else if (plan.Count < MostBuildings)
                    plan[type] = 0;
            }
            return plan;
        })];
    }
}
