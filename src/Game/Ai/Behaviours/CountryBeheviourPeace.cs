using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>A country at peace: once a month at most it takes one larger step, as its strategy asks.</summary>
public sealed partial class CountryBeheviourPeace : ICountryBehaviour
{
    private const int ChanceOfUnrest = 12;
    private const int ChanceOfUnrestFarAway = 4;

    private CountryAI _country = null!;
    private GameWorld _world = null!;
    private int _lastActionMonth = Months.Never;

    public void Enter(CountryAI country, GameWorld world)
    {
        (_country, _world) = (country, world);
        _checkCount = 0;
    }

    /// <summary>Adds to the plans of a saved game what the country remembers of its peace.</summary>
    internal void Store(PlansData plans) => (plans.actionsInPeace, plans.lastActionMonth, plans.lastThreatMonth, plans.lastUltimatumMonth) =
        (_checkCount, _lastActionMonth, _lastPreWarUltimatumMonth, _lastForeignPolicyUltimatumMonth);

    internal void Resume(PlansData plans) => (_checkCount, _lastActionMonth, _lastPreWarUltimatumMonth, _lastForeignPolicyUltimatumMonth) =
        (plans.actionsInPeace, plans.lastActionMonth, plans.lastThreatMonth, plans.lastUltimatumMonth);

    public void Exit()
    {
    }

    public void Update()
    {
        if (ShouldDoMajorActionThisMonth())
            DoMajorAction();
        TryDoRebel();
        AfterInitCheckArmyPositionAndDemobilization();
    }

    private void DoMajorAction()
    {
        _country.CheckTimeToChangeStrategy();
        switch (_country.CurrentStrategy)
        {
            case Strategy.DevelopEconomy:
                DoEconomyIntent();
                break;
            case Strategy.PrepareToWar:
                DoPrepareToWar();
                break;
            case Strategy.Diplomacy:
                DoDiplomaticAction();
                break;
            case Strategy.InvestInTechnologies:
                DoTechTreeAction();
                break;
        }
    }

    /// <summary>Now and then the people lose patience; far from the player less often.</summary>
    private void TryDoRebel()
    {
        if (Dice.Rules.Range(0, ChanceOfUnrest) == 0 && (_country.isCloseToPlayer || Dice.Rules.Range(0, ChanceOfUnrestFarAway) == 0))
            _country.RebelAction();
    }

    /// <summary>A month passes without a step now and then, more often in a chaotic world of dull countries.</summary>
    private bool ShouldDoMajorActionThisMonth()
    {
        var month = _world.Time.GetMonthCountFromStartGame();
        if (month <= _lastActionMonth)
            return false;
        var settings = _world.AISettings.CurrentAISettings;
        var chance = (1 - 0.35f * Math.Clamp(settings.chaos, 0, 1)) * (0.55f + 0.4f * Math.Clamp(settings.intelligence / 2, 0, 1));
        if (!Dice.Rules.Chance(chance))
            return false;
        _lastActionMonth = month;
        return true;
    }

    private void DoEconomyIntent()
    {
        var context = AIEconomyContextBuilder.Build(_country, _country.GetOrBuildContext());
        _country.DoEconomyStep(AIEconomyPlanner.ChooseIntent(context, _country, EconomyMode.Peace), context);
    }

    private void DoTechTreeAction()
    {
        var type = AITechPlanner.ChooseTechTypeV2(_country, _world.AISettings.CurrentAISettings, _country.GetOrBuildContext());
        if (type != TechType.None)
            _country.techTree.CountryAIStartResearchTech(type);
    }
}
