using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>What the objects of a battle are put together from.</summary>
public static class Templates
{
    /// <summary>A board on which nobody stands yet. Destroying its object ends the battle and takes everything away.</summary>
    public static CellGrid CreateBattlefield(BattleConfig rules, BoardConfig board)
    {
        var grid = SceneObject.With<CellGrid>();
        grid.Init(rules, board);
        return grid;
    }

    internal static Unit CreateUnit(SceneObject battlefield)
    {
        var owner = new SceneObject(nameof(Unit), battlefield);
        var unit = owner.AddComponent<Unit>();
        owner.AddComponent<TBUnitUI>();
        owner.AddComponent<AttackAbility>();
        owner.AddComponent<MoveAbility>();
        owner.AddComponent<AttackRangeHighlightAbility>();
        return unit;
    }
}
