/*
 * Draws the playground's field and passes pointer and keys on to it. Render reads the field afresh
 * and keeps nothing between frames, so a repaint is all that is needed to show a change. At and
 * ToField convert between the field, with its origin in the middle of the control, and pixels. The
 * control takes the focus when it is attached or pressed, since keys reach it only then.
 */
using System.Globalization;
using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Input;
using Avalonia.Media;
using Kestrava.Game.Core;
using Kestrava.Workshop.Playground;
using Light = Kestrava.Workshop.Playground.Light;

namespace Kestrava.Desktop.Workshop.Playground;

/// <summary>The field from above. What is in the air stands higher in the picture than its shadow.</summary>
public sealed class FieldPicture : Control
{
    private const double PixelsPerUnit = 40;
    /// <summary>
    /// Height is drawn as a shift upwards: something at height 1 stands 16 pixels above its place
    /// on the ground.
    /// </summary>
    private const double PixelsPerHeight = 16;
    private const double ReachOfLight = 2.2;

    private static readonly IBrush _shadow = new SolidColorBrush(Colors.Black, 0.3);
    private static readonly IPen _sightLine = new Pen(Brushes.Red, 1.5);
    private static readonly IPen _stripe = new Pen(new SolidColorBrush(Colors.White, 0.35), 4);

    private readonly HashSet<Key> _heldKeys = [];

    public FieldPicture()
    {
        Focusable = true;
        ClipToBounds = true;
        FlowDirection = FlowDirection.LeftToRight;
    }

    /// <summary>
    /// Null until a field is the data context; input is then dropped and only the background is
    /// drawn.
    /// </summary>
    private Field? Field => DataContext as Field;

    public override void Render(DrawingContext context)
    {
        context.FillRectangle(Brush("Sunken"), new Rect(Bounds.Size));
        if (Field is not { } field)
            return;
        DrawGrid(context);
        DrawMark(context, At(field.Mark));
        foreach (var light in field.All<Light>())
            DrawLight(context, light);
        // The lowest come first, so that what is higher in the air covers what is below it.
        Look[] looks = [.. field.All<Look>().OrderBy(look => look.Body.Position.Y)];
        foreach (var look in looks)
            DrawLook(context, look);
        // A second pass, so that no look covers the text of another. The text starts 3 pixels
        // below the circle.
        foreach (var look in looks)
            DrawText(context, look.Text(), At(look.Body.Position) + new Point(0, RadiusOf(look) + 3));
        // Particles fade as they age: at an age of 0.25 the opacity is 0.75.
        foreach (var particle in field.All<ParticleSystem>().SelectMany(system => system.Particles))
            context.DrawEllipse(new SolidColorBrush(Colors.Gold, 1 - particle.Age), null, At(particle.Position), 2, 2);
        foreach (var line in field.Lines)
            context.DrawLine(_sightLine, At(line.From), At(line.To));
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Focus();
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        Focus();
        if (e.GetCurrentPoint(this).Properties.IsLeftButtonPressed)
            Field?.Press(ToField(e.GetPosition(this)));
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        // Passed on whether or not a button is down.
        Field?.Drag(ToField(e.GetPosition(this)));
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        Field?.Release();
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        // A key that is held down repeats itself, but was pressed once.
        if (e.Key is >= Key.A and <= Key.Z && _heldKeys.Add(e.Key))
            Field?.PressKey((char)('A' + (e.Key - Key.A)));
    }

    protected override void OnKeyUp(KeyEventArgs e)
    {
        base.OnKeyUp(e);
        // Without this, a key would count as pressed only the first time, because the set would
        // refuse it from then on.
        _heldKeys.Remove(e.Key);
    }

    /// <summary>
    /// Z runs up the picture while pixels run down, hence the minus. In a control of 800 by 600 the
    /// point (1, 2, 1) lands at x = 400 + 40 = 440 and y = 300 - 40 - 32 = 228.
    /// </summary>
    private Point At(Vector3 point) =>
        new(Bounds.Width / 2 + point.X * PixelsPerUnit, Bounds.Height / 2 - point.Z * PixelsPerUnit - point.Y * PixelsPerHeight);

    /// <summary>
    /// Undoes At for points on the ground only, as a pixel does not tell the height. The pixel
    /// (440, 228) from the example above becomes (1, 0, 1.8), not (1, 2, 1).
    /// </summary>
    private Vector3 ToField(Point point) =>
        new((float)((point.X - Bounds.Width / 2) / PixelsPerUnit), 0, (float)((Bounds.Height / 2 - point.Y) / PixelsPerUnit));

    private void DrawGrid(DrawingContext context)
    {
        var pen = new Pen(Brush("Raised"));
        // The remainder makes a line run through the origin in the middle: at a width of 500 the
        // lines start at 10 and go on in steps of 40 through 250.
        for (var x = Bounds.Width / 2 % PixelsPerUnit; x < Bounds.Width; x += PixelsPerUnit)
            context.DrawLine(pen, new Point(x, 0), new Point(x, Bounds.Height));
        for (var y = Bounds.Height / 2 % PixelsPerUnit; y < Bounds.Height; y += PixelsPerUnit)
            context.DrawLine(pen, new Point(0, y), new Point(Bounds.Width, y));
    }

    private void DrawMark(DrawingContext context, Point place)
    {
        var pen = new Pen(Brush("Accent"), 2);
        context.DrawLine(pen, place - new Point(6, 6), place + new Point(6, 6));
        context.DrawLine(pen, place - new Point(6, -6), place + new Point(6, -6));
    }

    private void DrawLight(DrawingContext context, Light light)
    {
        // Transparent at the rim, so the light has no visible edge. Intensity beyond 1 adds
        // nothing, since opacity ends there.
        var glow = new RadialGradientBrush
        {
            GradientStops = [new GradientStop(Colors.LightYellow, 0), new GradientStop(Colors.Transparent, 1)],
            Opacity = Math.Clamp(light.Intensity, 0, 1),
        };
        context.DrawEllipse(glow, null, At(light.Body.Position), ReachOfLight * PixelsPerUnit, ReachOfLight * PixelsPerUnit);
    }

    private void DrawLook(DrawingContext context, Look look)
    {
        var position = look.Body.Position;
        var centre = At(position);
        var radius = RadiusOf(look);
        // On the ground, the shadow would lie exactly beneath the circle. It is drawn before the
        // opacity is pushed, so it doesn't fade with the look.
        if (position.Y > 0)
            context.DrawEllipse(_shadow, null, At(position with { Y = 0 }), radius, radius);
        using var opacity = context.PushOpacity(look.Alpha);
        var colour = new SolidColorBrush(ToColour(look.Colour));
        context.DrawEllipse(look.IsRing ? null : colour, look.IsRing ? new Pen(colour, 2) : null, centre, radius, radius);
        if (look.Texture is { } texture)
            DrawStripes(context, texture, centre, radius);
        if (look.HasFront)
            context.DrawLine(new Pen(Brush("Night"), 3), centre, At(position + look.Body.Forward * look.Body.Radius));
    }

    private static void DrawStripes(DrawingContext context, Texture texture, Point centre, double radius)
    {
        using var clip = context.PushGeometryClip(new EllipseGeometry(new Rect(centre.X - radius, centre.Y - radius, 2 * radius, 2 * radius)));
        var distance = radius / 2;
        // Only the fraction counts, because the stripes repeat after one distance. Offsets of 0.75
        // and 0.5 add up to 1.25, which shifts them by a quarter of it.
        var shift = (texture.Offset.X + texture.Offset.Y) % 1 * distance;
        // Starts one distance early and ends one late, so that the shift leaves no gap at the
        // sides; the clip cuts off the rest.
        for (var x = centre.X - radius - distance + shift; x < centre.X + radius + distance; x += distance)
            context.DrawLine(_stripe, new Point(x, centre.Y - radius), new Point(x, centre.Y + radius));
    }

    private void DrawText(DrawingContext context, string text, Point top)
    {
        var typeface = new Typeface(TextElement.GetFontFamily(this));
        var shown = new FormattedText(text, CultureInfo.InvariantCulture, FlowDirection.LeftToRight, typeface, 12, Brush("QuietText"));
        context.DrawText(shown, top - new Point(shown.Width / 2, 0));
    }

    /// <summary>
    /// In pixels: a body of radius 0.5 at scale 1 gives 20.
    /// </summary>
    private static double RadiusOf(Look look) => look.Body.Radius * look.Scale * PixelsPerUnit;

    private static Color ToColour(Rgba32 colour) => Color.FromArgb(colour.a, colour.r, colour.g, colour.b);

    private IBrush Brush(string key) => (IBrush)this.FindResource(key)!;
}
