/*
 * Keeps the player's record in step with the profile in _gameData. LoadProgress has to run first,
 * since it sets dbReference; without a database or a connection, loading only initialises the
 * profile. Saving changes the record in memory at once and leaves the database write to
 * _profileSave, which calls WriteProfile.
 */
using Kestrava.Engine;
using Kestrava.Game.Menu.Profile;
using Kestrava.Game.Online;

namespace Kestrava.Game.Core;

// The player's record in the database.
public sealed partial class SaveLoadService
{
    private const string NameOfNewPlayers = "Player";

    // Experience comes in small steps, several in a second.
    private readonly DebouncedSaveScheduler _profileSave;

    public User? User { get; set; }

    public IDatabase? dbReference { get; private set; }

    public UserDataToSave? userDataToSave { get; private set; }

    public void SaveUserDataToDB(bool isPurchase, PurchaseData? purchaseData)
    {
        // A guest, or a player whose record is not loaded yet, is skipped; callers that make a
        // record must therefore set userDataToSave first.
        if (User is null || userDataToSave is not { } record)
            return;
        record.xP = (int)_gameData.xP.Value;
        record.userName = _gameData.playerName;
        record.isBuyer = isPurchase;
        record.purchaseData = isPurchase ? purchaseData : null;
        _profileSave.Schedule();
    }

    public void LoadUserDataFromDB(string userId, bool internetEnable)
    {
        Log.Info("LoadUserDataFromDB");
        _gameData.Init(this);
        if (!internetEnable || dbReference is not { } database)
            return;
        try
        {
            // Null means the player has no record yet; a record that cannot be read throws instead
            // and is rebuilt from the local preferences.
            if (database.Read<UserDataToSave>(PathOf(userId)) is { } record)
                Take(record);
            else
                FirstTimeCreateUserData();
        }
        catch (InvalidDataException exception)
        {
            Log.Error($"Failed to retrieve user data: {exception.Message}");
            Take(RecordFromPreferences());
            SaveUserDataToDB(isPurchase: false, purchaseData: null);
        }
    }

    public void SaveNewPLayerName(string newName)
    {
        _gameData.playerName = newName;
        _gameData.SaveLocalMainData();
        if (Device.IsNetworkReachable)
            SaveUserDataToDB(isPurchase: false, purchaseData: null);
    }

    private static string PathOf(string userId) => $"users/{userId}";

    private static UserDataToSave RecordFromPreferences() => new()
    {
        userName = Preferences.GetString("PlayerName", NameOfNewPlayers),
        xP = (int)Preferences.GetFloat("Xp"),
    };

    private void Take(UserDataToSave record)
    {
        // Set before LoadPlayerData, which receives this service and can read the record from it.
        userDataToSave = record;
        _gameData.LoadPlayerData(this);
        Log.Info($"User data retrieved successfully: {record.userName}");
    }

    private void FirstTimeCreateUserData()
    {
        Log.Info("First-time user, saving initial data.");
        userDataToSave = new UserDataToSave();
        _gameData.firstTimePlater = true;
        _gameData.playerName = NameOfNewPlayers;
        SaveUserDataToDB(isPurchase: false, purchaseData: null);
    }

    private void WriteProfile()
    {
        // Checked again because the scheduler calls this after the save was asked for, and User
        // may have changed since.
        if (User is not null && userDataToSave is not null)
            dbReference?.Write(PathOf(User.UserId), userDataToSave);
    }
}
