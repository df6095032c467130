using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>A window that the main screen leads to.</summary>
public sealed record HudWindow(WindowId Id, string Icon, LocalizedText Name, string? AnalyticsEvent = null);

/// <summary>Opens a window and tells how many things wait there.</summary>
public sealed partial class HudWindowButton : Row
{
    public HudWindow Window { get; private set; } = null!;

    public Sprite Icon => new(SpriteCategory.UI, Window.Icon);

    public string Title => Window.Name[Languages.OfPlayer];

    public bool IsStore => Window.Id == WindowId.Shop;

    public AnimatedButton? Button { get; private set; }

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(HasCount))]
    public partial int Count { get; set; }

    public bool HasCount => Count > 0;

    [ObservableProperty]
    public partial bool IsRewardWaiting { get; set; }

    public void Init(HudWindow window, Action<HudWindow> open)
    {
        Window = window;
        Button = new AnimatedButton(this, () => open(window));
    }
}
