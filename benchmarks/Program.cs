using BenchmarkDotNet.Running;
using Kestrava.Benchmarks;

// "frames" measures the game's window on a real screen, in the menu or with a country in a game; all else is BenchmarkDotNet's.
if (args is ["frames", .. var country])
    WindowFrames.Measure(country.FirstOrDefault());
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
