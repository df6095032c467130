using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Ui.Framework;

/// <summary>A country in a list.</summary>
public interface ICountryRow
{
    /// <summary>As the player reads it.</summary>
    string CountryName { get; }
}

/// <summary>A window that lists countries.</summary>
public interface ICountryList
{
    CountrySearch Search { get; }
}

/// <summary>Finds a country in a list by the letters that the player types one after another.</summary>
public sealed class CountrySearch(IEnumerable<ICountryRow> rows)
{
    private const double SecondsForNextLetter = 1.5;
    private const CompareOptions Loosely = CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace;

    private string _typed = "";
    private double _typedAt = double.NegativeInfinity;

    /// <summary>Raised with the row that is to come into view.</summary>
    public EventList<ICountryRow> OnFound { get; } = new();

    /// <summary>The next letter goes on with the name that was begun.</summary>
    public bool IsGoingOn => Clock.RealTime < _typedAt + SecondsForNextLetter;

    public void Type(string letters)
    {
        _typed = IsGoingOn ? _typed + letters : letters;
        _typedAt = Clock.RealTime;
        if ((rows.FirstOrDefault(row => Begins(row.CountryName)) ?? rows.FirstOrDefault(HasWord)) is { } found)
            Show(found);
    }

    public void Show(ICountryRow row) => OnFound.Raise(row);

    /// <summary>Such as Korea, in the name of its south.</summary>
    private bool HasWord(ICountryRow row) => row.CountryName.Split(' ', '-').Any(Begins);

    private bool Begins(string name) => CultureInfo.InvariantCulture.CompareInfo.IsPrefix(name, _typed, Loosely);
}
