using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Kestrava.Desktop.Map;
using Kestrava.Game.Military;
using Kestrava.Ui.Country;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ItemActionWindowView : UserControl, ILiveView
{
    /// <summary>What an army needs around its place to be seen whole, with its plate.</summary>
    private const double RoomOfArmy = 50;

    private ArmyBase? _shown;

    public ItemActionWindowView() => InitializeComponent();

    public bool IsSettled => true;

    /// <summary>The map makes way once for each army that the player selects. After that he moves it as he likes.</summary>
    public void ShowFrame()
    {
        if (DataContext is not ItemActionWindow window || window.selectedArmy == _shown)
            return;
        _shown = window.selectedArmy;
        if (_shown is not null)
            Uncover(window, _shown);
    }

    private void Uncover(ItemActionWindow window, ArmyBase army)
    {
        // How high it is depends on the army.
        UpdateLayout();
        if (TopLevel.GetTopLevel(this)?.GetVisualDescendants().OfType<WorldMapView>().FirstOrDefault() is not { } map || _pane.TransformToVisual(map) is not { } toMap)
            return;
        var covered = new Rect(_pane.Bounds.Size).TransformToAABB(toMap).Inflate(RoomOfArmy);
        if (!covered.Contains(map.Locate(army.Position)))
            return;
        var isLeft = covered.Center.X < map.Bounds.Center.X;
        window.Uncover(army, (float)((isLeft ? covered.Right : covered.Left) / map.Bounds.Width * 2 - 1));
    }
}
