using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tactical;

/// <summary>Begins each battle that the player leads, from the map or from the menu.</summary>
public sealed class BattleBoard(GameServices services, IBattleScreen screen) : IBattleBoard
{
    public bool InitTurnBaseGame(MapGameController player, ArmyBase own, ArmyBase enemy) =>
        new TurnBaseController(player, screen).InitTurnBaseGame(own, enemy);

    public int CountReserves(ArmyBase army)
    {
        // Only the largest boards can be too small.
        var places = services.StaticData.BattleConfig.boards.Select(board => board.StartCells).DefaultIfEmpty().Max();
        return CustomUnitGenerator.FindReserves(army.armyBaseUnits, places).Count();
    }

    public void BeginDirectBattle() => SceneObject.With<DirectBattle>().Init(services, screen);
}
