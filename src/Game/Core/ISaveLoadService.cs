using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Menu.Profile;

namespace Kestrava.Game.Core;

/// <summary>Writes and reads games, campaign progress and the player record.</summary>
public interface ISaveLoadService : IService
{
    /// <summary>The stored progress record, or nothing.</summary>
    PlayerProgress? LoadProgress();

    /// <summary>The player's record, once sign-in has read or made it.</summary>
    UserDataToSave? userDataToSave { get; }

    /// <summary>Writes the player's record with the present name and experience.</summary>
    void SaveUserDataToDB(bool isPurchase, PurchaseData? purchaseData);
}
