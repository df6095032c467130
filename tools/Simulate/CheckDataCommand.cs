using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tools;

namespace Kestrava.Simulate;

/// <summary>check-data: says how much there is of everything and what does not fit together.</summary>
internal static class CheckDataCommand
{
    public static int Run(string[] arguments)
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-check-").FullName);
        Log.Level = LogLevel.Error;
        try
        {
            return Tell(DataCheck.Run(StaticDataService.LoadAll()), TranslationCheck.Run());
        }
        catch (DataException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
        finally
        {
            Directory.Delete(Folders.Persistent, recursive: true);
        }
    }

    private static int Tell(params DataReport[] reports)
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
