using BenchmarkDotNet.Running;
using Kestrava.Benchmarks;

// "frames" measures the game's window on a real screen: in the menu, with a country in a game, in a battle, or with other
// windows open over the map, all or those that are named. "games" tells the memory of ten games in a row. All else is
// BenchmarkDotNet's.
if (args is ["frames", "windows", .. var names])
    WindowFrames.MeasureWindows(names);
else if (args is ["frames", "battle"])
    WindowFrames.MeasureBattle();
else if (args is ["games"])
    GamesInARow.Measure();
else if (args is ["frames", .. var country])
    WindowFrames.Measure(country.FirstOrDefault());
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
