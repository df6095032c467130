using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Desktop.Map;
using Kestrava.Ui.Menu;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class ScenarioWindowView : UserControl, ILiveView
{
    // The panel of the mission, and what lies above the map.
    private const double PanelWidth = 480;
    private const double HeadHeight = 76;

    public ScenarioWindowView() => InitializeComponent();

    public bool IsSettled => true;

    public void ShowFrame()
    {
        if (DataContext is not ScenarioWindow { IsCampaignOpen: true } window
            || (Parent as Panel)?.Children.OfType<WorldMapView>().FirstOrDefault(view => view.IsVisible) is not { } map)
            return;
        var left = FlowDirection == FlowDirection.RightToLeft ? 0 : PanelWidth;
        _road.Room = new Rect(left, HeadHeight, Math.Max(0, Bounds.Width - PanelWidth), Math.Max(0, Bounds.Height - HeadHeight));
        _road.Show(window.Campaign);
        _road.Follow(map);
    }
}
