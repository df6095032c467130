using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Kestrava.Desktop.Tactical;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A unit in the colours of the battlefield, on its ground: <c>&lt;ui:UnitScene Shows="{Binding Picture}" Foot="24" /&gt;</c>.
/// It covers the room that it is given and fades into the tile below it, at its foot or, with IsBeside, towards a name beside it.
/// </summary>
public sealed class UnitScene : Control
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = GameImage.ShowsProperty.AddOwner<UnitScene>();

    public static readonly StyledProperty<double> FootProperty = AvaloniaProperty.Register<UnitScene, double>(nameof(Foot));

    public static readonly StyledProperty<bool> IsBesideProperty = AvaloniaProperty.Register<UnitScene, bool>(nameof(IsBeside));

    private static readonly Lazy<Dictionary<string, ArmyTypeId>> _branches = new(() =>
        AllServices.Container.Get<IStaticDataService>().AllStaticArmyDictionary.Values
            .DistinctBy(model => model.imageKey)
            .ToDictionary(model => model.imageKey, model => model.armyBaseUnit.ArmyTypeId));

    private SceneLook? _look;
    private Bitmap? _picture;
    private bool _isAwaiting;

    static UnitScene() => AffectsArrange<UnitScene>(ShowsProperty, FootProperty, IsBesideProperty, FlowDirectionProperty);

    public UnitScene() => RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.HighQuality);

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }

    /// <summary>The room for texts at the lower edge.</summary>
    public double Foot
    {
        get => GetValue(FootProperty);
        set => SetValue(FootProperty, value);
    }

    public bool IsBeside
    {
        get => GetValue(IsBesideProperty);
        set => SetValue(IsBesideProperty, value);
    }

    // Units look the same way in every language.
    protected override bool BypassFlowDirectionPolicies => true;

    public override void Render(DrawingContext context)
    {
        if (_picture is not null)
            context.DrawImage(_picture, new Rect(Bounds.Size));
    }

    protected override Size MeasureOverride(Size availableSize) => default;

    protected override Size ArrangeOverride(Size finalSize)
    {
        var look = LookFor(finalSize);
        if (look == _look)
            return finalSize;
        // While the window is being resized, the old picture is stretched.
        if (look?.Shows != _look?.Shows)
            _picture = null;
        _look = look;
        InvalidateVisual();
        if (!_isAwaiting)
            AskForPicture();
        return finalSize;
    }

    private SceneLook? LookFor(Size size)
    {
        var scale = GameCanvas.PixelsPerUnit(this);
        var pixels = new SKSizeI((int)Math.Round(size.Width * scale), (int)Math.Round(size.Height * scale));
        if (Shows is not { } sprite || pixels.Width < 1 || pixels.Height < 1)
            return null;
        var fade = !IsBeside ? SceneFade.Down : FlowDirection == FlowDirection.LeftToRight ? SceneFade.Right : SceneFade.Left;
        return new SceneLook(sprite, _branches.Value.GetValueOrDefault(sprite.Key, ArmyTypeId.Land), pixels, (float)scale, (float)Foot, fade);
    }

    private void AskForPicture()
    {
        if (_look is not { } look)
            return;
        _isAwaiting = true;
        PaintedScenes.Ask(look, picture =>
        {
            _isAwaiting = false;
            // Something else is wanted by now.
            if (look != _look)
            {
                AskForPicture();
                return;
            }
            _picture = picture;
            InvalidateVisual();
        });
    }
}
