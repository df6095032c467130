using Kestrava.Game.Menu.Profile;
using Kestrava.Game.Online;

namespace Kestrava.Game.Core;

/// <summary>Writes and reads games, campaign progress and the player record.</summary>
public interface ISaveLoadService : IService
{
    /// <summary>The signed-in player; a guest has no record in the database.</summary>
    User? User { get; set; }

    IDatabase? dbReference { get; }

    /// <summary>The player's record, once sign-in has read or made it.</summary>
    UserDataToSave? userDataToSave { get; }

    /// <summary>The stored progress record, or nothing.</summary>
    PlayerProgress? LoadProgress();

    /// <summary>Writes the player's record with the present name and experience.</summary>
    void SaveUserDataToDB(bool isPurchase, PurchaseData? purchaseData);

    /// <summary>Reads the player's record into the profile, or makes one for a new player.</summary>
    void LoadUserDataFromDB(string userId, bool internetEnable);

    /// <summary>Marks a mission as done and opens the one after it.</summary>
    void SaveCampaignProgressionData(MissionData mission);

    void SaveNewPLayerName(string newName);

    /// <summary>Lets the player bring in a picture as a flag; tells whether that worked and the new flag's key.</summary>
    void PickFlagImage(Action<bool, string?> onCompleted);
}
