using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>A resource on the main screen: how much there is, what a month changes, and a button that explains it.</summary>
public sealed partial class HudResource(
    Component screen, string icon, LocalizedText name, Action? explain = null, Func<ResourceHint?>? describe = null) : ObservableObject
{
    [ObservableProperty]
    public partial Sprite Icon { get; set; } = new(SpriteCategory.UI, icon);

    public string Name => name[Languages.OfPlayer];

    /// <summary>Nothing for a resource that explains itself.</summary>
    public AnimatedButton? Hint { get; } = explain is null ? null : new(screen, explain) { Explanation = describe };

    public HudFigure Amount { get; } = new(screen);

    public HudFigure Change { get; } = new(screen);
}
