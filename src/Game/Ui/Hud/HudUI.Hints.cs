/*
 * Builds the text for a pressed resource. Money, recruits, stability and power each have a method
 * that composes a title and a breakdown and hands them to ShowInfo, which reports the click and
 * fills InfoWindow. Gold and experience have no breakdown and go through Tell to a small popup.
 * The write methods return an empty string when there is nothing to tell, and their callers rely
 * on that. The four methods with a breakdown read the country from _mapGameController, which has
 * to be set before they run.
 */
using System.Text.RegularExpressions;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Hud;

/// <summary>What the player learns who presses a resource: where it comes from, where it goes and what it is for.</summary>
public sealed partial class HudUI
{
    private const float WarLossShare = 0.25f;
    private const float LossPerStabilityPoint = 0.005f;
    private const int FullStability = 100;

    private static readonly LocalizedText resNameGoldString = new("resource.Gold");
    private static readonly LocalizedText resGoldDescribeString = new("hud.gold.info");
    private static readonly LocalizedText _diplomaticInitiativesString = new("hud.influence.title");
    private static readonly LocalizedText _diplomaticInfluenceGuide = new("hud.influence.guide");
    private static readonly LocalizedText moneyNameString = new("hud.money.title");
    private static readonly LocalizedText earnTaxesNameString = new("hud.money.taxes");
    private static readonly LocalizedText spendNameString = new("hud.money.spending");
    private static readonly LocalizedText warNameString = new("hud.money.war");
    private static readonly LocalizedText stabilityNameString = new("hud.money.stability");
    private static readonly LocalizedText moneyResInfoString = new("hud.money.info");
    private static readonly LocalizedText buildingsNameString = new("hud.hint.buildings");
    private static readonly LocalizedText earnNameString = new("hud.hint.earnings");
    private static readonly LocalizedText recruitNameString = new("hud.recruit.title");
    private static readonly LocalizedText recruitCenterNameString = new("hud.recruit.building");
    private static readonly LocalizedText recruitResInfoString = new("hud.recruit.info");
    private static readonly LocalizedText stabilityNString = new("hud.stability.title");
    private static readonly LocalizedText courtNameString = new("hud.stability.building");
    private static readonly LocalizedText stabilityResInfoString = new("hud.stability.info");
    private static readonly LocalizedText powerNameString = new("hud.power.title");
    private static readonly LocalizedText cityHallNameString = new("hud.power.building");
    private static readonly LocalizedText powerResInfoString = new("hud.power.info");

    /// <summary>
    /// The order here is the order of the lines in the money hint, and a building type that is not
    /// listed gets no line there.
    /// </summary>
    private static readonly (BuildingType Type, LocalizedText Name)[] _economyBuildings =
    [
        (BuildingType.Argo, new("hud.money.agro")),
        (BuildingType.Cultural, new("hud.money.cultural")),
        (BuildingType.Trade, new("hud.money.trade")),
        (BuildingType.Industrial, new("hud.money.industrial")),
    ];

    /// <summary>Stands under the resource that was pressed last.</summary>
    public ResourceInfoWindowUI InfoWindow { get; private set; } = null!;

    /// <summary>
    /// The lookahead asks for a digit after the sign but leaves it out of the match, so the sign of
    /// "+5" is found while a hyphen between two words is left alone.
    /// </summary>
    [GeneratedRegex(@"[+-](?=\d)")]
    private static partial Regex SignOfFigure { get; }

    /// <summary>
    /// Read anew at each use, so a hint follows a change of language the next time it is opened.
    /// </summary>
    private int Language => Services.GameData.gameLanguage;

    /// <summary>
    /// Adds just the plus, also for zero; a negative value has to bring its minus along in the
    /// text.
    /// </summary>
    private static string WithSign(float value, string text) => value >= 0 ? "+" + text : text;

    private void HintMoney()
    {
        var country = _mapGameController!;
        var income = Services.ResourceCalculator.GetCountryMonthIncome(country);
        var stability = country.countryEconomy.Stability.Value;
        // Each point of stability missing from 100 costs half a percent. At 60 the factor is 1 -
        // 0.005 * 40 = 0.8, and at 0 it is 0.5. From 100 upwards, or below 0, it stays 1. Earnings
        // and spending both get this one factor, so their figures rest on the same stability.
        var stabilityFactor = stability is >= 0 and < FullStability ? 1 - LossPerStabilityPoint * (FullStability - stability) : 1;
        var balance = Services.ResourceCalculator.playerMonthFinanceBalance;
        ShowInfo(
            Money,
            moneyNameString[Language] + WithSign(balance, Figures.Rounded(balance, 1)),
            WriteMoneyEarnings(country, stabilityFactor),
            WriteMoneySpending(country, income, stabilityFactor),
            moneyResInfoString);
    }

    private string WriteMoneyEarnings(MapGameController country, float stabilityFactor)
    {
        // The country's modifier is a share on top of the whole: 0.2 with a stability factor of
        // 0.8 gives 1.2 * 0.8 = 0.96. It scales the building lines; the tax figure is printed as
        // the calculator returns it.
        var factor = (country.countryEconomy.buildingIncomeKumulativeModificator + 1) * stabilityFactor;
        var buildings = string.Concat(_economyBuildings.Select(building => WriteEconomyBuilding(country, building.Type, building.Name, factor)));
        var taxes = Figures.Rounded(Services.ResourceCalculator.GetCountryMonthTaxIncome(country), 1);
        // Building types without a finished building add nothing to the text, so if none stands
        // the heading is left out too.
        return $"{earnTaxesNameString[Language]} {taxes}\n" + (buildings.Length > 0 ? $"{buildingsNameString[Language]}\n{buildings}" : "");
    }

    private string WriteEconomyBuilding(MapGameController country, BuildingType type, LocalizedText name, float factor)
    {
        // Goes through the slots of all the country's provinces and keeps those that are finished
        // and hold this type. A slot without a config fails the comparison, which is why the
        // config can be used below without another null check.
        var standing = country.provinces
            .SelectMany(province => province.provinceBuildingSlots)
            .Where(slot => slot.BuildingSlotState == BuildingSlotState.Builded && slot.CurrentBuiltConfig?.buildingType == type)
            .ToList();
        if (standing.Count == 0)
            return "";
        var points = standing.SelectMany(slot => slot.CurrentBuiltConfig!.modificatorElements)
            .Where(element => element.modificatorType == ModificatorType.UpIncomeBuilding)
            .Sum(element => element.value);
        // Two buildings of 1.5 points each with a factor of 0.8 give 3 * 0.8 = 2.4, followed by
        // the number of buildings, (2).
        return $"{name[Language]}: +{Figures.Rounded(points * factor, 2)} ({standing.Count})\n";
    }

    private string WriteMoneySpending(MapGameController country, float income, float stabilityFactor)
    {
        // Rounded before the comparison, so spending of 0.04 counts as zero and does not leave a
        // line that reads 0.
        var spend = MathF.Round(Services.ResourceCalculator.GetCountryMonthSpend(country), 1);
        if (spend <= 0)
            return "";
        var spending = $"{spendNameString[Language]}{Figures.Rounded(spend, 1)}\n";
        if (!country.IsWar)
            return spending;
        var warLoss = Figures.Rounded(income * WarLossShare, 1);
        var stabilityLoss = Figures.Rounded(income * (1 - stabilityFactor), 1);
        return $"{spending}{warNameString[Language]} {warLoss}\n{stabilityNameString[Language]}{stabilityLoss}\n";
    }

    private void HintRecruit()
    {
        var title = recruitNameString[Language] + Figures.Rounded(_mapGameController!.countryEconomy.PlaneRecruit.Value, 2);
        // The lambda only phrases the bonus; WriteNationalBonus decides whether there is one to
        // phrase and puts the headings above it.
        var building = WriteNationalBonus(
            BuildingType.RecruitCenter, ModificatorType.UpRecruit, bonus => $"{recruitCenterNameString[Language]}{Figures.Rounded(bonus, 2)}m");
        ShowInfo(Recruit, title, building, "", recruitResInfoString);
    }

    private void HintStability()
    {
        var change = _mapGameController!.countryEconomy.PlaneStability.Value;
        var building = WriteNationalBonus(
            BuildingType.Court, ModificatorType.UpStability, bonus => courtNameString[Language] + Figures.Rounded(bonus, 2));
        // The change can go either way, so it carries its sign, unlike the titles for recruits and
        // power.
        ShowInfo(Stability, stabilityNString[Language] + WithSign(change, Figures.Rounded(change, 2)), building, "", stabilityResInfoString);
    }

    private void HintPower()
    {
        var title = powerNameString[Language] + Figures.Short(_mapGameController!.countryEconomy.PlanePower.Value);
        var building = WriteNationalBonus(
            BuildingType.Cityhall, ModificatorType.UpPower, bonus => cityHallNameString[Language] + Figures.Rounded(bonus, 2));
        ShowInfo(Power, title, building, "", powerResInfoString);
    }

    /// <summary>Tells what the buildings of a type bring the whole country, if one stands.</summary>
    private string WriteNationalBonus(BuildingType type, ModificatorType modificator, Func<float, string> write)
    {
        // The count is looked up first, so that a country without such a building gets an empty
        // text instead of headings above a bonus of nothing.
        if (Services.Buildings.GetCountryBuildingsInfo(_mapGameController!.CountryIndex)[type] == 0)
            return "";
        var bonus = Services.ResourceCalculator.GetNationalBonus(_mapGameController, type, modificator);
        return $"{earnNameString[Language]}\n{buildingsNameString[Language]}\n{write(bonus)} \n";
    }

    private void ShowInfo(HudResource resource, string title, string earnings, string spending, LocalizedText explanation)
    {
        FirebaseInit.ClickInformationResBtnEvent();
        // The written parts end in a line break or a blank, which would leave an empty line at the
        // end of the block, so they are trimmed here. Signs are held in the three composed texts;
        // the explanation is passed on as it is.
        InfoWindow.ShowResInfoWindow(
            resource.Hint, KeepSigns(title), KeepSigns(earnings.TrimEnd()), KeepSigns(spending.TrimEnd()), explanation[Language]);
    }

    /// <summary>Among Arabic words a sign would slip behind its figure, if an invisible mark did not hold it.</summary>
    private string KeepSigns(string text) => Languages.IsRightToLeft(Language) ? SignOfFigure.Replace(text, "\u200e$0") : text;

    private void HintGold() => Tell(resNameGoldString, resGoldDescribeString);

    private void HintExperiance() => Tell(_diplomaticInitiativesString, _diplomaticInfluenceGuide);

    /// <summary>
    /// The popup is marked Informative and gets no action, as there is nothing to decide.
    /// </summary>
    private void Tell(LocalizedText title, LocalizedText body) =>
        UIPopupController.ShowSmallPopUp(new(title[Language], body[Language]) { Informative = true });
}
