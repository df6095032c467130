using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>The player's armies of one branch: how many there are, and a button that selects them in turn.</summary>
public sealed partial class HudArmySlot : ObservableObject
{
    private readonly LocalizedText _name;
    private readonly Func<IReadOnlyList<ArmyBase>> _forces;
    private readonly Action<ArmyBase> _select;

    // The armies of this round.
    private readonly HashSet<ArmyBase> _visited = [];

    public HudArmySlot(Component screen, string icon, LocalizedText name, Func<IReadOnlyList<ArmyBase>> forces, Action<ArmyBase> select, Action raiseMore)
    {
        Icon = new Sprite(SpriteCategory.UI, icon);
        _name = name;
        (_forces, _select) = (forces, select);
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

    /// <summary>Soldiers belong to the forces from their first day, but are no army before they are ready.</summary>
    private IEnumerable<ArmyBase> Armies => _forces().Where(army => army.armyState is not (ArmyState.Construction or ArmyState.Dead));

    public void Recount() => Count = Armies.Count();

    /// <summary>Those that wait for an order come first.</summary>
    private void SelectNext()
    {
        if (Armies.All(_visited.Contains))
            _visited.Clear();
        if (Armies.Where(army => !_visited.Contains(army)).MinBy(army => !army.IsWaiting) is not { } next)
            return;
        _visited.Add(next);
        // Whoever is aboard takes no orders of his own.
        var leader = next.Carrier ?? next;
        _select(leader);
        leader.FlyToArmy();
    }
}
