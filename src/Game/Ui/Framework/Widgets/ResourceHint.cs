using Kestrava.Game.Core;

namespace Kestrava.Game.Ui.Framework;

/// <summary>What a month changes in a resource, and by what.</summary>
/// <param name="Rows">Gains and losses. They add up to the total, as the player reads them.</param>
public sealed record ResourceHint(string Name, HintRow Total, IReadOnlyList<HintRow> Rows, string Explanation)
{
    /// <summary>Rounds all amounts; the largest takes what the others leave over, and what rounds to nothing is left out.</summary>
    public static ResourceHint Of(string name, float total, IEnumerable<(string Name, float Amount)> parts, int decimals, string explanation)
    {
        var sum = new HintRow(name, Figures.Round(total, decimals));
        var rows = parts.Select(part => new HintRow(part.Name, Figures.Round(part.Amount, decimals))).Where(row => row.Amount != 0).ToList();
        if (rows.Count > 0)
        {
            var largest = rows.IndexOf(rows.MaxBy(row => MathF.Abs(row.Amount))!);
            var rest = sum.Amount - rows.Sum(row => row.Amount);
            rows[largest] = rows[largest] with { Amount = Figures.Round(rows[largest].Amount + rest, decimals) };
        }
        return new ResourceHint(name, sum, rows, explanation);
    }
}

public sealed record HintRow(string Name, float Amount)
{
    public bool IsGain => Amount > 0;

    public bool IsLoss => Amount < 0;

    public string Text => IsGain ? $"+{Figures.Short(Amount)}" : Figures.Short(Amount);
}
