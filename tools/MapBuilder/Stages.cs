using System.Diagnostics;

namespace Kestrava.MapBuilder;

/// <summary>Tells how far the work has come.</summary>
public static class Stages
{
    private static readonly Stopwatch _watch = Stopwatch.StartNew();

    public static void Report(string done) => Console.WriteLine($"{_watch.Elapsed.TotalSeconds,6:0.0} s  {done}");
}
