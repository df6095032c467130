using Kestrava.Game.Tools;

namespace Kestrava.Simulate;

internal static class Reports
{
    /// <summary>Prints what was counted and what is wrong; returns the program's exit code.</summary>
    public static int Tell(params DataReport[] reports)
    {
        var problems = reports.SelectMany(report => report.Problems).ToList();
        foreach (var (kind, count) in reports.SelectMany(report => report.Counts))
            Console.WriteLine($"{count,6} {kind}");
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);
        Console.WriteLine(problems.Count == 0 ? "Everything fits together." : $"{problems.Count} problems");
        return problems.Count == 0 ? 0 : 1;
    }
}
