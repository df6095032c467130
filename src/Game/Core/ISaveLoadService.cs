using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Core;

/// <summary>Writes and reads games, campaign progress and the player record.</summary>
public interface ISaveLoadService : IService
{
    /// <summary>The stored progress record, or nothing.</summary>
    PlayerProgress? LoadProgress();
}
