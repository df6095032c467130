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
            return Tell(DataCheck.Run(StaticDataService.LoadAll()));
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

    private static int Tell(DataReport report)
    {
        foreach (var (kind, count) in report.Counts)
            Console.WriteLine($"{count,6} {kind}");
        foreach (var problem in report.Problems)
            Console.Error.WriteLine(problem);
        Console.WriteLine(report.Problems.Count == 0 ? "Everything fits together." : $"{report.Problems.Count} problems");
        return report.Problems.Count == 0 ? 0 : 1;
    }
}
