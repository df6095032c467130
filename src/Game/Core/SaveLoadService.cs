/*
 * Keeps nothing between runs: loading gives null, so a caller such as LoadProgressState makes a
 * fresh progress record, and saving the player's data returns without any effect.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Menu.Profile;

namespace Kestrava.Game.Core;

public sealed class SaveLoadService(
    IGameData gameData,
    ICountryAIService countryAI,
    IPersistentProgressService progress,
    ITaskService tasks,
    IDiplomacyService diplomacy) : ISaveLoadService
{
    public PlayerProgress? LoadProgress() => null;

    public UserDataToSave? userDataToSave { get; private set; }

    public void SaveUserDataToDB(bool isPurchase, PurchaseData? purchaseData)
    {
    }
}
