using Kestrava.Game.Core;
using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Takes stock for a computer country, before it plans anything.</summary>
public static partial class AIBrain
{
    private const float RichIncomeInEasiestGame = 19;
    private const float RichIncomeInHardestGame = 22;
    private const float RichIncomeAtWar = 30;
    private const int SmallArmy = 10;

    public static CountryDecisionContext BuildContext(CountryAI country, GameWorld world, int month)
    {
        var provinces = country.provinces.Count;
        var money = country.countryEconomy.Money.Value;
        var income = world.ResourceCalculator.GetCountryMonthIncome(country);
        var spend = world.ResourceCalculator.GetCountryMonthSpend(country);
        var surroundings = LookAround(country, world, month);
        var buildings = world.Buildings.GetCountryBuildingsInfo(country.CountryIndex);
        var internalRisk = GetInternalRisk01(country);
        var weakness = GetEconomicWeakness01(country, money, income, spend);
        var armyMaxCap = (int)(world.ResourceCalculator.GetMaxArmyUnitsCap(country.CountryIndex) + 0.0001f);
        return new CountryDecisionContext
        {
            month = month,
            money = money,
            monthIncome = income,
            monthSpend = spend,
            weakness01 = weakness,
            armyMaxCap = armyMaxCap,
            armyCap = KeepPace(surroundings.HostileArmy, armyMaxCap, ComputeArmyCap(
                country.IsWar,
                armyMaxCap,
                surroundings.maxThreat01,
                weakness,
                internalRisk,
                ComputeAggression01(country),
                country.warPlan.Urgency01)),
            ourArmy = country.army.GetAllArmyUnitsCount(),
            internalRisk01 = internalRisk,
            Neighbours = surroundings,
            provincesCount = provinces,
            milFactoriesCount = buildings[BuildingType.MilitaryFactory],
            milFactoriesNeed = provinces < 2 ? 1 : GetNeed(provinces, country.Difficulty.manufactiryPerProvinceCoef),
            airportsCount = buildings[BuildingType.Airport],
            airportsNeed = CanUseAirports(country) ? GetNeed(provinces, country.Difficulty.airportPerProvinceCoef) : 0,
            shipyardsCount = buildings[BuildingType.Shipyard],
            shipyardsNeed = CanUseNewShipyard(country) ? GetNeed(provinces, country.Difficulty.shipyardPerProvinceCoef) : 0,
            canBuildShipyard = buildings[BuildingType.Shipyard] > 0 || country.IsAbleBuildShipyardCached(),
        };
    }

    /// <summary>
    /// By the treasury and what a month leaves. Those near the player are measured by what they earn: else nearly all
    /// of them would be too poor to threaten him. The harder the game, the less keeps them from it; at war they all do what they can.
    /// </summary>
    private static float GetEconomicWeakness01(CountryAI country, float money, float income, float spend)
    {
        var hardness = (float)country.Difficulty.gameComplication / (float)GameComplication.Unbelievable;
        var richIncome = country.IsWar ? RichIncomeAtWar : float.Lerp(RichIncomeInEasiestGame, RichIncomeInHardestGame, hardness);
        var scale = country.isCloseToPlayer ? MathF.Max(1, richIncome / MathF.Max(income, 0.5f)) : 1;
        return Clamp01(0.6f * Clamp01((450 - scale * money) / 330) + 0.6f * Clamp01((15 - scale * (income - spend)) / 25));
    }

    /// <summary>How ready to fight its government and leader make a country, from 0 to 1.</summary>
    public static float ComputeAggression01(CountryAI country)
    {
        var government = country.government;
        return Clamp01(0.45f * FromLeaning(government.govBehaviorProfile.expansionBias)
            + 0.45f * FromLeaning(government.leaderTraits.aggressiveness)
            + 0.1f * FromLeaning(government.govBehaviorProfile.riskTolerance));
    }

    /// <summary>How much a country would rather fight than talk, from 0 to 1, by its character and by how warlike the world is.</summary>
    public static float GetWarlikeness01(CountryAI country, AISettingsData settings) => Clamp01(0.5f
        + 0.55f * country.government.govBehaviorProfile.expansionBias
        + 0.55f * country.government.leaderTraits.aggressiveness
        + 0.35f * settings.worldAggression);

    /// <summary>The units that a country wants to keep now, of those that it could.</summary>
    public static int ComputeArmyCap(
        bool isWar, int armyMaxCap, float threat01, float econWeak01, float internalRisk01, float aggression01, float planUrgency01 = 0)
    {
        if (armyMaxCap < 1)
            return 0;
        var alarm = Clamp01(0.55f * threat01 + planUrgency01);
        var calm = 0.18f + 0.17f * aggression01;
        var posture = isWar ? 0.7f + 0.3f * alarm : Math.Max(0.12f, calm + (0.65f - calm) * alarm);
        var share = (1 - 0.3f * econWeak01) * (1 - 0.4f * internalRisk01) * posture;
        return Math.Clamp((int)MathF.Round(share * armyMaxCap), 1, armyMaxCap);
    }

    /// <summary>A small people among enemies can't make do with a part of the few soldiers that it could have.</summary>
    private static int KeepPace(int hostileArmy, int armyMaxCap, int armyCap) =>
        Math.Max(armyCap, Math.Min(Math.Min(hostileArmy, SmallArmy), armyMaxCap));

    /// <summary>Rebels inside the country, and, worse, rebels who hold a part of it.</summary>
    private static float GetInternalRisk01(CountryAI country)
    {
        return (country.IsRebelInCountry ? 0.6f : 0) + (country.isRebelOccupatedProvince ? 0.4f : 0);
    }

    private static bool CanUseAirports(CountryAI country) =>
        country.provinces.Count >= country.Difficulty.minProvinceCountToBuildAviation && country.army.aviationAvailableUnit.Count > 0;

    private static bool CanUseNewShipyard(CountryAI country) =>
        country.army.fleetAvailableUnit.Count > 0 && country.provinces.Any(CountryAI.IsEnableBuildPortAndShip);

    private static int GetNeed(int provinces, int provincesPerBuilding) =>
        Math.Max(1, (int)MathF.Round(provinces / (float)Math.Max(1, provincesPerBuilding)));
}
