namespace Kestrava.Game.Military;

/// <summary>What days and months do to the army.</summary>
public abstract partial class ArmyBase
{
    private const int LongestFight = 59;
    private const int MoreUnitsForComputers = 5;

    private int _dayCounter;
    private int _dayCreation;
    private int _fightDay;

    /// <summary>Days since the army came to the map.</summary>
    protected int DayCounter => _dayCounter;

    /// <summary>Whether its size lets it recover.</summary>
    public bool isArmyUnitLimitNorm => armyBaseUnits.Count <= GetUnitLimit();

    /// <summary>How many units can be led well: one more for each star of the general.</summary>
    public int GetUnitLimit() =>
        ArmyMaxUnits + (Commander?.GetStarsCount() ?? 0) + (isBot ? MoreUnitsForComputers : 0);

    /// <summary>Together the two could still recover.</summary>
    public bool HasRoomFor(ArmyBase other) => armyBaseUnits.Count + other.armyBaseUnits.Count <= GetUnitLimit();

    protected virtual void NewDayEvent()
    {
        _dayCounter++;
        if (Battle is null)
            _fallen.Clear();
        CheckIfEscapeBehaviour();
        if (armyState == ArmyState.Construction && _dayCounter >= _dayCreation)
            FinishConstruction();
        if (!isReadyToAttack)
            CheckReloading();
        // A fight that nobody ends must not hold the army for ever.
        if (armyState == ArmyState.Fight && _fightDay++ > LongestFight)
            SetBehaviourIdle();
    }

    private void FinishConstruction()
    {
        SetBehaviourIdle();
        if (Country.army.RemoveUnfinished(this))
            JoinForces();
        // Soldiers have belonged to them since their first day, but serve only now.
        else
            Country.army.tankCountEvent.Raise(Country.army.LandArmy.Count);
    }

    private void NewMonthEvent()
    {
        if (isArmyUnitLimitNorm && armyState < ArmyState.Fight)
            Recover();
    }

    private void Recover()
    {
        isInOwnCountry = IsInOwnCountry();
        foreach (var unit in armyBaseUnits)
        {
            if (unit.IsNeedToHealSpirit())
                unit.HealUnitSpirit();
            if (unit.IsNeedToHealHp())
                unit.HealUnitHp();
        }
        OnChanged();
    }
}
