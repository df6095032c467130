using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

/// <summary>What countries do to and with each other.</summary>
public interface IDiplomacyService : IPlayedService
{
    IReadOnlyList<UltimatumData> ActiveUltimatums { get; }

    /// <summary>Raised with the number of an ultimatum that was answered, has run out or was taken back.</summary>
    EventList<int> OnUltimatumStatusChanged { get; }

    void Init(GameWorld world);

    bool IsPlayerCountry(int countryIndex);

    /// <summary>The countries that a country is at war with; nothing for one at peace and for rebels.</summary>
    IReadOnlyList<int>? GetCountryDiplomacyWarList(int selectedCountryIndex);

    /// <summary>Whether a country may declare war on another now.</summary>
    Permission CanDeclareWar(int countryFromDeclareIndex, int countryToDeclareIndex);

    /// <summary>Declares war, if that is allowed; the player is told why it is not.</summary>
    bool DeclareWar(int countryFromDeclareIndex, int countryToDeclareIndex);

    /// <summary>Lets a rebel movement rise in a province of a country. Nothing if none can.</summary>
    CountryAI? CreateNewCountryWithoutProvinces(MapCountry country, Province province);

    CountrySizeStatus GetCountryStatus(int provincesCount);

    string GetCountryStatusName(CountrySizeStatus status);

    /// <summary>Sets every country's size by the land it has now.</summary>
    void UpdateCountryStatus();

    /// <summary>What a country of this influence loses of it each month.</summary>
    float GetMonthlyDecay(float currentInfluence);

    /// <summary>What an event gives or takes, times its weight of at most 3.</summary>
    float GetDelta(DiplomaticInfluenceEventType eventType, float modifier);

    /// <summary>Whether a country may take the name; if not, the player is told why.</summary>
    bool IsNameCountryUnique(string name);

    /// <summary>Changes a country's form of government.</summary>
    /// <param name="isInit">The country is being founded, so that nobody abroad minds.</param>
    void SetGovernmentType(int countryIndex, GovernmentType selectedGovType, bool isInit);

    /// <summary>Lets the player answer an ultimatum or look at it. False if there is nothing to show.</summary>
    bool TryHandleUltimatumMessageClick(int ultimatumId);
}
