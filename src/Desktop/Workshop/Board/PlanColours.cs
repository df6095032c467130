using System.Globalization;
using Avalonia.Media;
using Kestrava.Game.Tactical;
using Kestrava.Workshop.Board;

namespace Kestrava.Desktop.Workshop.Board;

/// <summary>
/// What the computer thinks, in colours: from red for the worst to green. The best cell and the target are blue, and
/// where the unit goes now is magenta.
/// </summary>
internal sealed class PlanColours
{
    private readonly WatchedAIPlayer _computer;
    private readonly Cell? _best;
    private readonly (float Least, float Most) _range;

    private PlanColours(WatchedAIPlayer computer)
    {
        _computer = computer;
        var scores = computer.CellScores;
        if (scores.Candidates.Count == 0)
            return;
        _best = scores.Candidates.MaxBy(cell => scores[cell]);
        _range = (scores.Candidates.Min(cell => scores[cell]), scores[_best!]);
    }

    /// <summary>Nothing while no plan is shown.</summary>
    public static PlanColours? Of(WatchedAIPlayer computer) => computer.Awaited == PlanStep.NextAction ? new PlanColours(computer) : null;

    public string? ScoreOf(Cell cell) => _computer.CellScores.Candidates.Contains(cell) ? Write(_computer.CellScores[cell]) : null;

    public string? ScoreOf(Unit unit) => _computer.UnitScores.Candidates.Contains(unit) ? Write(_computer.UnitScores[unit]) : null;

    public IBrush? ColourOf(Cell cell)
    {
        if (!_computer.CellScores.Candidates.Contains(cell))
            return null;
        if (_computer.Plan is MoveAbility move && move.Destination == cell)
            return Brushes.Magenta;
        return cell == _best ? Brushes.DodgerBlue : Blend((_computer.CellScores[cell] - _range.Least) / (_range.Most - _range.Least + float.Epsilon));
    }

    public IBrush? ColourOf(Unit unit)
    {
        if (!_computer.UnitScores.Candidates.Contains(unit))
            return null;
        if (_computer.Plan is AttackAbility attack && attack.UnitToAttack == unit)
            return Brushes.DodgerBlue;
        var most = _computer.UnitScores.Candidates.Max(other => _computer.UnitScores[other]);
        return Blend(_computer.UnitScores[unit] / most);
    }

    private static string Write(float score) => score.ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>Red up to a fifth, green from four fifths on, yellow in between.</summary>
    private static SolidColorBrush Blend(float share)
    {
        var place = Math.Clamp((share - 0.2f) / 0.6f, 0, 1);
        return new SolidColorBrush(Color.FromRgb((byte)(255 * Math.Min(1, 2 - 2 * place)), (byte)(255 * Math.Min(1, 2 * place)), 0));
    }
}
