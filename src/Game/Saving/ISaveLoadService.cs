using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>Writes and reads what lasts beyond a game: the progress of the campaign, the player's record and flags.</summary>
public interface ISaveLoadService : IService
{
    /// <summary>The signed-in player; a guest has no record in the database.</summary>
    User? User { get; }

    IDatabase dbReference { get; }

    /// <summary>Writes the player's record with the present name and experience.</summary>
    void SaveUserDataToDB();

    /// <summary>Reads the record of the player who has signed in into the profile, or makes one for a new player.</summary>
    void LoadUserDataFromDB(User user);

    /// <summary>Marks a mission as done and opens the one after it.</summary>
    void SaveCampaignProgressionData(MissionData mission);

    void SaveNewPLayerName(string newName);

    /// <summary>Lets the player bring in a picture as a flag; tells whether that worked and the new flag's key.</summary>
    void PickFlagImage(Action<bool, string?> onCompleted);
}
