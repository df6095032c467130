using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Ai;

/// <summary>What a computer country is about, as saves keep it. Without it every war that is being prepared would be forgotten.</summary>
[Sparse]
public sealed class PlansData
{
    public Strategy strategy;
    public int monthsOfStrategy;

    /// <summary>The last strategy of a peace, and how often in a row it was chosen.</summary>
    public Strategy lastStrategy;
    public int strategyStreak;

    /// <summary>What was in the treasury when the country planned its month; 0 if it has not yet.</summary>
    public float moneyOfMonth;

    /// <summary>How near the next action is.</summary>
    public float chanceToAct;

    /// <summary>How often the country has acted since peace came.</summary>
    public int actionsInPeace;
    public int lastActionMonth = Months.Never;

    /// <summary>When the country last pressed somebody whom it means to attack, and when anybody else.</summary>
    public int lastThreatMonth = Months.Never;
    public int lastUltimatumMonth = Months.Never;

    public AIWarIntent warIntent = AIWarIntent.DoNothing;
    public int warIntentMonth;
    public WarPlanData? warPlan;

    /// <summary>When the country last declared a war.</summary>
    public int lastWarMonth = Months.Never;

    /// <summary>Who has struck the country with a nuclear missile, and when, as long as it has not been avenged; 0 for nobody.</summary>
    public int nuclearAttacker;
    public int nuclearStrikeMonth;

    /// <summary>What the country has done to others in the last year.</summary>
    public List<HabitData> habits = [];
}

public sealed class WarPlanData
{
    public int target;
    public int createdMonth;
    public float desire;
    public float readiness;
    public int stage;
}

public sealed class HabitData
{
    public DiplomaticAction action;

    /// <summary>0 for all countries together.</summary>
    public int target;
    public int lastMonth;
    public int streak;
}
