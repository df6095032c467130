namespace Kestrava.Game.Core;

/// <summary>What countries do to each other, and what else a choice may offer. Numbers without a name are not in use.</summary>
public enum DiplomacyActionType
{
    Diplomacy = 0,
    War = 1,
    Allay = 3,
    NoAllay = 4,
    Pact = 7,
    NoPact = 8,
    Accession = 9,
    Satelitisation = 15,
    NoSatelitisation = 16,
    SendMoney = 17,
    SellProvince = 19,
    SendHumanitarian = 21,
    SpyRevolt = 22,
    SpyPoisonArmy = 23,
    SpyBurnBuilding = 24,
    SpyLowStability = 25,
    BribeAllay = 26,
    QuestWar = 28,
    QuestAllay = 29,
    QuestExpansion = 30,
    QuestSovrath = 31,
    QuestBuildBuilding = 32,
    QuestArmyCreation = 33,
    QuestResource = 34,
    QuestWinBattles = 35,
    QuestTech = 36,
    Discord = 37,
    Facebook = 38,
    Telegram = 39,
    NoSatelitisationByForce = 40,
    Reddit = 41,
    Respect = 42,
    Deference = 43,
    IssueProtest = 44,
    DiplomaticInsult = 45,
    UltimatumProvince = 46,
    UltimatumMoney = 47,
    UltimatumDemobilizeHalfArmy = 48,
    UltimatumChangeGov = 49,
    UltimatumChangeLeader = 50,
    UltimatumSatellization = 51,
    UltimatumBreakAlliance = 52,
    UltimatumBreakPact = 53,
    LeaderBilateralMeeting = 61,
    InternationalConference = 62,
    MajorInternationalSummit = 63,
}

public sealed class DiplomacyActionConfig
{
    public DiplomacyActionType diplomacyActionType;
    public Sprite? sprite;
    public LocalizedText name;
    public LocalizedText Description;

    /// <summary>What the action costs, unless the difficulty says so; for a task what it pays. The rules read entries by their place.</summary>
    [Optional] public List<ResourceValueSimple> actionCostResourceListNormal = [];

    /// <summary>No rule reads it.</summary>
    [Optional] public List<ResourceValueSimple> actionCostResourceListHard = [];
}

public enum MessegeType
{
    Info,
    Diplomatic,
    DeclareWar,
    SingPiece,
    Building,
    Battle,
    Tutorial,
    Rebel,
    Tech,
    Allay,
    Spy,
    Satellite,
    Ultimatum,
}

public sealed class MessegeConfig
{
    public MessegeType messegeType;
    public Sprite? messegeImg;
    public LocalizedText title;
}
