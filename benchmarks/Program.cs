using BenchmarkDotNet.Running;
using Kestrava.Benchmarks;

// "frames" measures the game's window on a real screen; everything else is BenchmarkDotNet's.
if (args is ["frames", ..])
    WindowFrames.Measure();
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
