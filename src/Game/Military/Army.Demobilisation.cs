using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>Sends units home, one after another.</summary>
public sealed partial class Army
{
    private const float SecondsPerUnit = 0.05f;

    /// <summary>Chance decides who may go.</summary>
    public void DemobilizeCount(int count)
    {
        var units = AllUnits.ToList();
        ShaffleService.Shuffle(units);
        DemobilizationDeley(units, count);
    }

    /// <summary>Begins at the end of the list.</summary>
    public void DemobilizationDeley(List<ArmyBaseUnit> units, int countDoDestroy) =>
        _world.Player.StartRoutine(SendHome([.. units.AsEnumerable().Reverse().Take(countDoDestroy)]));

    /// <summary>Takes all armies off the map at once: their country is no more.</summary>
    public void DemobilizeAll()
    {
        foreach (var army in AllArmies.ToList())
            army.Owner.Destroy();
        Clear();
    }

    private IEnumerator<Wait> SendHome(List<ArmyBaseUnit> units)
    {
        foreach (var unit in units)
        {
            yield return Wait.RealSeconds(SecondsPerUnit);
            // Nobody goes home from a battle that the player leads on the board.
            if (!_world.Map.IsActiveAndEnabled)
                yield return Wait.Until(() => _world.Map.IsActiveAndEnabled);
            unit.SendHome();
        }
    }
}
