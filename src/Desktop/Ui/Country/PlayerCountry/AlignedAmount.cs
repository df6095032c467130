using System.Globalization;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Fills a whole amount up with the width of a decimal, so that in a column the ones stand under each other.</summary>
public sealed class AlignedAmount : IValueConverter
{
    private const string WidthOfDecimal = "\u2008\u2007";

    public static AlignedAmount Instance { get; } = new();

    public object? Convert(object? value, Type targetType, object? parameter, CultureInfo culture) =>
        value is string amount && !amount.Contains('.') ? amount + WidthOfDecimal : value;

    public object ConvertBack(object? value, Type targetType, object? parameter, CultureInfo culture) =>
        throw new NotSupportedException("A view never changes an amount.");
}
