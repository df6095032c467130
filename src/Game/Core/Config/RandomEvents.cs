/*
 * Lists the random events of the game by kind and ties a picture to each. Data files hold these
 * values by their exact names, so renaming one here needs the same change in the data.
 */
namespace Kestrava.Game.Core;

public enum RandomGameEventType
{
    Good,
    Bad,
    Neutral,
}

public enum GoodRandomGameEventType
{
    ExtraMoney,
    ExtraReserve,
    ExtraPower,
    TradeBoom,
    SuccessfulEspionage,
    NaturalResourceDiscovery,
    BetterRelation,
    GeneralHero,
    EconomicReform,
    ForeignInvestment,
    ArmyHero,
}

public enum BadRandomGameEventType
{
    ArmyRebel,
    ArmySick,
    Epidemic,
    ArmyAskExtraMoney,
    PoliticalScandal,
    Drought,
    EconomicRecession,
    BorderIncident,
    InflationCrisis,
    BuildingFire,
}

public enum NeutralRandomGameEventType
{
    TechConference,
    PoliticConferense,
    PieceSammit,
    TreatyNegotiations,
    RefugeeCrisis,
    ScientificDiscovery,
    InternationalIncident,
    RisingSocialism,
    TechInvestment,
}

/// <summary>The picture of one event; of the three subtypes only the one of the event's kind counts.</summary>
public sealed class RandomGameEventsConfig
{
    public RandomGameEventType randomGameEventType;
    /// <summary>
    /// A subtype that the file leaves out still holds the first value of its enumeration: a Bad
    /// event reads ExtraMoney here. Look at randomGameEventType before reading any of the three.
    /// </summary>
    [Optional] public GoodRandomGameEventType goodRandomGameEventType;
    [Optional] public BadRandomGameEventType badRandomGameEvent;
    [Optional] public NeutralRandomGameEventType neutralRandomGameEvent;
    public Sprite? image;
}
