using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Menu;

public sealed partial class GameData : IGameData
{
    private static readonly string[] _defaultShopPoliticPersons = ["britain_hartwell", "france_beaumarchand", "japan_kurogane"];

    private readonly HashSet<string> _shopPoliticPersons = [];

    private readonly IStaticDataService _staticDataService;
    private ISaveLoadService? _saveLoadService;
    private MapGameController? _mapGameController;
    private CountryConfig? _playerCountryConfig;
    private string _playerName = "";

    public GameData(IStaticDataService staticDataService)
    {
        _staticDataService = staticDataService;
        _walletBackup = new DebouncedSaveScheduler(1, () => WalletCloudBackup.Backup(_walletService, _saveLoadService));
        _walletRetry = new DebouncedSaveScheduler(1, _walletService.SaveImmediate);
        OpenWallet();
        // The menu is already loaded in it.
        gameLanguage = Languages.Chosen;
        isStartArmy = Preferences.GetInt("StartArmy") != 0;
        isRebel = Preferences.GetInt("Rebel", 1) != 0;
        isFirstTimeSpy = Preferences.GetInt("FirstTimeSpy") != 1;
        playerAchievements = Preferences.GetRecord<AchievementList>(AchievementsKey) ?? new AchievementList();
        playerAchievements.countriesAchievementsList.RemoveAll(known => known is null);
        GameComplicationData = staticDataService.GameComplicationDatas[Preferences.GetInt("Complication") == 0 ? 0 : 3];
        RestoreDirectBattleArmies();
        playerStatsService.InitFromLegacy();
        winBattles.Value = playerStatsService.WinBattles;
    }

    public CountryConfig? PlayerCountryConfig
    {
        get => _playerCountryConfig;
        set
        {
            if (!ReferenceEquals(value, _playerCountryConfig))
                _playerCountryConfig = value?.Clone();
        }
    }

    public PeriodType selectedPeriodType { get; set; }

    public Action<string>? OnPlayerNameChanged { get; set; }

    public string playerName
    {
        get => _playerName;
        set
        {
            OnPlayerNameChanged?.Invoke(value);
            _playerName = value;
        }
    }

    public bool firstTimePlater { get; set; }

    public int gameLanguage
    {
        get => Languages.OfPlayer;
        private set => Languages.OfPlayer = value;
    }

    public float currentAppVersion { get; set; }

    public float latestAppVersion { get; set; }

    public bool isStartArmy { get; private set; }

    public bool isRebel { get; private set; }

    public bool isFirstTimeSpy { get; private set; }

    public void Init(ISaveLoadService saveLoadService)
    {
        _saveLoadService = saveLoadService;
        Log.Info($"Loading {gameLanguage}");
    }

    public void InitGame(CountryConfig? countryConfig, MapGameController? mapGameController)
    {
        _mapGameController = mapGameController;
        // The country that is played is this very record: a new name or flag reaches both at once.
        _playerCountryConfig = countryConfig;
    }

    public void Clear()
    {
        SettleGold();
        PlayerCountryConfig = null;
        performanceMultiplier = 1;
        // The government of an ended game must not be asked for its salaries any more.
        _mapGameController = null;
    }

    public void LoadPlayerData(UserDataToSave record)
    {
        playerName = record.userName;
        xP.Value = record.xP;
    }

    public void SaveLocalMainData()
    {
        Preferences.SetString("PlayerName", playerName);
        Preferences.SetFloat("Xp", xP.Value);
    }

    public bool IsFirstTimeUser() => Preferences.GetInt("FirstTimeUser") < 1;

    public void SetFirstTimeUserFalse() => Preferences.SetInt("FirstTimeUser", 1);

    public void SetFinishTutorial() => Preferences.SetInt("FinishedTutorial", 1);

    public void SetGameLanguage(int index)
    {
        gameLanguage = index;
        Preferences.SetInt("Language", index);
        Log.Info($"Loading SetGameLanguage {index}");
    }

    public bool isNewAppVersionAvailable() => currentAppVersion < latestAppVersion;

    public void SetStartArmyBool(bool newValue)
    {
        isStartArmy = newValue;
        Preferences.SetInt("StartArmy", newValue ? 1 : 0);
    }

    public void SetRebelBool(bool newValue)
    {
        isRebel = newValue;
        Preferences.SetInt("Rebel", newValue ? 1 : 0);
    }

    public void SetFirstTimeSpyFalse()
    {
        isFirstTimeSpy = false;
        Preferences.SetInt("FirstTimeSpy", 1);
    }

    public void SetPeriodType(PeriodType periodType) => selectedPeriodType = periodType;

    public void SetShopPoliticPersons(IEnumerable<string>? ids)
    {
        _shopPoliticPersons.Clear();
        if (ids is null)
            return;
        foreach (var id in ids.Where(id => !string.IsNullOrWhiteSpace(id)))
        {
            Log.Info($"SetShopPoliticPersons {id}");
            _shopPoliticPersons.Add(id);
        }
        Log.Info($"[GameData] ShopPoliticPersons updated. Count={_shopPoliticPersons.Count}");
    }

    public void SetDefaultShopPoliticPersons()
    {
        _shopPoliticPersons.Clear();
        _shopPoliticPersons.UnionWith(_defaultShopPoliticPersons);
        Log.Warning("[RemoteConfig] Using DEFAULT shop politic persons");
    }

    public bool IsPoliticPersonInShop(string personId) => _shopPoliticPersons.Contains(personId);

    public IReadOnlyCollection<string> GetAllPersonCollectionList() => _shopPoliticPersons;
}
