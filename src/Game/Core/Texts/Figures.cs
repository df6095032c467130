using System.Globalization;

namespace Kestrava.Game.Core;

/// <summary>Numbers as the player reads them. Halves are rounded to the even neighbour.</summary>
public static class Figures
{
    private const float LargestDecimal = 1e28f;
    private const float SevenDigits = 1e7f;

    /// <summary>As it is, in at most seven digits: 2.5, 0.3333333.</summary>
    public static string Short(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>Without its fraction, which is cut off. As a decimal of seven digits, 0.57 times 100 is 57 and not 56.</summary>
    public static string Whole(float value) => MathF.Abs(value) < SevenDigits
        ? decimal.Truncate((decimal)value).ToString(CultureInfo.InvariantCulture)
        : MathF.Truncate(value).ToString("F0", CultureInfo.InvariantCulture);

    /// <summary>The number that <see cref="Rounded"/> writes, for what is paid as it is shown. What is no number counts as nothing.</summary>
    public static float Round(float value, int decimals) =>
        MathF.Abs(value) < LargestDecimal ? (float)Math.Round((decimal)value, decimals) : float.IsFinite(value) ? value : 0;

    /// <summary>With at most the given number of decimals: one decimal makes 1.96 to 2.0 and leaves 2 as it is.</summary>
    public static string Rounded(float value, int decimals) =>
        MathF.Abs(value) < LargestDecimal ? Math.Round((decimal)value, decimals).ToString(CultureInfo.InvariantCulture) : Short(value);

    /// <summary>With at most the given number of decimals and no zeros at its end.</summary>
    public static string Trimmed(float value, int decimals) =>
        Rounded(value, decimals) is var text && text.Contains('.') && !text.Contains('E') ? text.TrimEnd('0').TrimEnd('.') : text;

    /// <summary>Rounds the parts of a total so that they add up to it as the player reads it: the largest takes what the others leave over.</summary>
    public static float[] RoundTogether(float total, IEnumerable<float> parts, int decimals)
    {
        var rounded = parts.Select(part => Round(part, decimals)).ToArray();
        if (rounded.Length > 0)
        {
            var largest = Array.IndexOf(rounded, rounded.MaxBy(MathF.Abs));
            rounded[largest] = Round(rounded[largest] + Round(total, decimals) - rounded.Sum(), decimals);
        }
        return rounded;
    }

    /// <summary>What a month brings or takes in money: large amounts lose their fraction, smaller ones keep one decimal and the smallest two.</summary>
    public static float Budget(float amount) => amount switch
    {
        >= 10 => MathF.Truncate(amount),
        > 0.1f => Round(amount, 1),
        _ => Round(amount, 2),
    };

    /// <summary>Inhabitants, given in thousands, as provinces count them: 0.43m.</summary>
    public static string People(float thousands) => Trimmed(thousands / 1000, 3) + "m";

    /// <summary>How long to wait, in hours, minutes and seconds.</summary>
    public static string Time(TimeSpan time) => $"{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}";

    /// <summary>Recruits beside the number of units that the country can have. What is nearly one recruit does not count as one yet.</summary>
    public static string Recruits(float value, int mostUnits) => $"{(value is > 0.9f and < 1 ? "0.9" : Rounded(value, 1))}/{mostUnits}";

    /// <summary>An amount of money, short enough for any bar: 12.3k, 640, 2.5.</summary>
    public static string Money(float value) => value switch
    {
        >= 1000 => Rounded(MathF.Truncate(value) / 1000, 1) + "k",
        >= 10 => Whole(value),
        _ => Rounded(value, 1),
    };
}
