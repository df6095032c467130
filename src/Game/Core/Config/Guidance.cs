namespace Kestrava.Game.Core;

public enum WikiInfoType
{
    Main,
    Resources,
    Country,
    Province,
    Building,
    Army,
    Diplomacy,
    Technology,
    Scenario,
}

/// <summary>One section of the encyclopedia.</summary>
public sealed class WikiInfoConfig
{
    public WikiInfoType wikiInfoType;
    public LocalizedText titleArray;
    public LocalizedText describeArray;
}

public enum AlarmType
{
    War,
    OccupatedProvince,
    RebelInCountry,
    NoArmyBuilding,
    NoArmy,
    LowStability,
    LowRecruit,
    LowMoney,
    BalanceIncome,
    Inflation,
}

/// <summary>A warning in the corner of the screen.</summary>
public sealed class AlarmConfig
{
    public AlarmType alarmType;
    public Sprite? icon;
    public LocalizedText description;
}

/// <summary>Something to read while the player waits, and the scene that goes with it.</summary>
public sealed class HintLoadingStaticData
{
    public LocalizedText hintStringArray;
    public Sprite? image;
}

/// <summary>What the game tells a player who has been away.</summary>
public sealed class NotificationConfigData
{
    public LocalizedText reminderStringTitleWar;
    public LocalizedText reminderStringDescriptionWar;
    public LocalizedText reminderStringTitleDiversion;
    public LocalizedText reminderStringDescriptionDiversion;
    public LocalizedText reminderStringTitleRegular1;
    public LocalizedText reminderStringDescriptionRegular1;
    public LocalizedText reminderStringTitleRegular2;
    public LocalizedText reminderStringDescriptionRegular2;
    public LocalizedText reminderStringTitleRegular3;
    public LocalizedText reminderStringDescriptionRegular3;
    public Sprite? image;
}

/// <summary>An advisor who speaks to the player.</summary>
public sealed class PersonForTutorial
{
    public string name = "";
    public LocalizedText occupation;
    public Sprite? sprite;
}
