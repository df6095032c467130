using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Ui.Country;

/// <summary>What a month brings and takes in money. Sums are those of the figures that the player sees.</summary>
public sealed class BudgetFigures
{
    private const int Decimals = 1;

    public required BudgetLine Taxes { get; init; }

    public required BudgetLine Buildings { get; init; }

    public required BudgetLine Income { get; init; }

    public required BudgetLine ArmyUpkeep { get; init; }

    public required BudgetLine Salaries { get; init; }

    public required BudgetLine BuildingUpkeep { get; init; }

    public required BudgetLine Spending { get; init; }

    /// <summary>Some ministers are paid in gold, which no sum holds.</summary>
    public required BudgetLine GoldSalaries { get; init; }

    public required BudgetLine Balance { get; init; }

    public string SignedBalance => IsSurplus ? $"+{Balance.Text}" : Balance.Text;

    /// <summary>By how much prices lie above those of the start.</summary>
    public required string Inflation { get; init; }

    /// <summary>How to end a deficit; empty without one.</summary>
    public required string Advice { get; init; }

    public bool IsSurplus => Balance.Amount > 0;

    public static BudgetFigures Of(MapGameController country, IResourceCalculator calculator)
    {
        var balance = Figures.Round(calculator.GetCountryIncomeBalance(country), Decimals);
        var parts = Figures.RoundTogether(
            balance,
            [
                calculator.GetCountryMonthTaxIncome(country),
                calculator.GetCountryMonthBuildingIncome(country),
                -calculator.GetCountryMaintanceSpend(country),
                -calculator.GetCountrySalarySpend(country, CurrencyType.Money),
                -calculator.GetCountryBuildingSpend(country),
            ],
            Decimals);
        var (taxes, buildings, army, salaries, upkeep) = (parts[0], parts[1], MathF.Abs(parts[2]), MathF.Abs(parts[3]), MathF.Abs(parts[4]));
        var income = Figures.Round(taxes + buildings, Decimals);
        var spending = Figures.Round(army + salaries + upkeep, Decimals);
        var longest = MathF.Max(income, spending);
        return new BudgetFigures
        {
            Taxes = Line(taxes),
            Buildings = Line(buildings),
            Income = Line(income),
            ArmyUpkeep = Line(army),
            Salaries = Line(salaries),
            BuildingUpkeep = Line(upkeep),
            Spending = Line(spending),
            GoldSalaries = Line(Figures.Round(calculator.GetCountrySalarySpend(country, CurrencyType.Gold), Decimals)),
            Balance = Line(balance),
            Inflation = $"{Figures.Whole((country.countryEconomy.Inflation.Value - 1) * 100)} %",
            Advice = balance < 0 ? AdviceAgainst(army, salaries, upkeep)[Languages.OfPlayer] : "",
        };

        BudgetLine Line(float amount) => new(amount, longest > 0 ? Math.Clamp(amount / longest, 0, 1) : 0);
    }

    private static LocalizedText AdviceAgainst(float army, float salaries, float upkeep)
    {
        if (army >= salaries && army >= upkeep)
            return new LocalizedText("country.adviceArmy");
        return salaries >= upkeep ? new LocalizedText("country.adviceSalaries") : new LocalizedText("country.adviceBuildings");
    }
}

/// <summary>An amount of the budget; <paramref name="Share"/> compares it with all that comes in or goes out.</summary>
public sealed record BudgetLine(float Amount, float Share)
{
    public string Text => Figures.Short(Amount);
}
