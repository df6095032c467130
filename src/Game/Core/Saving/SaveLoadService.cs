/*
 * Joins the scheduler to WriteProfile and, in LoadProgress, reads the campaign data and creates
 * the database that profile loading needs; the null it returns makes LoadProgressState start a new
 * progress record.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;

namespace Kestrava.Game.Core;

public sealed partial class SaveLoadService : ISaveLoadService
{
    private readonly IGameData _gameData;

    public SaveLoadService(IGameData gameData)
    {
        _gameData = gameData;
        _profileSave = new DebouncedSaveScheduler(1, WriteProfile);
    }

    public PlayerProgress? LoadProgress()
    {
        CampaignSaveData = LoadCampaignData();
        dbReference = new LocalDatabase();
        return null;
    }
}
