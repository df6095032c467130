/*
 * Works out what a country's people yield in a month (growth, power, recruits, uranium) and which
 * religion and culture lead among them. The public methods only compute, while the private Settle
 * and Update methods write the results into the country's economy, army and provinces.
 * SettlePopulation has to run before the recruits and the dominant kinds are worked out, because
 * both read the stored population total. Population is counted in thousands.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>How the people fare, and what the country draws from them.</summary>
public sealed partial class ResourceCalculator
{
    private const float MonthPower = 3;
    private const float RecruitCoef = 0.00001f;

    /// <summary>One building of a national kind for so many provinces gives its whole bonus.</summary>
    private const int NationalGroupSize = 5;

    /// <summary>
    /// The division drops the remainder, so a country with fewer provinces than one group gets
    /// nothing, however many buildings it has. With 12 provinces in groups of 5 there are 2 groups:
    /// one building gives half of unitBonus, three give one and a half times as much, for there is
    /// no upper limit.
    /// </summary>
    public float GetNationalBonus(int provinces, int buildingCount, float unitBonus, int groupSize)
    {
        var groups = groupSize == 0 ? 0 : Math.Max(provinces, 0) / groupSize;
        return groups == 0 ? 0 : (float)buildingCount / groups * unitBonus;
    }

    public float GetNationalBonus(ICountry country, BuildingType type, ModificatorType modificator)
    {
        var count = GetBuildings(country)[type];
        return count == 0 ? 0 : GetNationalBonus(country.provinces.Count, count, GetBuildingBonus(type, modificator), NationalGroupSize);
    }

    /// <summary>
    /// The three types listed are those whose bonus is counted by groups of provinces. Below five
    /// provinces they would bring nothing, so five is returned as the number to reach; 0 means that
    /// nothing is lacking.
    /// </summary>
    public int GetProvincesWanted(ICountry country, BuildingType type) =>
        country.provinces.Count < NationalGroupSize && type is BuildingType.Court or BuildingType.Cityhall or BuildingType.RecruitCenter ? NationalGroupSize : 0;

    public float GetCountryPlanePower(ICountry country) =>
        MonthPower + GetNationalBonus(country, BuildingType.Cityhall, ModificatorType.UpPower);

    /// <summary>
    /// A stored population of 50,000 brings 0.5 recruits to the player and 1 to any other country,
    /// before the bonus of the recruit centres.
    /// </summary>
    public float GetCountryPlaneRecruits(ICountry country)
    {
        var volunteers = country.countryEconomy.Population.Value * RecruitCoef * (country.IsPlayer ? 1 : 2);
        return volunteers + GetNationalBonus(country, BuildingType.RecruitCenter, ModificatorType.UpRecruit);
    }

    public float GetCountryPopulation(int countryIndex)
    {
        var sum = 0f;
        // Without a map or a country of this index the loop runs over an empty list, and the sum
        // stays 0.
        foreach (var province in _map?.GetCountry(countryIndex)?.provinces ?? [])
            sum += province.Population.Value;
        return sum;
    }

    /// <summary>
    /// A population of 40,000 with a modificator of 0.5 allows 20 units. An unknown country counts
    /// with 0 and still gets the minimum of 1.
    /// </summary>
    public float GetMaxArmyUnitsCap(int countryIndex)
    {
        var limit = countryAIService.GetCountry(countryIndex)?.army.armyLimitKumulativeModificator ?? 0;
        return MathF.Max(GetCountryPopulation(countryIndex) / 1000 * limit, 1);
    }

    private void SettlePopulation(ICountry country)
    {
        var economy = country.countryEconomy;
        var (sum, change) = (0f, 0f);
        foreach (var province in country.provinces)
        {
            var growth = GetProvincePlanePopulation(province, economy.populationKumulativeModificator, country.IsWar);
            province.ChangePopulation(growth, true);
            change += growth;
            // Read after the change, so that the total holds the new population, while the change
            // adds up the growth that was worked out.
            sum += province.Population.Value;
        }
        economy.Population.Value = sum;
        economy.PlanePopulation.Value = change;
    }

    private void SettlePower(ICountry country)
    {
        var power = GetCountryPlanePower(country);
        country.countryEconomy.PlanePower.Value = power;
        country.countryEconomy.ChangePower(power, true);
    }

    private void SettleRecruits(ICountry country)
    {
        var recruits = GetCountryPlaneRecruits(country);
        country.countryEconomy.PlaneRecruit.Value = recruits;
        country.countryEconomy.ChangeRecruit(recruits, true);
    }

    private void SettleUranium(ICountry country)
    {
        var plants = GetBuildings(country)[BuildingType.UraniumPlant];
        // Each plant counts in full here; the number of provinces plays no part.
        if (plants > 0)
            country.army.nuclearArsenal.ChangeUranium(plants * GetBuildingBonus(BuildingType.UraniumPlant, ModificatorType.UpUranium), true);
    }

    /// <summary>The more renowned a country is, the faster its fame fades.</summary>
    private void ApplyDiplomaticInfluenceMonthlyDecay(CountryEconomy economy)
    {
        var decay = diplomacyService.GetMonthlyDecay(economy.DiplomaticInfluence.Value);
        // The decay is a positive amount, so the false marks it as a loss, where the gains above
        // pass true.
        if (decay > 0)
            economy.ChangeDiplomaticInfluence(decay, false);
    }

    private void UpdateCountryReligionState(ICountry country)
    {
        var (religion, percentage) = FindDominant(country, province => (int)province.religionType, (int)ReligionType.Other);
        country.countryEconomy.dominantReligion = (ReligionType)religion;
        country.countryEconomy.dominantReligionPercentage = percentage;
    }

    private void UpdateCountryCultureState(ICountry country)
    {
        var (culture, percentage) = FindDominant(country, province => (int)province.cultureType, (int)CultureType.Indigenous);
        country.countryEconomy.dominantCulture = (CultureType)culture;
        country.countryEconomy.dominantCulturePercentage = percentage;
    }

    /// <summary>The kind of province in which most people live, with their share in percent; of equal ones the first.</summary>
    private static (int Kind, float Percentage) FindDominant(ICountry country, Func<Province, int> getKind, int withoutLand)
    {
        // The kinds serve as indexes, so each enum value handed in must lie between 0 and 31.
        Span<float> people = stackalloc float[32];
        foreach (var province in country.provinces)
            people[getKind(province)] += province.Population.Value;

        // Starting from the first province and replacing it only by a strictly larger kind keeps
        // the first of equals. Provinces of 30 A, 25 B and 20 B give B with 45 of 75, which is 60
        // percent.
        var dominant = country.provinces.Count > 0 ? getKind(country.provinces[0]) : withoutLand;
        foreach (var province in country.provinces)
        {
            if (people[getKind(province)] > people[dominant])
                dominant = getKind(province);
        }
        var all = country.countryEconomy.Population.Value;
        return (dominant, all > 0 ? people[dominant] / all * 100 : 0);
    }

    /// <summary>
    /// The configuration is that of a building's first level, so higher levels do not raise this
    /// bonus. A missing configuration or modificator counts as 0.
    /// </summary>
    private float GetBuildingBonus(BuildingType type, ModificatorType modificator) =>
        buildingsService.GetBuildingConfig(type)?.GetFirst(modificator) ?? 0;

    private BuildingsInCountry GetBuildings(ICountry country) => buildingsService.GetCountryBuildingsInfo(country.CountryIndex);
}
