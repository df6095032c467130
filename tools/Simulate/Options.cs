using System.Globalization;

namespace Kestrava.Simulate;

/// <summary>Whole numbers that a command takes, each after its name.</summary>
internal static class Options
{
    /// <summary>Puts the given numbers in place of the usual ones; false if one is unknown or no number.</summary>
    public static bool Read(IReadOnlyList<string> arguments, Dictionary<string, int> options)
    {
        for (var i = 0; i < arguments.Count; i += 2)
        {
            if (i + 1 == arguments.Count || !options.ContainsKey(arguments[i])
                || !int.TryParse(arguments[i + 1], CultureInfo.InvariantCulture, out var value))
                return false;
            options[arguments[i]] = value;
        }
        return true;
    }
}
