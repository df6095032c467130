using Kestrava.Engine.Geography;

namespace Kestrava.Game.Military;

/// <summary>The way into a saved game and back. A battle begins again where the two armies meet.</summary>
public abstract partial class ArmyBase
{
    public virtual ArmySaveData ToSaveData() => new()
    {
        armyTypeId = armyTypeId,
        armyUnitType = armyBaseUnits[0].ArmyUnitType,
        dominationUnitType = Dominant!.armyUnit,
        armyUnit = armyBaseUnits[0].armyUnit,
        unitSaveDatas = armyBaseUnits.ConvertAll(unit => new UnitSaveData
        {
            armyUnitType = unit.ArmyUnitType,
            armyUnit = unit.armyUnit,
            unitNumber = unit.unitNumber,
            fightSpirit = unit.FightingSpirit,
        }),
        generalSaveData = Commander is { } commander ? GeneralSaveData.Of(commander) : new GeneralSaveData(),
        armyExperience = armyExperience,
        mapPosition = Vector2Data.Of(PlaceToReturnTo),
        daysToReload = isReadyToAttack ? 0 : Math.Max(1, _finishReloadDay - _dayCounter),
        daysToEscape = armyState == ArmyState.Escape ? _escapeDayCounter + 1 : 0,
        goal = Vector2Data.Of(Goal),
        target = Vector2Data.Of(Attack.AimsAt?.PlaceToReturnTo ?? MapPoint.None),
        troopsAboard = landArmyDesant is { } troops ? [troops.ToSaveData()] : [],
        isUpSpeed = isUpSpeed,
        partOf = _partOf,
        daysToRaise = armyState == ArmyState.Construction ? Math.Max(1, _dayCreation - _dayCounter) : 0,
        provinceWereCreated = armyState == ArmyState.Construction ? provinceWereCreated : 0,
    };

    /// <summary>Gives the army, which has just come to the map with one unit, what a saved game tells of it.</summary>
    internal virtual void Restore(ArmySaveData stored, IReadOnlyList<ArmyBaseUnit> units)
    {
        if (stored.target.ToPoint() is var target && target != MapPoint.None)
            StartRoutine(GoOnStriking(target));
        armyBaseUnits.Clear();
        MergeArmies(units);
        if (stored.daysToRaise > 0)
            GoOnRaising(stored.daysToRaise, stored.provinceWereCreated);
        (armyExperience, _partOf) = (stored.armyExperience, stored.partOf);
        if (stored.generalSaveData.name.Length > 0)
            AssignGeneral(stored.generalSaveData.ToGeneral());
        if (stored.daysToReload > 0)
            (isReadyToAttack, _finishReloadDay) = (false, _dayCounter + stored.daysToReload);
        var goal = stored.goal.ToPoint();
        if (stored.isUpSpeed && (stored.daysToEscape > 0 || goal != MapPoint.None))
            Hurry();
        if (stored.daysToEscape > 0)
        {
            SetBehaviourEscape();
            _escapeDayCounter = stored.daysToEscape - 1;
        }
        else if (goal != MapPoint.None)
        {
            Resume(goal);
        }
    }

    private void GoOnRaising(int daysLeft, int province)
    {
        _dayCreation = Math.Max(_dayCreation, daysLeft);
        _dayCounter = _dayCreation - daysLeft;
        provinceWereCreated = province;
        if (!isBot)
            Map!.GetProvince(province)?.GoOnRaising(this);
    }

    /// <summary>Where a saved game finds the army.</summary>
    protected virtual MapPoint PlaceToReturnTo => Position;

    /// <summary>Where it marches, or will march again after a won battle; nothing for an army that stands.</summary>
    protected virtual MapPoint Goal => armyState switch
    {
        ArmyState.Move when CurrentRoute is { } route => route.Points[^1],
        // A computer country thinks again after a battle.
        ArmyState.Fight when !isBot => _goalBeforeFight,
        _ => MapPoint.None,
    };

    /// <summary>Sets out again for where the army was going.</summary>
    protected virtual void GoOnTo(MapPoint goal) => Resume(goal);
}
