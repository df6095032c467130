using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>Where the player fights himself. The rules of map and armies send him there without knowing the board.</summary>
public interface IBattleBoard : IService
{
    /// <summary>Begins a battle of the player's army. Without a field for it nothing happens, and this returns false.</summary>
    bool InitTurnBaseGame(MapGameController player, ArmyBase own, ArmyBase enemy);

    /// <summary>How many units of the army find no place there. They fall with it if all others do.</summary>
    int CountReserves(ArmyBase army);

    /// <summary>Begins a battle from the menu, without a world around it.</summary>
    void BeginDirectBattle();
}
