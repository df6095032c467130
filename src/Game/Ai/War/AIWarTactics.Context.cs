using Kestrava.Game.Core;
using Kestrava.Game.Military;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

public static partial class AIWarTactics
{
    public static WarRuntimeContext BuildWarRuntimeContext(CountryAI country, CountryDecisionContext context)
    {
        var economy = country.countryEconomy;
        var army = country.army;
        var occupied = country.provinces.Where(province => province.ProvinceOccupation.isOccupied).ToList();
        var hasRecruits = economy.Recruit.Value >= 1;
        var war = new WarRuntimeContext
        {
            balance = context.balance,
            stability01 = economy.Stability01,
            recruitReserve01 = Clamp01(economy.Recruit.Value / 100),
            ourArmyUnits = army.GetAllArmyUnitsCount(),
            armyCap = context.armyCap,
            armyMaxCap = context.armyMaxCap,
            avgLandHp01 = army.LandArmy.Select(each => Clamp01(each.GetArmyUnitHpMedium())).DefaultIfEmpty().Average(),
            occupiedOwnProvinceCount = occupied.Count,
            occupiedOwnRatio01 = occupied.Count / MathF.Max(1, country.provinces.Count),
            hasRebels = country.IsRebelInCountry,
            hasRebelOccupied = country.isRebelOccupatedProvince,
            hasOccupiedAirportProvince = IsHeld(BuildingType.Airport),
            hasOccupiedPortProvince = IsHeld(BuildingType.Shipyard),
            canBuildLandElsewhere = CanBuild(army.landArmyAvailableUnit, BuildingType.MilitaryFactory),
            canBuildAirElsewhere = country.IsNeedBuildAviation() && CanBuild(army.aviationAvailableUnit, BuildingType.Airport),
            canBuildNavyElsewhere = country.IsNeedBuildShip() && CanBuild(army.fleetAvailableUnit, BuildingType.Shipyard),
            maxThreat01 = context.maxThreat01,
            internalRisk01 = context.internalRisk01,
        };
        war = war with
        {
            mustRetakeIndustryProvince =
                (army.landArmyAvailableUnit.Count > 0 && !war.canBuildLandElsewhere && IsHeld(BuildingType.MilitaryFactory))
                || (country.IsNeedBuildAviation() && !war.canBuildAirElsewhere && war.hasOccupiedAirportProvince)
                || (country.IsNeedBuildShip() && !war.canBuildNavyElsewhere && war.hasOccupiedPortProvince),
        };
        return Judge(war, country.WarMonthCounter, GetStrength01(country));

        bool IsHeld(BuildingType type) => occupied.Exists(province => province.IsHasTypeBuilding(type));

        bool CanBuild(IReadOnlyList<ArmyStaticData> pool, BuildingType factory) =>
            hasRecruits && country.CanAffordAnyPoolUnit(pool) && country.HasOperationalProvinceForBuilding(factory);
    }

    /// <summary>How the country and its comrades compare with their enemies; 1 if they are as strong.</summary>
    private static float GetStrength01(CountryAI country)
    {
        var enemies = country.diplomaticReletions.Enemies.ToList();
        var comrades = country.diplomaticReletions.Allies.Where(ally => enemies.Exists(enemy => ally.diplomaticReletions.IsWarWith(enemy.CountryIndex)));
        var own = comrades.Prepend(country).Sum(friend => (float)friend.army.GetAllArmyAttackStrength());
        return Clamp01(own / MathF.Max(enemies.Sum(enemy => (float)enemy.army.GetAllArmyAttackStrength()), 1));
    }

    /// <summary>Adds what follows from the figures.</summary>
    private static WarRuntimeContext Judge(WarRuntimeContext war, int warMonths, float strength)
    {
        var occupied = war.occupiedOwnRatio01;
        var fatigue = Clamp01(0.25f * occupied + 0.35f * Clamp01(warMonths / 36f) + 0.2f * (1 - war.stability01)
            + 0.1f * (1 - war.recruitReserve01) + 0.1f * Clamp01((10 - war.balance) / 20));
        var pressure = Clamp01(0.45f * occupied + 0.3f * war.maxThreat01 + 0.15f * war.internalRisk01 + 0.1f * (1 - war.avgLandHp01));
        var potential = strength * Clamp01(0.3f * war.avgLandHp01 + 0.15f * war.stability01 + 0.15f * war.recruitReserve01
            + 0.2f * (1 - fatigue) + 0.1f * (1 - occupied) + 0.1f * (1 - war.maxThreat01));
        var need = Clamp01(0.4f * pressure + 0.2f * fatigue + 0.15f * (1 - war.avgLandHp01) + 0.15f * (1 - war.stability01));
        var isTired = fatigue >= 0.82f
            || (war.stability01 < 0.35f && occupied > 0.2f)
            || (war.balance < -10 && war.recruitReserve01 < 0.25f);
        return war with
        {
            warFatigue01 = fatigue,
            frontPressure01 = pressure,
            offensivePotential01 = potential,
            defensiveNeed01 = need,
            shouldSeekPeace = isTired,
        };
    }
}
