using Avalonia;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A picture that covers the room it is given and asks for none itself, so that texts decide how large a window is.
/// What does not fit is cut off on both sides alike.
/// </summary>
public sealed class CoverImage : GameImage
{
    public CoverImage() => Stretch = Stretch.UniformToFill;

    /// <summary>Shows it the other way round where the window runs from right to left, so that words never cover what a landscape is about.</summary>
    public bool TurnsWithLanguage { get; set; }

    protected override bool BypassFlowDirectionPolicies => !TurnsWithLanguage;

    protected override Size MeasureOverride(Size availableSize) => default;

    protected override Size ArrangeOverride(Size finalSize) => finalSize;
}
