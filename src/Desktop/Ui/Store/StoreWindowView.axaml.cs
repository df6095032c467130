using Avalonia;
using Avalonia.Controls;
using Avalonia.LogicalTree;
using Avalonia.Threading;
using Kestrava.Ui.Store;

namespace Kestrava.Desktop.Ui.Store;

public sealed partial class StoreWindowView : UserControl
{
    /// <summary>So near a part, as a share of the whole way, it is the one that is read.</summary>
    private const double Tolerance = 0.1;

    /// <summary>Where the last press of a tab has taken the page.</summary>
    private double _goal;

    public StoreWindowView()
    {
        InitializeComponent();
        Page.ScrollChanged += (_, _) => FollowHand();
    }

    private double LongestWay => Math.Max(Page.Extent.Height - Page.Viewport.Height, 0);

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (DataContext is not StoreWindow window)
            return;
        window.PropertyChanged += (_, change) =>
        {
            if (change.PropertyName == nameof(StoreWindow.Goal))
                GoWhenArranged(window);
        };
        GoWhenArranged(window);
    }

    private void GoWhenArranged(StoreWindow window) => Dispatcher.UIThread.Post(
        () =>
        {
            if (window.Goal is not { } section)
                return;
            _goal = PlaceOf(section);
            Page.Offset = new Vector(0, _goal);
        },
        DispatcherPriority.Loaded);

    /// <summary>The tab that was pressed stays lit until the player scrolls: the last parts come to the same place.</summary>
    private void FollowHand()
    {
        if (DataContext is not StoreWindow window || Math.Abs(Page.Offset.Y - _goal) < 1)
            return;
        _goal = double.NaN;
        foreach (var tab in window.Tabs)
        {
            if (Math.Abs(PlaceOf(tab.Section) - Page.Offset.Y) > Tolerance * LongestWay)
                continue;
            window.MarkTab(tab.Section);
            return;
        }
    }

    private double PlaceOf(StoreSection section)
    {
        var head = Page.GetLogicalDescendants().OfType<Control>().First(control => Equals(control.Tag, section));
        var page = (Control)Page.Content!;
        return Math.Min(head.TranslatePoint(default, page)?.Y ?? 0, LongestWay);
    }
}
