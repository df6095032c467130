using Avalonia.Markup.Xaml;
using Avalonia.Media;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>The outline of a picture, for an icon in any colour: <c>&lt;Border Background="Red" OpacityMask="{ui:Shape UI/icon_flag}" /&gt;</c>.</summary>
public sealed class ShapeExtension(string picture) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider) => new ImageBrush(PictureStore.Bitmap(Sprite.Parse(picture)));
}
