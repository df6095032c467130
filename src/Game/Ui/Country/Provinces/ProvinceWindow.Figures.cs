using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Country;

/// <summary>What the province is worth, and what a month changes.</summary>
public sealed partial class ProvinceWindow
{
    private const int DEFAULTADDTOPOPPDL = 10;
    private const float DEFAULTCOEFPDL = 0.1f;

    private static readonly LocalizedText _provinceDevelopmentIndicatorString = new("province.developmentHint");
    private static readonly LocalizedText _populationString = new("province.population");
    private static readonly LocalizedText _buildingsString = new("province.buildings");

    private int _shownMonth;

    public ProvinceFigure Development { get; }

    public ProvinceFigure Population { get; }

    public ProvinceFigure Stability { get; }

    public ProvinceFigure TaxIncome { get; }

    public ProvinceFigure BuildingIncome { get; }

    private void ShowFigures()
    {
        _shownMonth = _timeService.Month;
        ShowStats();
        ShowResources();
        foreach (var entry in BuildingMenu)
            entry.Obstacle = FindObstacle(entry);
    }

    private void ShowStats()
    {
        var (economy, isWar) = (Player.countryEconomy, Player.IsWar);
        var buildings = _resourceCalculator.GetProvincePlaneBuildingIncome(
            _province!, economy.buildingIncomeKumulativeModificator, economy.korruptionIncomeKumulativeModificator, isWar);
        var taxes = _resourceCalculator.GetProvincePlaneTaxMoneyIncome(
            _province!,
            _resourceCalculator.GetCountryAveragePDL(Player.CountryIndex),
            economy.taxIncomeKumulativeModificator,
            economy.korruptionIncomeKumulativeModificator,
            isWar);
        BuildingIncome.Amount = "+" + Figures.Trimmed(buildings, 3);
        TaxIncome.Amount = "+" + Figures.Trimmed(taxes, 3);
    }

    private void ShowResources()
    {
        var province = _province!;
        Development.Amount = Figures.Short((_resourceCalculator.GetProvincePDL(province) + DEFAULTADDTOPOPPDL) * DEFAULTCOEFPDL);

        Population.Amount = ProvinceInfoWindow.Millions(province.Population.Value);
        var growth = _resourceCalculator.GetProvincePlanePopulation(province, Player.IsWar);
        // A loss too small to be shown is none.
        Population.ShowChange(Figures.Round(growth / 1000, 3), ProvinceInfoWindow.Millions(growth));

        Stability.Amount = Figures.Whole(province.Stability.Value);
        var stability = _resourceCalculator.GetProvincePlaneStability(province, Player);
        // What is full cannot rise.
        if (province.Stability.Value == Province.MAXSTABILITY)
            stability = MathF.Min(stability, 0);
        Stability.ShowChange(stability, Figures.Trimmed(stability, 2));
    }

    /// <summary>Tells how much of the level comes from people and how much from buildings.</summary>
    private void ShowPDLInfo()
    {
        var language = _gameData.gameLanguage;
        var people = (_resourceCalculator.GetProvincePopulationPDL(_province!) + DEFAULTADDTOPOPPDL) * DEFAULTCOEFPDL;
        var buildings = _resourceCalculator.GetProvinceBuildingPDL(_province!) * DEFAULTCOEFPDL;
        Explain(
            $"{_provinceDevelopmentIndicatorString[language]}\n"
            + $"{_populationString[language]}: {Figures.Short(people)}\n"
            + $"{_buildingsString[language]}: {Figures.Short(buildings)}");
    }

    private ProvinceFigure Figure(string icon, LocalizedText name, LocalizedText hint) =>
        new(icon, name, new AnimatedButton(this, () => Explain(hint[_gameData.gameLanguage])));

    private void Explain(string text) =>
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_provinceLabalString[_gameData.gameLanguage], text) { Informative = true });
}
