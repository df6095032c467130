using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>A sheet with every style of the theme, for whoever builds a window.</summary>
public sealed class ThemeSheet : Component
{
    public IReadOnlyList<string> Rows { get; } = [.. Enumerable.Range(1, 12).Select(number => $"Row {number}")];

    public ThemeSheet() => CloseButton = new AnimatedButton(this, () => Presses++);

    public AnimatedButton CloseButton { get; }

    public int Presses { get; private set; }
}
