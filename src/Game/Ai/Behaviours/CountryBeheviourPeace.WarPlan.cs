using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>A country that arms: it builds what it lacks, and may end up at war.</summary>
public sealed partial class CountryBeheviourPeace
{
    private const int MonthsBetweenUltimatums = 6;
    private const float LeastPowerToThreaten = 10;

    private int _lastPreWarUltimatumMonth = Months.Never;

    /// <summary>What the country had before this month's step.</summary>
    private (float Money, int Units) _means;

    private bool MayThreaten => _country.countryEconomy.Power.Value >= LeastPowerToThreaten;

    private AIUltimatumPlanner Ultimatums => new(_country, _world);

    private void DoPrepareToWar()
    {
        if (_country.diplomaticReletions.isSatelliteBehaviour)
            return;
        _country.Forces.ForgetOldPurchases();
        var context = _country.GetOrBuildContext();
        var settings = _world.AISettings.CurrentAISettings;
        var target = AIWarTargetPlanner.TryChooseWarTarget(_country, _world, context);
        var intent = AIWarPlanner.ChooseWarIntent(_country, settings, context, target);
        if (intent == AIWarIntent.HandleRebels)
            _country.warPlan.Reset();
        else if (intent != AIWarIntent.AttackFront)
            _country.warPlan.Decay();

        _means = GetMeans();
        switch (intent)
        {
            case AIWarIntent.HandleRebels:
                _country.FindRebelAndSendArmy();
                return;
            case AIWarIntent.SeekAllies:
                _country.SeekSupport();
                break;
            case AIWarIntent.SeekPeace:
                DoEconomyIntent();
                return;
            case AIWarIntent.BuildMilitaryIndustry:
                _country.Forces.PrepareBuildMilitaryIndustry();
                break;
            case AIWarIntent.BuildUnits:
                _country.Forces.PrepareBuildUnits();
                break;
            case AIWarIntent.Defend:
                _country.Forces.PrepareDefend();
                break;
            case AIWarIntent.AttackFront when target is { } enemy:
                FollowWarPlan(enemy, settings, context);
                return;
            case AIWarIntent.AttackFront:
                _country.Forces.PrepareBuildUnits();
                break;
            default:
                return;
        }
        FallbackIfNoAction(context);
    }

    /// <summary>Takes the next step towards a war.</summary>
    private void FollowWarPlan(WarTarget target, AISettingsData settings, CountryDecisionContext context)
    {
        var plan = _country.warPlan;
        plan.Advance(target, _country, settings, context);
        if (plan.CanDeclareWarNow(settings, context.month))
        {
            Attack(target, context.month);
            return;
        }
        if (plan.stage == 2)
            _country.SeekSupport();
        if (plan.stage == 3)
        {
            if (TryDoPreWarPressureUltimatum(target, context.month))
                return;
            // Whoever can't threaten protests at least, so that the player sees an attack coming.
            if (_world.Countries.IsPlayerCountry(target.countryIndex))
                _world.Diplomacy.MakeGesture(DiplomacyActionType.IssueProtest, _country.CountryIndex, target.countryIndex);

            // So near to the war, a month sees twice the effort.
            Arm(withBunkers: true);
            FallbackIfNoAction(context);
        }
        Arm(withBunkers: plan.stage == 1);
        FallbackIfNoAction(context);
    }

    /// <summary>The last word before the war, or the war itself. While the other still thinks about a demand, the army waits.</summary>
    private void Attack(WarTarget target, int month)
    {
        if (_world.Diplomacy.HasActiveUltimatum(_country.CountryIndex, target.countryIndex))
        {
            Arm(withBunkers: true);
            return;
        }
        if (!Ultimatums.TrySendWarUltimatum(target, month))
            _country.TryDeclareWar(target.countryIndex);
        _country.warPlan.Reset();
    }

    private void Arm(bool withBunkers)
    {
        _country.Forces.PrepareBuildUnits();
        if (withBunkers)
            _country.Forces.PrepareDefend();
    }

    /// <summary>
    /// A month in which nothing was to be done for the army is well spent on something else. A country that lives in fear would
    /// learn nothing in all its life if it were not for such months.
    /// </summary>
    private void FallbackIfNoAction(CountryDecisionContext context)
    {
        var (money, units) = GetMeans();
        if (money < _means.Money || units > _means.Units)
            return;
        if (context.balance <= 0)
            DoEconomyIntent();
        else
            DoTechTreeAction();
    }

    private (float Money, int Units) GetMeans() => (_country.countryEconomy.Money.Value, _country.army.GetAllArmyUnitsCount());

    private bool TryDoPreWarPressureUltimatum(WarTarget target, int month)
    {
        if (month - _lastPreWarUltimatumMonth < MonthsBetweenUltimatums || !MayThreaten || !Ultimatums.TrySendPreWarPressureUltimatum(target, month))
            return false;
        _lastPreWarUltimatumMonth = month;
        return true;
    }
}
