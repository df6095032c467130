using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Diplomacy;

/// <summary>
/// What countries do to and with each other. Countries are told by their index. Every act tests for itself whether it is
/// still possible; if it is the player's, he is told why not. A price that a computer country lacks does not stop it.
/// </summary>
public interface IDiplomacyService : IPlayedService
{
    EventList OnPlayerAllianceSign { get; }

    EventList<int> OnPlayerWarDeclare { get; }

    EventList OnPlayerPeaceSign { get; }

    EventList OnAnyPeaceSign { get; }

    OrganizationService Organizations { get; }

    void Init(GameWorld world);

    bool IsPlayerCountry(int countryIndex);

    // What acts cost

    /// <summary>What an act takes from a country.</summary>
    IReadOnlyList<ResourceValueSimple> GetPrice(DiplomacyActionType action, ICountry payer);

    /// <summary>What an act costs the player, and whether he can pay it.</summary>
    Permission GetPlayerPermission(DiplomacyActionType action);

    /// <summary>The same for a proposal of peace, which the enemy always accepts if it is bribed.</summary>
    Permission GetPeacePermission(bool isBribe);

    /// <summary>What the player may expect of an act toward another country.</summary>
    ActOutlook GetOutlook(DiplomacyActionType act, ICountry to);

    /// <summary>What it costs the player to ask for money, and whether he can pay it.</summary>
    Permission GetAskMoneyPermission();

    /// <summary>How likely a country gives the player so much money, in percent.</summary>
    int GetAskMoneyChance(ICountry to, float amount);

    /// <summary>Whether a country buys a province of the player's at this price.</summary>
    Permission CanSellProvince(ICountry buyer, Province province, int price);

    /// <summary>The most that anybody pays for a province.</summary>
    int GetHighestPrice(Province province);

    // War and peace

    /// <summary>The countries that a country is at war with; nothing for one at peace and for rebels.</summary>
    IReadOnlyList<int>? GetCountryDiplomacyWarList(int selectedCountryIndex);

    /// <summary>Whether a country may declare war on another now.</summary>
    Permission CanDeclareWar(int countryFromDeclareIndex, int countryToDeclareIndex);

    /// <summary>Declares war. False if it could not.</summary>
    /// <param name="isRebel">A movement rises: its war costs it nothing.</param>
    /// <param name="isAbleToCallAlliance">The allies of both sides are called.</param>
    bool DeclareWar(int countryFromDeclareIndex, int countryToDeclareIndex, bool isRebel = false, bool isAbleToCallAlliance = true);

    /// <summary>What it costs the player to declare these wars: for certain, and if all allies of the enemies join.</summary>
    (float Certain, float Most) GetStabilityLossOfWars(IEnumerable<int> enemies);

    /// <summary>Puts two countries at war that have been so before the game began.</summary>
    void ContinueWar(int oneIndex, int otherIndex);

    /// <summary>Lets a computer country propose a peace on terms of its own.</summary>
    void ProposePieceAI(int proposeFromCountryIndex, int proposeToCountryIndex);

    /// <summary>Ends the war of the lessons: both answers sign the peace.</summary>
    void OfferPeaceOfLesson(int enemy, PeaceProposition terms);

    /// <summary>The most money that the player can demand for peace; nothing as long as he holds none of the enemy's land.</summary>
    int GetMostMoneyOfPeace(ICountry enemy, bool isBribe);

    /// <summary>Who fights on against the player when he has made peace with the enemy, whose satellites go home with it.</summary>
    IReadOnlyList<ICountry> GetEnemiesAfterPeace(ICountry enemy);

    void PlayerProposePiece(int countryTo, PeaceProposition terms, bool isBribe);

    /// <summary>The provinces of a country that its enemy holds.</summary>
    IReadOnlyList<Province> GetOccupatedByEnemyProvincesList(int countryIndex, int enemyCountryIndex);

    // Treaties

    void OpenEmbassy(int offerCountryIndex, int toCountryIndex);

    /// <param name="isBribe">Paid for in gold, and certain.</param>
    void OfferAlliance(int offerCountryIndex, int toCountryIndex, bool isBribe = false);

    void CencelAlliance(int subjectCountryIndex, int allianceCountryIndex);

    void OfferPact(int offerCountryIndex, int toCountryIndex);

    void CencelPact(int offerCountryIndex, int toCountryIndex);

    void OfferSattelization(int offerCountryIndex, int toCountryIndex);

    /// <summary>How likely a country is to become the other's satellite, in percent.</summary>
    int GetSattelizationChance(int offerCountryIndex, int toCountryIndex);

    /// <summary>Ends the bond of satellite and patron, whichever of them acts.</summary>
    void CencelSatelization(int offerCountryIndex, int toCountryIndex);

    // Other acts

    /// <param name="gestureType">Respect, deference, protest or insult.</param>
    void MakeGesture(DiplomacyActionType gestureType, int offerCountryIndex, int toCountryIndex);

    void ConductLeaderBilateralMeeting(int organizerCountryIndex, int targetCountryIndex);

    /// <param name="eventType">A conference or a summit.</param>
    void ConductInternationalEvent(DiplomacyActionType eventType, int organizerCountryIndex);

    /// <summary>The meetings after which their organizers must still wait, for a saved game.</summary>
    List<InitiativeSaveData> GetInitiatives();

    void RestoreInitiatives(IEnumerable<InitiativeSaveData> saved);

    void HumanitarianDiplomaticAction(int offerCountryIndex, int toCountryIndex);

    void SendMoney(int countryFrom, int countryTo, float sendMoneyCount);

    void AskMoney(int countryFrom, int countryTo, float askMoneyCount);

    void ProposeSellProvince(int countryFrom, int countryTo, Province provinceForSell, int provincePrice);

    /// <param name="spyActionType">Any mission if none is given.</param>
    void SpyDiplomaticAction(int offerCountryIndex, int toCountryIndex, SpyActionType? spyActionType = null);

    /// <summary>Carries out the mission of saboteurs whose time has come.</summary>
    /// <param name="place">Where they are: a building there is the first to go.</param>
    void DoSpyMission(ICountry from, ICountry to, SpyActionType action, Province? place = null);

    // Ultimatums

    /// <summary>Those that wait for an answer, and those answered this month.</summary>
    IReadOnlyList<UltimatumData> ActiveUltimatums { get; }

    /// <summary>Raised with the number of an ultimatum that was sent, answered or has run out.</summary>
    EventList<int> OnUltimatumStatusChanged { get; }

    /// <summary>Sends a demand, if that is possible; then it is charged and runs for two months at least.</summary>
    bool TrySendUltimatum(UltimatumData ultimatum);

    bool HasActiveUltimatum(int issuerCountryIndex, int targetCountryIndex);

    /// <summary>The same in either direction.</summary>
    bool HasAnyActiveUltimatumBetween(int countryAIndex, int countryBIndex);

    /// <summary>What a demand costs; the player pays double for one that comes too soon.</summary>
    Permission GetUltimatumPermission(UltimatumDemandType demandType, int issuerCountryIndex, int targetCountryIndex);

    /// <summary>Whether the issuer could declare war if he were refused, once he has paid for the demand.</summary>
    Permission CanCarryOutUltimatum(UltimatumDemandType demandType, int issuerCountryIndex, int targetCountryIndex);

    /// <summary>How likely the target seems to bow, from 0 to 1. An ultimatum carries this to the target, whose answer starts from it.</summary>
    float EstimateUltimatumAcceptChance(UltimatumData ultimatum);

    /// <summary>How likely the target really bows, from 0 to 1, if the ultimatum is sent now.</summary>
    float GetUltimatumAcceptChance(UltimatumData ultimatum);

    /// <summary>How much earlier ultimatums turn the target against a new one, from 0 to 1.</summary>
    float GetUltimatumAcceptanceMemoryPenalty01(int issuerCountryIndex, int targetCountryIndex);

    /// <summary>The target has bowed to an ultimatum of the issuer in the last three years.</summary>
    bool HasGivenIn(int issuerCountryIndex, int targetCountryIndex);

    /// <summary>Lets the player answer an ultimatum or look at it. False if there is nothing to show.</summary>
    bool TryHandleUltimatumMessageClick(int ultimatumId);

    /// <summary>The month in which a time of so many months runs out, such as "05/2025".</summary>
    string FormatDeadline(int months);

    DiplomacyUltimatumSaveData GetUltimatumSaveData();

    void LoadUltimatumSaveData(DiplomacyUltimatumSaveData? saveData);

    // Countries

    CountrySizeStatus GetCountryStatus(int provincesCount);

    string GetCountryStatusName(CountrySizeStatus status);

    /// <summary>Sets every country's size by the land it has now.</summary>
    void UpdateCountryStatus();

    /// <summary>The land of a country and its allies.</summary>
    int GetCountryWithAllayProvincesCount(int countryIndex);

    /// <summary>What it costs the player to found a country, and whether he can pay it.</summary>
    Permission GetFoundingPermission();

    /// <summary>Founds a country on some of the player's land.</summary>
    /// <param name="isForGold">It is paid for in gold; otherwise the player has already given something else for it.</param>
    void CreateNewCountry(NewCountry plan, bool isForGold = false);

    /// <summary>Lets a rebel movement rise in a province of a country. Nothing if none can.</summary>
    CountryAI? CreateNewCountryWithoutProvinces(MapCountry country, Province province);

    /// <summary>Lets a movement become a country on the land that it holds. Its former owner does not take it well.</summary>
    void SetIndependent(CountryAI rebels);

    /// <summary>Whether the country is of a size to fall apart when its stability is gone.</summary>
    bool MayFallApart(ICountry country);

    /// <summary>A part of a country that has lost all patience breaks away.</summary>
    void RevoltDevideCountry(ICountry country);

    /// <summary>Asks a country to join the player's as a whole.</summary>
    void OfferAccession(int toCountryIndex);

    /// <summary>Whether a country may take the name; if not, the player is told why.</summary>
    bool IsNameCountryUnique(string name);

    /// <summary>Changes a country's form of government.</summary>
    /// <param name="isInit">The country is being founded, so that nobody abroad minds.</param>
    void SetGovernmentType(int countryIndex, GovernmentType selectedGovType, bool isInit);

    /// <summary>What a country of this influence loses of it each month.</summary>
    float GetMonthlyDecay(float currentInfluence);

    /// <summary>What an event gives or takes, times its weight of at most 3.</summary>
    float GetDelta(DiplomaticInfluenceEventType eventType, float modifier);
}
