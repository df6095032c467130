using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>What the province is worth, and what a month changes.</summary>
public sealed partial class ProvinceWindow
{
    private const int PopulationBase = 10;
    private const float ShownPart = 0.1f;

    private static readonly LocalizedText _provinceDevelopmentIndicatorString = new("province.developmentHint");
    private static readonly LocalizedText _populationString = new("province.population");
    private static readonly LocalizedText _buildingsString = new("province.buildings");

    private static readonly LocalizedText _occupied = new("province.occupied");

    private int _shownMonth;
    private int _shownHolder;

    /// <summary>Whose troops hold the province, where nothing new can be built or raised then; empty if it is free.</summary>
    [ObservableProperty]
    public partial string Occupation { get; private set; } = "";

    public ProvinceFigure Development { get; }

    public ProvinceFigure Population { get; }

    public ProvinceFigure Stability { get; }

    public ProvinceFigure TaxIncome { get; }

    public ProvinceFigure BuildingIncome { get; }

    /// <summary>Writes a development index as the level that the player knows.</summary>
    internal static string WriteDevelopment(int index) => Figures.Trimmed((index + PopulationBase) * ShownPart, 1);

    private void ShowFigures()
    {
        _shownMonth = Services.Time.Month;
        ShowOccupation();
        ShowStats();
        ShowResources();
        ShowSilo();
        foreach (var entry in BuildingMenu)
            entry.Refresh();
    }

    private void ShowOccupation()
    {
        _shownHolder = _province!.HolderIndex;
        Occupation = _province.ProvinceOccupation.isOccupied && Services.Countries.GetCountry(_shownHolder) is { } holder
            ? string.Format(_occupied[Languages.OfPlayer], holder.countryConfig.NameInSentence, _province.name)
            : "";
    }

    private void ShowStats()
    {
        var (economy, isWar) = (Player.countryEconomy, Player.IsWar);
        var buildings = Services.ResourceCalculator.GetProvincePlaneBuildingIncome(
            _province!, economy.buildingIncomeKumulativeModificator, economy.korruptionIncomeKumulativeModificator, isWar);
        var taxes = Services.ResourceCalculator.GetProvincePlaneTaxMoneyIncome(
            _province!,
            Services.ResourceCalculator.GetCountryAveragePDL(Player.CountryIndex),
            economy.taxIncomeKumulativeModificator,
            economy.korruptionIncomeKumulativeModificator,
            isWar);
        BuildingIncome.Amount = "+" + Figures.Trimmed(buildings, 3);
        TaxIncome.Amount = "+" + Figures.Trimmed(taxes, 3);
    }

    private void ShowResources()
    {
        var province = _province!;
        Development.Amount = WriteDevelopment(Services.ResourceCalculator.GetProvincePDL(province));

        Population.Amount = Figures.People(province.Population.Value);
        var growth = Services.ResourceCalculator.GetProvincePlanePopulation(province, Player.countryEconomy.populationKumulativeModificator, Player.IsWar);
        // A loss too small to be shown is none.
        Population.ShowChange(Figures.Round(growth / 1000, 3), Figures.People(growth));

        Stability.Amount = Figures.Whole(province.Stability.Value);
        var stability = province.LimitStabilityChange(Services.ResourceCalculator.GetProvincePlaneStability(province, Player));
        Stability.ShowChange(stability, Figures.Trimmed(stability, 2));
    }

    /// <summary>Tells how much of the level comes from people and how much from buildings.</summary>
    private void ShowPDLInfo()
    {
        var language = Services.GameData.gameLanguage;
        var people = (Services.ResourceCalculator.GetProvincePopulationPDL(_province!) + PopulationBase) * ShownPart;
        var buildings = Services.ResourceCalculator.GetProvinceBuildingPDL(_province!) * ShownPart;
        Explain(
            $"{_provinceDevelopmentIndicatorString[language]}\n"
            + $"{_populationString[language]}: {Figures.Trimmed(people, 1)}\n"
            + $"{_buildingsString[language]}: {Figures.Trimmed(buildings, 1)}");
    }

    private ProvinceFigure Figure(string icon, LocalizedText name, LocalizedText hint) =>
        new(icon, name, new AnimatedButton(this, () => Explain(hint[Services.GameData.gameLanguage])));

    private void Explain(string text) =>
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_provinceLabalString[Services.GameData.gameLanguage], text) { Informative = true });
}
