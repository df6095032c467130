using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>A country at war: once a month it takes stock, and whenever it acts it moves its armies first.</summary>
public sealed class CountryBeheviourWar : ICountryBehaviour
{
    private const int MonthsOfPosture = 2;

    // Kept over peace, so that a country remembers its last war.
    private WarFront? _front;
    private WarProduction _production = null!;
    private WarDiplomacy _diplomacy = null!;

    private CountryAI _country = null!;
    private WarRuntimeContext _war = new();
    private WarPosture _currentWarPosture;
    private int _month = Months.Never;
    private int _lastWarPostureChangeMonth = Months.Never;

    public int MonthsOfStalemate
    {
        get => _diplomacy.MonthsOfStalemate;
        set => _diplomacy.MonthsOfStalemate = value;
    }

    public void Enter(CountryAI country, GameWorld world)
    {
        _country = country;
        if (_front is not null)
            return;
        _front = new WarFront(country, world);
        _production = new WarProduction(country, world);
        _diplomacy = new WarDiplomacy(country, world);
    }

    public void Exit()
    {
    }

    public void Update()
    {
        if (_country.isDie)
            return;
        _country.diplomaticReletions.LeaveWarIfOver();
        if (!_country.IsWar)
            return;
        _front!.Look();
        TakeStock();
        if (!TryExecuteWarOperations() && !_front.HasExplicitFrontPressureTask(_war, _currentWarPosture))
            _production.DoEconomyIntent();
    }

    /// <summary>Once a month. A new posture is kept for some time, so that the armies don't turn round all the time.</summary>
    private void TakeStock()
    {
        if (_month == _country.CurrentMonthCounter)
            return;
        _month = _country.CurrentMonthCounter;
        _war = AIWarTactics.BuildWarRuntimeContext(_country, _country.GetOrBuildContext());
        _diplomacy.TrackMonth(_war);
        var posture = AIWarTactics.ChooseWarPosture(_war);
        if (posture == _currentWarPosture || (_currentWarPosture != WarPosture.None && _month - _lastWarPostureChangeMonth < MonthsOfPosture))
            return;
        (_currentWarPosture, _lastWarPostureChangeMonth) = (posture, _month);
    }

    /// <summary>A country that is nearly lost asks for peace before anything else. Else all that can be done is done.</summary>
    private bool TryExecuteWarOperations()
    {
        var hasEmergency = _front!.HasEmergencyCriticalDefenseNeed();
        if (_diplomacy.IsNearTotalOccupation(_war) && _diplomacy.TryWarDiplomacyOverride(_war, _currentWarPosture, hasEmergency))
            return true;
        var moved = _front.TryCarryWarOverSea(_currentWarPosture);
        moved |= _front.TryExecutePrimaryMilitaryOperation(_war, _currentWarPosture);
        moved |= _front.TryExecuteSecondaryMilitaryOperation(_war);
        return TryExecuteSupportWarAction(hasEmergency) || moved;
    }

    /// <summary>With the enemy at the door soldiers come first, else diplomacy does, as in a war that leads nowhere; one of them is enough.</summary>
    private bool TryExecuteSupportWarAction(bool hasEmergency)
    {
        var acted = _front!.TryExecuteStrategicMissileActions(_war);
        acted |= _front.HasExplicitFrontPressureTask(_war, _currentWarPosture) && !_diplomacy.ShouldOfferStalematePeace(_war)
            ? TryProduce() || TryTalk()
            : TryTalk() || TryProduce();
        acted |= _production.TryBuildReplacementStrategicIndustry(_front.GetLostIndustry(_war));
        return acted;

        bool TryProduce() => _production.TryWarProduction(_war, _currentWarPosture);

        bool TryTalk() => _diplomacy.TryWarDiplomacy(_war, _currentWarPosture, hasEmergency, _front.ReadyArmies);
    }
}
