using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A name as it stands at a zoom: what is too small to be read is written larger and may stand beside its place.</summary>
/// <param name="Name">The name at its own place.</param>
/// <param name="Shift">How far it has moved, on the plane.</param>
/// <param name="Box">All that it may cover.</param>
/// <param name="Letters">What its letters cover.</param>
internal sealed record StandingName(NamePlace Name, SKPoint Shift, SKRect Box, SKRect[] Letters);
