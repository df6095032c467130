using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>A country that arms: it builds what it lacks, and may end up at war.</summary>
public sealed partial class CountryBeheviourPeace
{
    private const int MonthsBetweenUltimatums = 6;
    private const float LeastPowerToThreaten = 10;

    private int _lastPreWarUltimatumMonth = Months.Never;

    private bool MayThreaten => _country.countryEconomy.Power.Value >= LeastPowerToThreaten;

    private AIUltimatumPlanner Ultimatums => new(_country, _world);

    private void DoPrepareToWar()
    {
        if (_country.diplomaticReletions.isSatelliteBehaviour)
            return;
        var context = _country.GetOrBuildContext();
        var settings = _world.AISettings.CurrentAISettings;
        var target = AIWarTargetPlanner.TryChooseWarTarget(_country, _world, context);
        var intent = AIWarPlanner.ChooseWarIntent(_country, settings, context, target);
        if (intent == AIWarIntent.HandleRebels)
            _country.warPlan.Reset();
        else if (intent != AIWarIntent.AttackFront)
            _country.warPlan.Decay();

        var before = (_country.countryEconomy.Money.Value, _country.army.GetAllArmyUnitsCount());
        switch (intent)
        {
            case AIWarIntent.HandleRebels:
                _country.FindRebelAndSendArmy();
                return;
            case AIWarIntent.SeekAllies:
                _country.SeekSupport();
                return;
            case AIWarIntent.SeekPeace:
                DoEconomyIntent();
                return;
            case AIWarIntent.BuildMilitaryIndustry:
                _forces!.PrepareBuildMilitaryIndustry();
                break;
            case AIWarIntent.BuildUnits:
                _forces!.PrepareBuildUnits();
                break;
            case AIWarIntent.Defend:
                _forces!.PrepareDefend();
                break;
            case AIWarIntent.AttackFront when target is { } enemy:
                if (FollowWarPlan(enemy, settings, context))
                    return;
                break;
            case AIWarIntent.AttackFront:
                _forces!.PrepareBuildUnits();
                break;
            default:
                return;
        }

        // A month in which nothing was to be done for the army is well spent on something else.
        var hasActed = _country.countryEconomy.Money.Value < before.Item1 || _country.army.GetAllArmyUnitsCount() > before.Item2;
        if (hasActed)
            return;
        if (context.money < 200 || context.balance < 2)
            DoEconomyIntent();
        else
            DoDiplomaticAction();
    }

    /// <summary>Takes the next step towards a war. True if it was one of words.</summary>
    private bool FollowWarPlan(WarTarget target, AISettingsData settings, CountryDecisionContext context)
    {
        var plan = _country.warPlan;
        plan.Advance(target, _country, settings, context);
        if (plan.CanDeclareWarNow(settings, context.month))
        {
            // While the other still thinks about a demand, the army waits.
            if (!_world.Diplomacy.HasActiveUltimatum(_country.CountryIndex, target.countryIndex))
            {
                if (!Ultimatums.TrySendWarUltimatum(target, context.month))
                    _country.TryDeclareWar(target.countryIndex);
                plan.Reset();
                return true;
            }
        }
        else if (plan.stage == 2)
        {
            _country.SeekSupport();
        }
        else if (plan.stage == 3)
        {
            if (TryDoPreWarPressureUltimatum(target, context.month))
                return true;
            // Whoever can't threaten protests at least, so that the player sees an attack coming.
            if (_world.Countries.IsPlayerCountry(target.countryIndex))
                _world.Diplomacy.MakeGesture(DiplomacyActionType.IssueProtest, _country.CountryIndex, target.countryIndex);
        }
        _forces!.PrepareBuildUnits();
        if (plan.stage is 1 or >= 3)
            _forces!.PrepareDefend();
        return false;
    }

    private bool TryDoPreWarPressureUltimatum(WarTarget target, int month)
    {
        if (month - _lastPreWarUltimatumMonth < MonthsBetweenUltimatums || !MayThreaten || !Ultimatums.TrySendPreWarPressureUltimatum(target, month))
            return false;
        _lastPreWarUltimatumMonth = month;
        return true;
    }
}
