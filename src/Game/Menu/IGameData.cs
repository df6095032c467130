using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Menu;

/// <summary>The player: name, rank, wallet, records and the choices for the next game. It lasts across games and runs.</summary>
public interface IGameData : IPlayedService
{
    /// <summary>
    /// The country chosen for the next game, as a copy: a new name or flag never reaches the shared record. During a
    /// game it is the record of the country that is played.
    /// </summary>
    CountryConfig? PlayerCountryConfig { get; set; }

    GameComplicationData GameComplicationData { get; set; }

    /// <summary>The premium gold. Change it by <see cref="ChangeGold"/>.</summary>
    float Gold { get; }

    /// <summary>The experience. Change it by <see cref="ChangeExperience"/> or <see cref="AddGameSessionXP"/>.</summary>
    ResourceValue xP { get; }

    /// <summary>Empty until the profile is loaded.</summary>
    string playerName { get; set; }

    /// <summary>The player's record was made in this run.</summary>
    bool firstTimePlater { get; set; }

    /// <summary>The number of the language the player reads; it indexes every <see cref="LocalizedText"/>.</summary>
    int gameLanguage { get; }

    /// <summary>The tickets for direct battles.</summary>
    ResourceValue battle { get; }

    ResourceValue battleStars { get; }

    ResourceValue badge { get; }

    ResourceValue battlePlayed { get; }

    /// <summary>The units that the player may field in a direct battle, in the order they were unlocked.</summary>
    IReadOnlyList<ArmyUnit> directBattleAvailableArmyTypes { get; }

    float currentAppVersion { get; set; }

    float latestAppVersion { get; set; }

    /// <summary>The next game starts with armies in place.</summary>
    bool isStartArmy { get; }

    /// <summary>Rebels may rise in the next game.</summary>
    bool isRebel { get; }

    /// <summary>The won battles on the map, as the statistics count them.</summary>
    ResourceValue winBattles { get; }

    /// <summary>The hint for the first spy has not been shown yet.</summary>
    bool isFirstTimeSpy { get; }

    /// <summary>The period of the game that is played or being set up.</summary>
    PeriodType selectedPeriodType { get; set; }

    /// <summary>The best prestige that the player has reached with each country in each period.</summary>
    AchievementList playerAchievements { get; }

    /// <summary>Called with the new name while <see cref="playerName"/> still gives the old one.</summary>
    Action<string>? OnPlayerNameChanged { get; set; }

    PlayerStatsService playerStatsService { get; }

    /// <summary>Raised with the new amount after every change of the gold.</summary>
    EventList<float> OnGoldChanged { get; }

    /// <summary>Binds the game that begins, on the map or on the battle grid, and places the player among the ranks.</summary>
    void InitGame(CountryConfig? countryConfig, MapGameController? mapGameController);

    /// <summary>
    /// Adds or spends gold, on the disk too. Spending more than there is changes nothing, so ask <see cref="Gold"/> before you give
    /// something for it.
    /// </summary>
    void ChangeGold(float count, bool addOrMinus);

    /// <summary>All gold that was ever spent in games on the map, in hundredths: each saved game notes it.</summary>
    long SpentGoldUnits { get; }

    /// <summary>The number under which the next purchase that brings gold is to be noted and received.</summary>
    long NextPurchase { get; }

    /// <summary>
    /// Puts the gold of a purchase into the wallet, on the disk too, and only once however often it is called with the
    /// same number. So whoever notes number and amount together with the payment can finish the purchase after a crash.
    /// </summary>
    /// <param name="goods">The worth in gold of what comes with it into the running game: so much comes back if the game is broken off before it is saved.</param>
    /// <returns>False while the disk does not have it: keep the note then.</returns>
    bool ReceivePurchase(long number, float amount, float goods = 0);

    /// <summary>Adds at most 200 at once; taking away has no limit.</summary>
    void ChangeExperience(float count, bool addOrMinus);

    /// <summary>Takes name and experience from the stored record.</summary>
    void LoadPlayerData(UserDataToSave record);

    /// <summary>Rewards something done in the game; this may bring a new rank.</summary>
    void AddGameSessionXP(XPType xPType);

    void Init(ISaveLoadService saveLoadService);

    /// <summary>Keeps name and experience in the preferences too.</summary>
    void SaveLocalMainData();

    bool IsFirstTimeUser();

    void SetFirstTimeUserFalse();

    void SetFinishTutorial();

    void SetGameLanguage(int index);

    /// <summary>Adds or takes tickets without a bound, so ask <see cref="battle"/> first. The next three do the same.</summary>
    void ChangeBattle(float count, bool addOrMinus);

    void ChangeBadge(float count, bool addOrMinus);

    void ChangeBattlePlayed(float count, bool addOrMinus);

    void ChangeBattleStarts(float count, bool addOrMinus);

    bool IsDirectBattleArmyOpen(ArmyUnit armyUnitType);

    void AddDirectBattleArmyType(ArmyUnit armyUnitType);

    bool isNewAppVersionAvailable();

    void SetReviewProposeCompleted();

    bool IsNeedAskToReview();

    void SetStartArmyBool(bool newValue);

    void SetRebelBool(bool newValue);

    void RegisterConquireCountries();

    void RegisterConquireProvinces();

    void RegisterWinBattles();

    void RegisterWinTacticBattles();

    void SetFirstTimeSpyFalse();

    void SetPeriodType(PeriodType periodType);

    /// <summary>Remembers the prestige if it is the best yet with this country in this period.</summary>
    void SaveAchievement(string countryName, int period, float prestigeScore);

    /// <summary>What the battles of this game have made of their difficulty: 1 at its start.</summary>
    float performanceMultiplier { get; set; }

    /// <summary>Battles grow harder with each one won and easier with each one lost.</summary>
    void RegisterBattleResult(bool isWin);

    /// <summary>The factor by which battles are harder than the easiest difficulty.</summary>
    float GetFinalComplaxity();

    /// <summary>Replaces the politicians whom every player may hire for gold.</summary>
    void SetShopPoliticPersons(IEnumerable<string>? ids);

    bool IsPoliticPersonInShop(string personId);

    void SetDefaultShopPoliticPersons();

    IReadOnlyCollection<string> GetAllPersonCollectionList();
}
