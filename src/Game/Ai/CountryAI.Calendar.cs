using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Ai;

/// <summary>What the country does each day, month and year.</summary>
public sealed partial class CountryAI
{
    private const int MonthsOfStrategy = 6;

    /// <summary>How near the next action is: each day it grows, until it beats a throw of the dice.</summary>
    private float _shanseToDoAction;
    private int _currnetTimeToChangeStartegy;

    /// <summary>A country that dies on a day still hears of that day if its turn comes later.</summary>
    private bool _isActing;
    private CountryDecisionContext? _ctxCached;
    private float _moneyBeforeLoading;

    /// <summary>Months since the country came into play. A loaded game counts anew.</summary>
    public int CurrentMonthCounter { get; private set; }

    /// <summary>Months of the present war; 0 at peace.</summary>
    public int WarMonthCounter { get; private set; } = 1;

    /// <summary>Months of the present peace; 0 at war.</summary>
    public int PeaceMonthCounter { get; private set; } = 1;

    public Strategy CurrentStrategy { get; private set; }

    /// <summary>The country may begin researches: a month has begun since it came into the world.</summary>
    public bool ableDoTechThisMonth { get; private set; }

    /// <summary>Something has happened that changes who is a friend and who a rival.</summary>
    public bool foreignPolicyDirty { get; private set; } = true;

    public int MonthsOfStalemate => IsWar ? _war.MonthsOfStalemate : 0;

    public void MarkForeignPolicyDirty() => foreignPolicyDirty = true;

    /// <summary>Lets a strategy grow older and replaces it in the end.</summary>
    public void CheckTimeToChangeStrategy()
    {
        _currnetTimeToChangeStartegy++;
        if (CurrentStrategy == Strategy.None || _currnetTimeToChangeStartegy >= MonthsOfStrategy)
            SetStrategy(AIBrain.ChooseStrategyV2(this, _world));
    }

    /// <summary>
    /// How the country stands this month. Worked out once, and anew if something has changed it a lot. A loaded game counts on
    /// the same money as before, or countries that have just built something would put off their research.
    /// </summary>
    public CountryDecisionContext GetOrBuildContext(bool forceRebuild = false)
    {
        var month = _world.Time.GetMonthCountFromStartGame();
        if (forceRebuild || _ctxCached?.month != month)
        {
            _ctxCached = AIBrain.BuildContext(this, _world, month);
            if (_moneyBeforeLoading != 0 && !forceRebuild)
                _ctxCached = _ctxCached with { money = _moneyBeforeLoading };
            _moneyBeforeLoading = 0;
        }
        return _ctxCached;
    }

    private void JoinCalendar()
    {
        _isActing = true;
        _world.Time.NewDayEvent.Add(NewDayAction);
        _world.Time.NewMonthEvent.Add(NewMonthAction);
        _world.Time.NewYearEvent.Add(NewYearAction);
    }

    private void LeaveCalendar()
    {
        _isActing = false;
        _world.Time.NewDayEvent.Remove(NewDayAction);
        _world.Time.NewMonthEvent.Remove(NewMonthAction);
        _world.Time.NewYearEvent.Remove(NewYearAction);
    }

    private void NewDayAction()
    {
        if (!_isActing)
            return;
        if (isRebel)
            HoldOut();
        _shanseToDoAction += isCloseToPlayer
            ? Difficulty.howOftenGenerateActionPeaceCloseCountry
            : Difficulty.howOftenGenerateActionPeaceFarAwayCountry;
        if (IsWar)
            _shanseToDoAction += Difficulty.howOftenGenerateActionWar;
        if (_shanseToDoAction <= Dice.Rules.Range(0, 100))
            return;
        _shanseToDoAction = 0;
        _currentBehaviour?.Update();
    }

    private void NewMonthAction()
    {
        if (!_isActing)
            return;
        CurrentMonthCounter++;
        _moneyBeforeLoading = 0;
        if (!isRebel && !tutorialBehaviour)
            Forces.KeepStandingArmy();
        SpendSurplus();
        ableDoTechThisMonth = true;
        if (IsWar)
        {
            PeaceMonthCounter = 0;
            WarMonthCounter++;
            SetStrategy(Strategy.WarStrategy);
        }
        else
        {
            WarMonthCounter = 0;
            PeaceMonthCounter++;
            if (!isRebel)
                CheckTimeToChangeStrategy();
        }
        if (!isRebel)
            LivePoliticalMonth();
    }

    private void NewYearAction()
    {
        if (!_isActing)
            return;
        isCloseToPlayer = _world.Countries.IsCountryCloseToPlayer(CountryIndex);
        army.techBalancer?.NewYearUpdateBalance();
        if (Difficulty.gameComplication != GameComplication.Easy
            || _world.Player.countryStatus is >= CountrySizeStatus.MiddlePower and <= CountrySizeStatus.Superpower)
            UpdateSetGenerals();
    }

    private void SetStrategy(Strategy strategy)
    {
        CurrentStrategy = strategy;
        _currnetTimeToChangeStartegy = 0;
    }
}
