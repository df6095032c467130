using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>An army on the map: units of one country that go and fight together. Its kinds are on land, in the air and at sea.</summary>
public abstract partial class ArmyBase : MovingObject, IBattleArmy
{
    /// <summary>How many units an army can hold and still recover.</summary>
    public const int ArmyMaxUnits = 10;

    private const int DaysToBuildWhileLearning = 2;

    /// <summary>The country that it fights for.</summary>
    public ICountry Country { get; private set; } = null!;

    public abstract ArmyTypeId armyTypeId { get; }

    public List<ArmyBaseUnit> armyBaseUnits { get; } = [];

    /// <summary>The commander; one without a name and status where nobody leads the army.</summary>
    public General general { get; set; } = new();

    /// <summary>The general, if somebody leads the army.</summary>
    public General? Commander => general.genegalBehaviour == PersonStatus.Assigned ? general : null;

    public float ExperienceOfGeneral => general.experience;

    public int StarsOfGeneral => Commander?.GetStarsCount() ?? 0;

    /// <summary>Its whole part is the number of stars.</summary>
    public float armyExperience { get; set; } = 1;

    /// <summary>The province in which it was raised; 0 if none.</summary>
    public int provinceWereCreated { get; set; }

    /// <summary>A computer country leads it.</summary>
    public bool isBot => !Country.IsPlayer;

    public int CountryIndex => Country.CountryIndex;

    /// <summary>How it fights others.</summary>
    public Attack Attack { get; private set; } = null!;

    protected GameWorld World { get; private set; } = null!;

    /// <summary>Puts the army on the map with its first unit.</summary>
    /// <param name="isNew">It is still being raised. Any other army is ready at once.</param>
    public virtual void Init(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew)
    {
        Country = country;
        World = Map!.Game!;
        Attack = new Attack(this, World);
        PlaceAt(place);
        Add(unit.armyBaseUnit.Clone());
        armyBaseUnits[0].InitArmy(this, country.army.armySpirit);
        timeMoveSpeed = !isBot && armyTypeId == ArmyTypeId.Land && World.Tutorial.IsTutorial ? PaceOfLessons : armyBaseUnits[0].moveSpeed;
        _dayCreation = isBot || !World.Tutorial.isHintFirstTime ? armyBaseUnits[0].dayBuild : DaysToBuildWhileLearning;
        armyState = isNew ? ArmyState.Construction : ArmyState.Idle;
        World.Time.NewDayEvent.Add(NewDayEvent);
        World.Time.NewMonthEvent.Add(NewMonthEvent);
        // Soldiers are of use from the first day, aircraft and ships when they are finished.
        if (isNew && armyTypeId != ArmyTypeId.Land)
            Country.army.AddUnfinished(this);
        else
            JoinForces();
    }

    /// <summary>The army goes on as it is, but for another country.</summary>
    internal void ChangeSides(ICountry country)
    {
        LeaveForces();
        Country = country;
        JoinForces();
        OnChanged();
    }

    /// <summary>Takes the army off the map and out of its country's forces.</summary>
    public void DestroyArmy()
    {
        armyState = ArmyState.Dead;
        Owner.Destroy();
    }

    /// <summary>Puts the army into its country's list of its kind.</summary>
    protected abstract void JoinForces();

    protected abstract void LeaveForces();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (World is null)
            return;
        armyState = ArmyState.Dead;
        // Troops aboard go down with their carrier.
        landArmyDesant?.DestroyArmy();
        World.Time.NewDayEvent.Remove(NewDayEvent);
        World.Time.NewMonthEvent.Remove(NewMonthEvent);
        Country.army.RemoveUnfinished(this);
        LeaveForces();
    }
}
