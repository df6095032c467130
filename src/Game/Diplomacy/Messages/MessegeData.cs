using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>One entry of the message log.</summary>
public sealed class MessegeData
{
    public required MessegeType messegeType { get; init; }

    public required int countryFromIndex { get; init; }

    public required int countryToIndex { get; init; }

    public required string messegeText { get; init; }

    /// <summary>Empty when the text does without the sender's name.</summary>
    public string countryFromName { get; init; } = "";

    public string countryToName { get; init; } = "";

    /// <summary>
    /// The whole news, with its marks. A sentence says itself where sender ("{0}") and receiver ("{1}") stand in it,
    /// other texts stand between them. What the adviser says is not about a country.
    /// </summary>
    public string WholeText
    {
        get => field ??= messegeType switch
        {
            MessegeType.Tutorial => messegeText,
            _ when messegeText.Contains("{0}") || messegeText.Contains("{1}") =>
                // Other names stand in it already, and the player may have typed a bracket into one.
                Texts.Capitalise(messegeText.Replace("{0}", Texts.Name(countryFromName)).Replace("{1}", Texts.Name(countryToName))),
            _ => $"{Texts.Escape(countryFromName)} {messegeText} {Texts.Escape(countryToName)}".Trim(),
        };
        init;
    }

    public Sprite? countryFromFlag { get; init; }

    public Sprite? countryToFlag { get; init; }

    /// <summary>The ultimatum that the entry belongs to; 0 if none.</summary>
    public int ultimatumId { get; init; }

    /// <summary>Where it happens; 0 for what has no place.</summary>
    public int provinceIndex { get; init; }

    public required TimeData timeCreated { get; init; }

    /// <summary>The calendar's count of days at that time.</summary>
    public required int dayCreated { get; init; }

    public required MessegeConfig messegeConfig { get; init; }

    /// <summary>The player has opened it, or need not: it does not concern him.</summary>
    public bool isRead { get; set; }

    /// <summary>Whether such a country is its sender or its receiver.</summary>
    public bool IsAbout(Predicate<int> country) => country(countryFromIndex) || country(countryToIndex);
}
