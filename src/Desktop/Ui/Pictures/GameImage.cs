using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Shows a picture of the game, one that a window holds or a fixed one: <c>&lt;ui:GameImage Shows="{Binding Flag}" /&gt;</c>,
/// <c>&lt;ui:GameImage Shows="UI/resource_money" /&gt;</c>. Styles find it as an Image.
/// </summary>
public class GameImage : Image
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = AvaloniaProperty.Register<GameImage, Sprite?>(nameof(Shows));

    public static readonly StyledProperty<PictureDetail> DetailProperty = AvaloniaProperty.Register<GameImage, PictureDetail>(nameof(Detail));

    // Each picture by itself: set for the whole window, it would hold for its cached panels, too, and take 60 ms for one of them.
    public GameImage() => RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.HighQuality);

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }

    public PictureDetail Detail
    {
        get => GetValue(DetailProperty);
        set => SetValue(DetailProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ShowsProperty || change.Property == DetailProperty)
            Source = Shows is { } sprite ? PictureStore.Bitmap(sprite, Detail) : null;
    }
}
