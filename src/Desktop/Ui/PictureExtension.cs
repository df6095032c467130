/*
 * Resolves a "category/key" name to a bitmap when the markup asks for its value.
 */
using Avalonia.Markup.Xaml;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>A fixed picture of a view: <c>Source="{ui:Picture UI/resource_money}"</c>.</summary>
public sealed class PictureExtension(string name) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider)
    {
        var parts = name.Split('/');
        var sprite = new Sprite(Enum.Parse<SpriteCategory>(parts[0]), parts[1]);
        // A wrong name fails here with its text instead of leaving an empty picture.
        return PictureStore.Bitmap(sprite) ?? throw new ArgumentException($"There is no picture \"{name}\".");
    }
}
