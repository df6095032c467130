using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kestrava.Game.Startup;

namespace Kestrava.Benchmarks;

/// <summary>The player waits for all data at the start of the program, so only a cold start counts. It must stay under 250 ms.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 15, warmupCount: 0, iterationCount: 1)]
public class DataLoading
{
    [Benchmark]
    public object Load() => StaticDataService.LoadAll();
}
