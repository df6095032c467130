using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>Writes and reads what lasts beyond a run of the program: saved games, the progress of the campaign, the player's record and flags.</summary>
public interface ISaveLoadService : IService
{
    /// <summary>The slots in which the player can save, from 1 on.</summary>
    const int SlotCount = 4;

    /// <summary>The signed-in player; a guest has no record in the database.</summary>
    User? User { get; }

    IDatabase dbReference { get; }

    ClientPrefs ClientPrefs { get; }

    /// <summary>The state of a game among the preferences, if one was put there.</summary>
    PlayerProgress? LoadProgress();

    /// <summary>A game is being written.</summary>
    bool IsSaving { get; }

    /// <summary>Saves the running game: the autosave, or a slot of the player's from 1 on. The task ends when the file stands or cannot.</summary>
    Task<SaveResult> SaveAllData(MapGameController playerCountry, bool autoSave, int playerSaveSlot);

    /// <summary>The game can be had again as it is now: nothing has happened since it was saved or loaded.</summary>
    bool IsSaved(MapGameController playerCountry);

    /// <summary>
    /// Saves unless the player has switched that off, or would lose another game for it: because he has hardly begun this one,
    /// or without having been told.
    /// </summary>
    Task<SaveResult> AutoSaveAllData(MapGameController playerCountry);

    /// <summary>
    /// Saves what would be lost, as the program is ended from outside and nobody can be asked. No other game gives way to it. The
    /// file stands when this returns.
    /// </summary>
    void SaveUnasked(MapGameController playerCountry);

    /// <summary>All saved games, the player's own first, without their lists: <see cref="ReadFile"/> gives one that can be played.</summary>
    List<MapData> LoadGame();

    /// <summary>
    /// Reads a saved game from any place, to be played at once. Nothing if that cannot be done; then there is a refusal to
    /// show to the player.
    /// </summary>
    MapData? ReadFile(string path, out string refusal);

    /// <summary>Puts the map back as a saved game tells it.</summary>
    void ReadAndLoadDataFromSave(MapData mapData);

    bool IsAnySaveFolder();

    /// <summary>Deletes a save of the list.</summary>
    void DeleteSave(string path);

    /// <summary>Writes the player's record with the present name and experience.</summary>
    void SaveUserDataToDB();

    /// <summary>Reads the record of the player who has signed in into the profile, or makes one for a new player.</summary>
    void LoadUserDataFromDB(User user);

    /// <summary>How the missions of a country stand, in their order.</summary>
    IReadOnlyList<MissionStep> GetRoad(CountryCompaignData country);

    /// <summary>Marks a mission as done and opens the one after it. False if that could not be stored.</summary>
    bool SaveCampaignProgressionData(MissionData mission);

    void SaveNewPLayerName(string newName);

    /// <summary>Lets the player bring in a picture as a flag; tells whether that worked and the new flag's key.</summary>
    void PickFlagImage(Action<bool, string?> onCompleted);
}
