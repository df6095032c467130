namespace Kestrava.Game.Core;

public enum HonorsType
{
    Dominator,
    Conqueror,
    Overlord,
    Strategist,
    Commander,
    Architect,
    Tactician,
    Diplomat,
    Visionary,
    Ruler,
    Winner,
    Builder,
    Challenger,
    Supreme,
    Executor,
    Pioneer,
    Leader,
    Unifier,
    Ambassador,
    Champion,
    UpLandAttack,
    UpLandDefence,
    UpAirAttack,
    UpAirDefence,
    UpFleetAttack,
    UpFleetDefence,
    UpSpeedLand,
    UpSpeedAir,
}

/// <summary>A rank of the player; the list rises with the experience.</summary>
public sealed class RankConfig
{
    public Sprite? rankImage;
    public int rankLevel;

    /// <summary>The experience at which the rank is reached.</summary>
    public int rankExperience;
}

/// <summary>An honour card.</summary>
public sealed class CardConfig
{
    public HonorsType honorsType;
    public Sprite? cardImage;
    public int battleLevel;
    public LocalizedText cardName;
    public LocalizedText cardDescription;
}

public sealed class DailyRewardConfig
{
    /// <summary>The place in the series, counted from 1.</summary>
    public int rewardDay;
    public int rewardCount;
    public CurrencyType dailyRewardType;
}
