using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>What the player learns whose pointer rests on a resource, or who presses it: where it comes from, where it goes and what it is for.</summary>
public sealed partial class HudUI
{
    private static readonly LocalizedText resNameGoldString = new("resource.Gold");
    private static readonly LocalizedText resGoldDescribeString = new("hud.gold.info");
    private static readonly LocalizedText _diplomaticInitiativesString = new("hud.influence.title");
    private static readonly LocalizedText _diplomaticInfluenceGuide = new("hud.influence.guide");
    private static readonly LocalizedText _taxes = new("country.taxes");
    private static readonly LocalizedText _army = new("province.tabArmy");
    private static readonly LocalizedText _ministers = new("country.tabGovernment");
    private static readonly LocalizedText _buildings = new("country.buildings");
    private static readonly LocalizedText _buildingUpkeep = new("country.buildingUpkeep");
    private static readonly LocalizedText _volunteers = new("hud.hint.volunteers");
    private static readonly LocalizedText _recruitLimit = new("hud.recruit.limit");
    private static readonly LocalizedText _government = new("hud.hint.government");
    private static readonly LocalizedText _limit = new("hud.hint.limit");
    private static readonly LocalizedText _peace = new("hud.hint.peace");
    private static readonly LocalizedText _war = new("hud.hint.war");

    private static readonly (BuildingType Type, LocalizedText Name)[] _economyBuildings =
    [
        (BuildingType.Argo, new("hud.money.agro")),
        (BuildingType.Cultural, new("hud.money.cultural")),
        (BuildingType.Trade, new("hud.money.trade")),
        (BuildingType.Industrial, new("hud.money.industrial")),
    ];

    /// <summary>Stands under the resource that was pressed last.</summary>
    public ResourceInfoWindowUI InfoWindow { get; private set; } = null!;

    private int Language => Services.GameData.gameLanguage;

    private ResourceHint DescribeMoney()
    {
        var (country, calculator) = (_mapGameController!, Services.ResourceCalculator);
        // Rows tell what comes in at peace; what the war takes of it stands in a row of its own.
        var share = country.IsWar ? ResourceCalculator.WarIncomeCoef : 1;
        var taxes = calculator.GetCountryMonthTaxIncome(country) / share;
        var buildings = calculator.GetCountryMonthBuildingIncome(country) / share;
        return ResourceHint.Of(
            new LocalizedText("resource.Money")[Language],
            calculator.GetCountryIncomeBalance(country),
            [
                (_taxes[Language], taxes),
                .. SplitBuildingIncome(country, buildings),
                (_war[Language], (taxes + buildings) * (share - 1)),
                (_army[Language], -calculator.GetCountryMaintanceSpend(country)),
                (_buildingUpkeep[Language], -calculator.GetCountryBuildingSpend(country)),
                (_ministers[Language], -calculator.GetCountrySalarySpend(country, CurrencyType.Money)),
            ],
            decimals: 1,
            new LocalizedText("hud.money.info")[Language]);
    }

    /// <summary>Shares the income out among the kinds of buildings that earn it.</summary>
    private IEnumerable<(string Name, float Amount)> SplitBuildingIncome(MapGameController country, float income)
    {
        var earning = country.provinces
            .SelectMany(province => province.provinceBuildingSlots)
            .Select(slot => slot.WorkingConfig)
            .OfType<BuildingConfig>()
            .Where(building => building.buildingFocus == BuildingFocus.Economy)
            .ToLookup(building => building.buildingType, building => building.GetSum(ModificatorType.UpIncomeBuilding));
        var unit = earning.Sum(kind => kind.Sum()) is var points and not 0 ? income / points : 0;
        var rest = income;
        foreach (var (type, name) in _economyBuildings)
        {
            var amount = earning[type].Sum() * unit;
            rest -= amount;
            yield return ($"{name[Language]} ({earning[type].Count()})", amount);
        }
        yield return (_buildings[Language], rest);
    }

    private ResourceHint DescribeRecruits()
    {
        var economy = _mapGameController!.countryEconomy;
        var volunteers = Services.ResourceCalculator.GetCountryPlaneRecruits(_mapGameController);
        var hint = DescribeNational("resource.Recruit", "hud.recruit.info", _volunteers, volunteers, economy.PlaneRecruit, BuildingType.RecruitCenter, ModificatorType.UpRecruit);
        return hint with { Explanation = $"{hint.Explanation}\n{string.Format(_recruitLimit[Language], Figures.Rounded(economy.MaxRecruit, 1))}" };
    }

    private ResourceHint DescribePower() => DescribeNational(
        "resource.Power",
        "hud.power.info",
        _government,
        Services.ResourceCalculator.GetCountryPlanePower(_mapGameController!),
        _mapGameController!.countryEconomy.PlanePower,
        BuildingType.Cityhall,
        ModificatorType.UpPower);

    private ResourceHint DescribeStability() => DescribeNational(
        "resource.Stability",
        "hud.stability.info",
        _mapGameController!.IsWar ? _war : _peace,
        Services.ResourceCalculator.GetCountryPlaneStability(_mapGameController),
        _mapGameController.countryEconomy.PlaneStability,
        BuildingType.Court,
        ModificatorType.UpStability,
        1 + _mapGameController.countryEconomy.stabilityKumulativeModificator);

    /// <summary>A resource that comes by itself and from one kind of building, which serves the whole country.</summary>
    /// <param name="coming">What is left of the gain where there is room for it.</param>
    private ResourceHint DescribeNational(
        string name, string explanation, LocalizedText source, float gain, ResourceValue coming, BuildingType type, ModificatorType modificator, float factor = 1)
    {
        var bonus = Services.ResourceCalculator.GetNationalBonus(_mapGameController!, type, modificator) * factor;
        var building = Services.Buildings.GetBuildingConfig(type)?.buildingNameArray[Language] ?? "";
        return ResourceHint.Of(
            new LocalizedText(name)[Language],
            coming.Value,
            [(source[Language], gain - bonus), (building, bonus), (_limit[Language], coming.Value - gain)],
            decimals: 2,
            new LocalizedText(explanation)[Language]);
    }

    /// <summary>A resource that tells the same to a resting pointer and, for longer, to a press.</summary>
    private HudResource Explained(string icon, string name, Func<ResourceHint> describe)
    {
        HudResource? resource = null;
        resource = new HudResource(this, icon, new LocalizedText(name), Show, Describe);
        return resource;

        void Show()
        {
            FirebaseInit.ClickInformationResBtnEvent();
            InfoWindow.ShowResInfoWindow(resource!.Hint, describe());
        }

        ResourceHint? Describe()
        {
            InfoWindow.Dismiss();
            return _mapGameController is null ? null : describe();
        }
    }

    private void HintGold() => Tell(resNameGoldString, resGoldDescribeString);

    private void HintExperiance() => Tell(_diplomaticInitiativesString, _diplomaticInfluenceGuide);

    private void Tell(LocalizedText title, LocalizedText body) =>
        UIPopupController.ShowSmallPopUp(new(title[Language], body[Language]) { Informative = true });
}
