using Kestrava.Engine;

namespace Kestrava.Game.Military;

/// <summary>What the form of government and the ministers make of the forces.</summary>
public sealed partial class Army
{
    private const float SpiritUpdateDelay = 3;

    public float armyLimitGovTypeModificator;
    public float armyLimitGovModificator;
    public float armyPriceGovTypeModificator;
    public float armyPriceGovModificator;
    public float provinceDefenceGovTypeModificator;
    public float provinceDefenceGovModificator;

    private float _armySpiritGovTypeModificator;
    private float _armySpiritGovModificator;
    private Routine? _spiritUpdateCoroutine;

    /// <summary>Scales how many people can bear arms and how many units the country can lead.</summary>
    public float armyLimitKumulativeModificator => 1 + armyLimitGovTypeModificator + armyLimitGovModificator;

    /// <summary>Scales the price of units.</summary>
    public float armyPriceKumulativeModificator => 1 + armyPriceGovTypeModificator + armyPriceGovModificator;

    /// <summary>Scales how long an enemy needs to occupy a province.</summary>
    public float provinceDefenceKumulativeModificator => 1 + provinceDefenceGovTypeModificator + provinceDefenceGovModificator;

    /// <summary>The highest fighting spirit that a unit can reach.</summary>
    public float armySpirit => 1 + armySpiritGovModificator + armySpiritGovTypeModificator;

    public float armySpiritGovTypeModificator
    {
        get => _armySpiritGovTypeModificator;
        set
        {
            _armySpiritGovTypeModificator = value;
            TryStartSpiritUpdate();
        }
    }

    public float armySpiritGovModificator
    {
        get => _armySpiritGovModificator;
        set
        {
            _armySpiritGovModificator = value;
            TryStartSpiritUpdate();
        }
    }

    /// <summary>Tells the units a little later, since several changes tend to come together.</summary>
    private void TryStartSpiritUpdate()
    {
        // Without armies there is nobody to tell: a new unit asks by itself.
        if (_spiritUpdateCoroutine is not { IsDone: false } && AllArmies.Any())
            _spiritUpdateCoroutine = _world.Player.StartRoutine(UpdateSpirit());
    }

    private IEnumerator<Wait> UpdateSpirit()
    {
        yield return Wait.Seconds(SpiritUpdateDelay);
        foreach (var unit in AllUnits)
            unit.fightingSpiritMax = armySpirit;
    }
}
