using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ai;

/// <summary>All countries that the computer plays.</summary>
public interface ICountryAIService : IPlayedService
{
    /// <summary>Rebel movements too, in the order in which they came.</summary>
    IReadOnlyList<CountryAI> CountryAIList { get; }

    bool IsPlayerCountry(int countryIndex);

    /// <summary>The country of that index, the player's too, or nothing.</summary>
    ICountry? GetCountry(int countryIndex);

    /// <summary>The computer country of that index; nothing for the player's.</summary>
    CountryAI? GetCountryAI(int countryIndex);

    /// <summary>The rebel movements that fight against a country.</summary>
    IReadOnlyList<CountryAI> GetRebelsIn(int countryIndex);

    /// <summary>Some of its provinces lie near the player's.</summary>
    bool IsCountryCloseToPlayer(int countryIndex);

    /// <summary>Gives every country of a new game but the player's a leader.</summary>
    void Init(GameWorld world);

    /// <summary>Puts a single country under the computer's lead; nothing if that fails.</summary>
    CountryAI? InitCoutryAI(int countryIndex, bool isRebel = false, bool afterSave = false, CountryConfig? initCountryConfig = null);

    /// <summary>The country has land, but is so small that nobody plays it.</summary>
    bool IsLeftOut(int countryIndex);

    /// <summary>Puts a country that was left out under the computer's lead, since the player wants something of it.</summary>
    void BringIn(int countryIndex);

    /// <summary>Brings the countries of a saved game back. Each is then restored from its own data.</summary>
    void InitAfterSave(GameWorld world, IReadOnlyList<CountryData?>? countriesWithAI);

    /// <summary>Lets each country of a saved game go on in war or peace.</summary>
    void SetWarBehaviourIfHaveWar();

    /// <summary>Removes a country that has been destroyed.</summary>
    void DeleteCountryAI(int countryIndex);
}
