using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using GameWindow = Kestrava.Ui.Framework.WindowBase;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Shows the components of the running scene that have a view, each in its layer and there in the order of the
/// scene's tree: what comes later lies above.
/// </summary>
public sealed class WindowLayer : Panel
{
    private const int MostViewsPerLayer = 10_000;
    private const double TopOfWindows = 92;

    private readonly Dictionary<Component, Control> _views = [];
    private readonly Dictionary<Control, Entrance> _entrances = [];
    private (double Game, long Clock) _lastFrame;
    private long _seenChanges = -1;
    private int _language = Languages.OfPlayer;
    private int _position;

    /// <summary>The views that can be seen now, the topmost first.</summary>
    public IEnumerable<Control> TopDown => Children.Where(view => view.IsVisible).OrderByDescending(view => view.ZIndex);

    /// <summary>Whether all windows have come up, and everything that is painted in the background can be seen.</summary>
    public bool IsSettled => PaintedPictures.IsSettled && _entrances.Values.All(entrance => entrance.IsOver) && TopDown.OfType<ILiveView>().All(view => view.IsSettled);

    /// <summary>Follows the scene. Called after every frame of the game.</summary>
    public void Refresh()
    {
        if (_language != Languages.OfPlayer)
        {
            // What is closed may have been written in another language. It is made anew when it opens again.
            _language = Languages.OfPlayer;
            Remove(component => !component.IsActiveAndEnabled);
        }
        FollowTree();
        var seconds = SecondsSinceLastFrame();
        foreach (var entrance in _entrances.Values)
            entrance.Advance(seconds);
        foreach (var view in Children)
        {
            if (view is ILiveView { } live && view.IsVisible)
                live.ShowFrame();
        }
        PlacePins();
    }

    /// <summary>Windows also come up while the game stands still, and while it is let run faster than the clock.</summary>
    private double SecondsSinceLastFrame()
    {
        var last = _lastFrame;
        _lastFrame = (Clock.RealTime, Stopwatch.GetTimestamp());
        return Math.Max(_lastFrame.Game - last.Game, Stopwatch.GetElapsedTime(last.Clock, _lastFrame.Clock).TotalSeconds);
    }

    /// <summary>Puts the panels over their places on the map, which may have moved under them.</summary>
    private void PlacePins()
    {
        if (Children.OfType<WorldMapView>().FirstOrDefault(view => view.IsVisible) is not { } map)
            return;
        foreach (var view in Children)
        {
            if (view is not { IsVisible: true, DataContext: IMapPin pin })
                continue;
            var place = pin.Bearer is { } army ? map.LocateBelow(army) : map.Locate(pin.Position);
            var x = FlowDirection == FlowDirection.RightToLeft ? Bounds.Width - place.X : place.X;
            var shift = view.RenderTransform as TranslateTransform ?? new TranslateTransform();
            var (left, top) = (x - view.Bounds.Width / 2, place.Y - view.Bounds.Height);
            // Of a menu near the edge, all buttons stay in reach.
            if (pin is GameWindow)
            {
                left = Math.Max(0, Math.Min(left, Bounds.Width - view.Bounds.Width));
                top = Math.Max(TopOfWindows, Math.Min(top, Bounds.Height - view.Bounds.Height));
            }
            (shift.X, shift.Y) = (Math.Round(left), Math.Round(top));
            view.RenderTransform = shift;
        }
    }

    private void FollowTree()
    {
        if (_seenChanges == Scenes.Changes)
            return;
        _seenChanges = Scenes.Changes;
        Remove(component => !component.IsAlive);
        _position = 0;
        foreach (var root in Scenes.Roots)
            ShowTree(root);
    }

    private void ShowTree(SceneObject node)
    {
        if (!node.ActiveInHierarchy)
            return;
        var isShown = false;
        foreach (var component in node.Components)
        {
            if (ViewTable.LayerOf(component) is not { } layer || !component.IsActiveAndEnabled)
                continue;
            ViewOf(component).ZIndex = (int)layer * MostViewsPerLayer + _position++;
            // The map shows no components below it; those that have a view stand for themselves.
            isShown |= layer != ViewLayer.Ground;
        }
        if (isShown)
            return;
        foreach (var child in node.Children)
            ShowTree(child);
    }

    private Control ViewOf(Component component)
    {
        if (_views.TryGetValue(component, out var view))
            return view;
        view = ViewTable.MakeView(component);
        if (component is IMapPin)
            (view.HorizontalAlignment, view.VerticalAlignment) = (HorizontalAlignment.Left, VerticalAlignment.Top);
        // What fades by itself needs no other entrance.
        if (ViewTable.LayerOf(component) is ViewLayer.Windows or ViewLayer.Hints or ViewLayer.PopUps && component is not FadingPanel)
            _entrances[view] = new Entrance(view);
        _views[component] = view;
        Children.Add(view);
        return view;
    }

    private void Remove(Predicate<Component> isOver)
    {
        foreach (var (component, view) in _views)
        {
            if (!isOver(component))
                continue;
            Children.Remove(view);
            _entrances.Remove(view);
            _views.Remove(component);
        }
    }
}
