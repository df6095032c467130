using Avalonia.Headless;
using Kestrava.Desktop.Tests;

// The engine's clock, scenes and preferences are one for the process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: AvaloniaTestApplication(typeof(TestWindows))]
// An application of its own for each test would leave its fonts behind.
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)]
