using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.VisualTree;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Pictures;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Lessons;

namespace Kestrava.Desktop.Ui.Lessons;

/// <summary>
/// Darkens all but what the adviser speaks of. What a beginner is to press has a ring around it and a hand beside it. It lets every press through.
/// </summary>
public sealed class LessonPointerView : Control, ILiveView
{
    private const double Beat = 1.6;
    private const double RingReach = 21;
    private const double RingSize = 66;
    private const double LightReach = 300;
    private const double HandReach = 6;
    private static readonly Size _hand = new(74, 66);
    private static readonly Color _night = Color.Parse("#0C131B");

    private bool _isRound;
    private Rect? _subject;
    private GameButton? _button;
    private TopLevel? _window;
    private Point _mouse;

    public LessonPointerView()
    {
        IsHitTestVisible = false;
        FlowDirection = FlowDirection.LeftToRight;
    }

    public bool IsSettled => true;

    /// <summary>What stands in the light, in units of the canvas.</summary>
    internal IReadOnlyList<Rect> Targets { get; private set; } = [];

    private Panel? Layer => Parent as Panel;

    public void ShowFrame()
    {
        var (target, subject) = DataContext is LessonPointer pointer ? (pointer.Target, pointer.Subject) : default;
        _isRound = target is not AnimatedButton;
        Targets = [.. Find(target).OfType<Rect>()];
        _subject = Find(subject).FirstOrDefault();
        if (View<LessonPanelView>() is { } adviser)
        {
            var isOwnButton = !_isRound && _button is not null && adviser.IsVisualAncestorOf(_button);
            MakeRoom(adviser, _subject is { } meant ? [meant] : isOwnButton ? [] : Targets, isOwnButton);
        }
        InvalidateVisual();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        _window = TopLevel.GetTopLevel(this);
        _window?.AddHandler(PointerMovedEvent, FollowMouse, RoutingStrategies.Tunnel, handledEventsToo: true);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        _window?.RemoveHandler(PointerMovedEvent, FollowMouse);
        base.OnDetachedFromVisualTree(e);
    }

    public override void Render(DrawingContext context)
    {
        if (Targets.Count == 0)
            return;
        // Whoever speaks stands in the light.
        var night = new CombinedGeometry(GeometryCombineMode.Exclude, new RectangleGeometry(new Rect(Bounds.Size)), new RectangleGeometry(View<LessonPanelView>() is { } adviser ? PlaceOf(adviser) : default));
        context.DrawGeometry(Light(_subject ?? Targets[0]), null, night);
        var accent = ((ISolidColorBrush)this.FindResource("BrightAccent")!).Color;
        foreach (var target in Targets)
        {
            DrawRing(context, target.Inflate(4), accent, 1, 2.5);
            for (var wave = 0; wave < 2; wave++)
            {
                var part = (Clock.RealTime / Beat + wave / 2.0) % 1;
                DrawRing(context, target.Inflate(4 + part * RingReach), accent, 0.5 * (1 - part), 2);
            }
        }
        DrawHand(context, Targets[0]);
    }

    private void FollowMouse(object? sender, PointerEventArgs e) => _mouse = e.GetPosition(this);

    private static Rect? Around(Point? place) =>
        place is { } middle ? new Rect(middle - new Point(RingSize / 2, RingSize / 2), new Size(RingSize, RingSize)) : null;

    private IEnumerable<Rect?> Find(object? target) => target switch
    {
        AnimatedButton button => [Find(button)],
        ArmyBase army => [Around(View<WorldMapView>()?.Locate(army.Position))],
        MapPoint place => [Around(View<WorldMapView>()?.Locate(place))],
        Unit unit => [Around(View<BoardView>()?.Locate(unit.Position))],
        IEnumerable<Unit> units => units.SelectMany(Find),
        _ => [],
    };

    private T? View<T>()
        where T : Control => Layer?.Children.OfType<T>().FirstOrDefault(view => view.IsVisible);

    /// <summary>The button as it is seen now; nothing while it is scrolled away or not there yet.</summary>
    private Rect? Find(AnimatedButton target)
    {
        if (_button?.Does != target || !_button.IsEffectivelyVisible)
            _button = Layer?.GetVisualDescendants().OfType<GameButton>().FirstOrDefault(button => button.Does == target && button.IsEffectivelyVisible);
        return _button is null ? null : PlaceOf(_button);
    }

    /// <summary>Where it is seen on the canvas, in its units, also when the views run from right to left and this one does not.</summary>
    private Rect PlaceOf(Control view) =>
        this.FindAncestorOfType<GameCanvas>()?.Child is { } canvas && view.TransformToVisual(canvas) is { } way ? new Rect(view.Bounds.Size).TransformToAABB(way) : default;

    /// <summary>
    /// The adviser steps to the other side rather than cover what he speaks of, and if that is as wide as the window, above it.
    /// He stays where he is as long as he can, and does not step under the mouse: a second click would mean one of his buttons.
    /// </summary>
    private void MakeRoom(LessonPanelView adviser, IReadOnlyList<Rect> targets, bool isOwnButton)
    {
        var home = new Rect(0, Bounds.Height - adviser.Bounds.Height - 20, adviser.Bounds.Width + 20, adviser.Bounds.Height + 20);
        var opposite = home.WithX(Bounds.Width - home.Width);
        if (adviser.FlowDirection == FlowDirection.RightToLeft)
            (home, opposite) = (opposite, home);
        var isAtHome = adviser.HorizontalAlignment == HorizontalAlignment.Left;
        var (present, other) = isAtHome ? (home, opposite) : (opposite, home);
        var isBelow = adviser.VerticalAlignment == VerticalAlignment.Bottom;
        var mayStay = IsFree(present) && (isBelow || !present.Contains(_mouse));
        var mayChange = IsFree(other) && !other.Contains(_mouse);
        adviser.VerticalAlignment = mayStay || mayChange ? VerticalAlignment.Bottom : VerticalAlignment.Top;
        // On the other side, the hand beside his own button would lie on his words.
        if (mayChange && (!mayStay || isOwnButton && !isAtHome))
            adviser.HorizontalAlignment = isAtHome ? HorizontalAlignment.Right : HorizontalAlignment.Left;

        bool IsFree(Rect place) => !targets.Any(place.Intersects);
    }

    private void DrawRing(DrawingContext context, Rect rect, Color colour, double opacity, double width)
    {
        var pen = new Pen(new SolidColorBrush(colour, opacity), width);
        if (_isRound)
            context.DrawEllipse(null, pen, rect.Center, rect.Width / 2, rect.Height / 2);
        else
            context.DrawRectangle(null, pen, rect, 8, 8);
    }

    /// <summary>The finger's tip touches what is meant; the hand comes from where there is room.</summary>
    private void DrawHand(DrawingContext context, Rect target)
    {
        if (PictureStore.Bitmap(new Sprite(SpriteCategory.UI, "hand"), PictureDetail.Usual) is not { } picture)
            return;
        var step = HandReach * (0.5 + 0.5 * Math.Cos(Clock.RealTime / Beat * Math.Tau));
        // Away from the words, which stand before a button.
        var fromLeft = Layer?.FlowDirection == FlowDirection.RightToLeft ? target.Left >= _hand.Width : target.Right + _hand.Width > Bounds.Width;
        var fromAbove = target.Bottom + _hand.Height > Bounds.Height;
        var corner = _isRound ? target.Inflate(-target.Width * 0.12) : target;
        var tip = new Point(fromLeft ? corner.Left : corner.Right, fromAbove ? corner.Top : corner.Bottom);
        var (x, y) = (fromLeft ? -1 : 1, fromAbove ? -1 : 1);
        using (context.PushTransform(Matrix.CreateScale(x, y) * Matrix.CreateTranslation(tip.X + x * step, tip.Y + y * step)))
            context.DrawImage(picture, new Rect(_hand));
    }

    private RadialGradientBrush Light(Rect target)
    {
        var radius = _isRound ? LightReach : Math.Max(LightReach, target.Width);
        return new RadialGradientBrush
        {
            Center = new RelativePoint(target.Center, RelativeUnit.Absolute),
            GradientOrigin = new RelativePoint(target.Center, RelativeUnit.Absolute),
            RadiusX = new RelativeScalar(radius, RelativeUnit.Absolute),
            RadiusY = new RelativeScalar(radius, RelativeUnit.Absolute),
            GradientStops = [new GradientStop(new Color(0, _night.R, _night.G, _night.B), 0.4), new GradientStop(new Color(0x6B, _night.R, _night.G, _night.B), 1)],
        };
    }
}
