/*
 * Hands a bound sprite to PictureStore and gives the control the usual bitmap, one way only.
 */
using System.Globalization;
using Avalonia.Data.Converters;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Pictures;

/// <summary>Lets a view bind an Image straight to a window's sprite.</summary>
public sealed class SpriteConverter : IValueConverter
{
    public static SpriteConverter Instance { get; } = new();

    /// <summary>
    /// Null or a value of another type gives null, as does a sprite without a picture.
    /// </summary>
    public object? Convert(object? value, Type targetType, object? parameter, CultureInfo culture) =>
        value is Sprite sprite ? PictureStore.Bitmap(sprite) : null;

    public object ConvertBack(object? value, Type targetType, object? parameter, CultureInfo culture) =>
        throw new NotSupportedException("A view never changes a sprite.");
}
