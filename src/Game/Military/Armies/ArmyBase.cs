using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>An army on the map: units of one country that go and fight together.</summary>
public sealed class ArmyBase : MovingObject
{
    public ICountry Country { get; set; } = null!;

    public List<ArmyBaseUnit> armyBaseUnits { get; } = [];

    public bool isInOwnCountry { get; set; }

    /// <summary>Shows the player where the army is.</summary>
    public void FlyToArmy() => Map?.FlyTo(Position);

    /// <summary>What its units that can still fight bring against an enemy.</summary>
    public float GetArmyAttackStrange()
    {
        var strength = 0f;
        foreach (var unit in armyBaseUnits)
        {
            if (unit.IsAbleToFight())
                strength += unit.AttackPower;
        }
        return strength;
    }

    /// <summary>Takes a unit out; an army without units is no more.</summary>
    public void RemoveUnitFromArmy(ArmyBaseUnit unit)
    {
        if (armyBaseUnits.Remove(unit) && armyBaseUnits.Count == 0)
            Owner.Destroy();
    }
}
