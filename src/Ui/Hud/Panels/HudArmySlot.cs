using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>The player's armies of one branch: how many there are, and a button that visits them in turn.</summary>
public sealed partial class HudArmySlot : ObservableObject
{
    private readonly LocalizedText _name;
    private readonly Func<IReadOnlyList<ArmyBase>> _armies;
    private int _selectedIndex;

    public HudArmySlot(Component screen, string icon, LocalizedText name, Func<IReadOnlyList<ArmyBase>> armies, Action raiseMore)
    {
        Icon = new Sprite(SpriteCategory.UI, icon);
        _name = name;
        _armies = armies;
        SelectButton = new AnimatedButton(screen, SelectNext) { IsVisible = false };
        PlusButton = new AnimatedButton(screen, raiseMore);
    }

    public Sprite Icon { get; }

    public string Title => _name[Languages.OfPlayer];

    public AnimatedButton SelectButton { get; }

    /// <summary>Opens the panel that raises more of them.</summary>
    public AnimatedButton PlusButton { get; }

    [ObservableProperty]
    public partial int Count { get; set; }

    /// <summary>The country can raise such armies, or has had one.</summary>
    [ObservableProperty]
    public partial bool IsShown { get; set; }

    partial void OnCountChanged(int value)
    {
        SelectButton.IsVisible = value > 0;
        IsShown |= value > 0;
    }

    private void SelectNext()
    {
        var armies = _armies();
        if (armies.Count == 0)
            return;
        _selectedIndex = _selectedIndex + 1 < armies.Count ? _selectedIndex + 1 : 0;
        armies[_selectedIndex].FlyToArmy();
    }
}
