using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tactical;

/// <summary>Armies that are bought for a single battle.</summary>
public sealed partial class CustomUnitGenerator
{
    /// <summary>Puts a unit that the player buys on his side; false, and nothing has happened, if there is no place for it.</summary>
    public bool TBSpanwUnit(ArmyStaticData model)
    {
        if (!model.armyBaseUnit.FightsOnBoard || GetFreeCell(model, 0) is not { } cell)
            return false;
        Spawn([model.armyBaseUnit.Clone()], cell, 0);
        return true;
    }

    /// <summary>
    /// Buys the enemy's army with the given stars: at random among the land models that he can still pay, and at least
    /// one unit, be it too dear.
    /// </summary>
    public void TBSpawnEnemy(int stars, IReadOnlyList<ArmyStaticData> landTypes)
    {
        if (landTypes.Count == 0)
            return;
        var affordable = landTypes.Where(model => model.armyBaseUnit.priceMoney <= stars).ToList();
        if (affordable.Count == 0)
            affordable.Add(landTypes.MinBy(model => model.armyBaseUnit.priceMoney)!);
        while (affordable.Count > 0 && GetFreeCell(affordable[0], 1) is { } cell)
        {
            var model = Dice.Rules.Pick(affordable);
            Spawn([model.armyBaseUnit.Clone()], cell, 1);
            stars -= (int)model.armyBaseUnit.priceMoney;
            affordable = landTypes.Where(other => other.armyBaseUnit.priceMoney <= stars).ToList();
        }
    }

    private Cell? GetFreeCell(ArmyStaticData model, int playerNumber) => model.armyBaseUnit.ArmyTypeId == ArmyTypeId.Plane
        ? _planeCells[playerNumber] is { IsTaken: false } cell ? cell : null
        : Array.Find(_startCells[playerNumber], cell => !cell.IsTaken);
}
