using Kestrava.Game.Core;

namespace Kestrava.Ui.Framework;

/// <summary>What a month changes in a resource, and by what.</summary>
/// <param name="Rows">Gains and losses. They add up to the total, as the player reads them.</param>
public sealed record ResourceHint(string Name, HintRow Total, IReadOnlyList<HintRow> Rows, string Explanation)
{
    /// <summary>Rounds all amounts; what rounds to nothing is left out.</summary>
    public static ResourceHint Of(string name, float total, IReadOnlyList<(string Name, float Amount)> parts, int decimals, string explanation)
    {
        var amounts = Figures.RoundTogether(total, parts.Select(part => part.Amount), decimals);
        var rows = parts.Zip(amounts, (part, amount) => new HintRow(part.Name, amount)).Where(row => row.Amount != 0);
        return new ResourceHint(name, new HintRow(name, Figures.Round(total, decimals)), [.. rows], explanation);
    }
}

public sealed record HintRow(string Name, float Amount)
{
    public bool IsGain => Amount > 0;

    public bool IsLoss => Amount < 0;

    public string Text => IsGain ? $"+{Figures.Short(Amount)}" : Figures.Short(Amount);
}
