/*
 * Derives a province's development level, its tax and building income and its population growth
 * from its people and buildings. These methods change nothing, apart from the one that lets the
 * provinces read their attributes. Taxes depend on the average development of the whole country,
 * which the caller passes in.
 */
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>What one province is worth: its people, its development and what it earns.</summary>
public sealed partial class ResourceCalculator
{
    /// <summary>What is left of all income at war.</summary>
    public const float WarIncomeCoef = 0.8f;

    private const int MaxAveragePDL = 200;
    private const float MaxPopulationChange = 200;

    /// <summary>
    /// Needs the map, so InitData has to come first.
    /// </summary>
    public void SetProvinceAttributeResDataToProvince()
    {
        foreach (var province in _map!.Provinces)
            province.ReadAttributes();
    }

    public int GetProvincePDL(Province province) => GetProvincePopulationPDL(province) + GetProvinceBuildingPDL(province);

    public int GetProvincePopulationPDL(Province province)
    {
        // One million people give log10(10) * 10 + 8 = 18. The limits take effect below about
        // 160,000 and above about 16 million.
        var level = MathF.Log10(GetPeople(province) / 100_000) * 10 + 8;
        return (int)MathF.Round(Math.Clamp(level, 10, 30));
    }

    public int GetProvinceBuildingPDL(Province province) => province.Buildings.Development;

    public int GetCountryAveragePDL(int countryIndex)
    {
        if (_map?.GetCountry(countryIndex) is not { } country)
            return 0;
        var sum = 0;
        foreach (var province in country.provinces)
            sum += GetProvincePDL(province);
        // A country without provinces gets 1, and only an unknown one gets 0.
        return Math.Clamp(sum / Math.Max(country.provinces.Count, 1), 1, MaxAveragePDL);
    }

    public float GetProvincePlaneTaxMoneyIncome(
        Province province, float countryAveragePDL, float taxModificator, float korruptionModificator, bool isWar)
    {
        // The average loses its fraction and enters squared: 40 gives a factor of 1, 80 a factor
        // of 4.
        var development = (int)countryAveragePDL / 40f;
        return MathF.Log10(GetPeople(province)) * 0.05f * development * development
            * (1 + taxModificator) * (1 + korruptionModificator) * (isWar ? WarIncomeCoef : 1);
    }

    public float GetProvincePlaneBuildingIncome(Province province, float buildingIncomeModificator, float korruptionModificator, bool isWar) =>
        province.Buildings.Income * (1 + buildingIncomeModificator) * (1 + korruptionModificator) * (isWar ? WarIncomeCoef : 1);

    public float GetProvincePlanePopulation(Province province, float populationModificator, bool isWar)
    {
        var growth = province.Stability.Value / 100 * (province.Population.Value / 800) * (1 + province.Buildings.PopulationGrowth);
        // War turns growth into loss of the same size. The limit applies before the modificator,
        // so 200 with a modificator of 0.1 still becomes 220.
        return Math.Clamp(isWar ? -growth : growth, -MaxPopulationChange, MaxPopulationChange) * (1 + populationModificator);
    }

    /// <summary>At least one, since the formulas take its logarithm.</summary>
    private static float GetPeople(Province province) => MathF.Max(province.Population.Value * 1000, 1);
}
