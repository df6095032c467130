using Avalonia.Headless;
using Kestrava.Desktop.Tests;

// The engine's clock, scenes and preferences are one for the process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: AvaloniaTestApplication(typeof(TestWindows))]
