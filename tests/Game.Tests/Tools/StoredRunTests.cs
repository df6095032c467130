using System.Runtime.CompilerServices;
using Kestrava.Game.Core;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Tools;

/// <summary>
/// Guards the rules as a whole: some years of the world must go as in the run that is stored beside this file. When the
/// rules were meant to change, store a new one with KESTRAVA_STORE_RUN=1 in the environment, and look at the difference.
/// </summary>
public sealed class StoredRunTests : GameTest
{
    private const int Years = 3;

    [Fact]
    public void The_world_fares_as_it_did()
    {
        var playthrough = Playthrough.Start(PeriodType.Period2025, Norway, seed: 1);
        var lines = new List<string> { YearTable.Head };
        for (var year = 0; year < Years; year++)
            lines.Add(YearTable.Line(playthrough.PlayYear()));
        Assert.Empty(Errors);

        var file = Path.Combine(GetFolder(), "StoredRun.txt");
        if (Environment.GetEnvironmentVariable("KESTRAVA_STORE_RUN") is not null)
            File.WriteAllLines(file, lines);
        Assert.Equal(File.ReadAllLines(file), lines);
    }

    private static string GetFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
