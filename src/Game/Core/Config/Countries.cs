namespace Kestrava.Game.Core;

public enum PeriodType
{
    Period2025,
    Period1990,
    Period1960,
}

public enum CountryEconomic
{
    Low,
    Medium,
    High,
}

public enum CountryDemocracy
{
    Low,
    Medium,
    High,
}

public enum ProduceType
{
    Agro,
    Cultural,
    Trade,
    Industrial,
}

/// <summary>Which names and faces the people of a country have.</summary>
public enum CultureWideListType
{
    AngloWestern,
    RomanceWestern,
    GermanicWestern,
    Nordic,
    Slavic,
    FinnoUgric,
    Balkan,
    Turkic,
    Caucasian,
    CentralAsian,
    Arabic,
    PersianIranian,
    NorthAfrican,
    WestAfrican,
    EastAfrican,
    SubSaharanAfrican,
    Chinese,
    Japanese,
    Korean,
    Vietnamese,
    SouthAsian,
    SoutheastAsian,
    LatinAmerican,
    IndigenousAmerican,
    IndigenousOceanian,
}

public enum DiplomaticInfluenceStatus
{
    IsolatedState,
    RecognizedState,
    InfluentialState,
    RegionalPower,
    GreatPower,
    WorldPower,
    Sovrath,
}

public enum Doctrine
{
    West,
    East,
}

/// <summary>A country's identity and its state at the start. A running game and its saves hold clones.</summary>
public sealed class CountryConfig
{
    public string CountryName = "";
    public int CountryIndex;
    [Optional] public bool isRebel;

    /// <summary>In thousands.</summary>
    public float CountryPopulation;

    /// <summary>In billions of dollars a year.</summary>
    public float GDP;

    /// <summary>How hard the country is to play, from 1 on; 0 when it is not set.</summary>
    public int Copmlication;
    public CountryEconomic CountryEconomic;
    public CountryDemocracy CountryDemocracy;
    public GovernmentType GovernmentType;
    public ProduceType ProduceType;
    public CultureWideListType CultureType;
    public string FlagKey = "";
    [Optional] public bool isCreatedCountry;
    [Optional] public bool isCustomFlag;
    [Optional] public bool isCustomName;
    public Rgba32 Color;
    [Optional] public List<int> WarList = [];
    [Optional] public int Provinces;
    [Optional] public List<int> FriendList = [];
    [Optional] public List<int> EnemyList = [];
    [Optional] public bool isSatellite;
    [Optional] public int patronCountryIndex;
    public DiplomaticInfluenceStatus diplomaticInfluenceStatus;
    [Optional] public bool isNeedRank;
    [Optional] public int needRank;
    public Doctrine doctrine;

    /// <summary>In thousands of soldiers. The start levels beside the counts are -1 for "nothing researched".</summary>
    public int landArmyCount;
    public int landArmyTech;
    public int aviationCount;
    public int aviationTech;
    public int fleetCount;
    public int fleetTech;
    [Optional] public bool isNuclearTacticMissiles;
    [Optional] public bool isNuclearIntercontinentalMissiles;
    [Optional] public bool isMilitaryExporter;

    /// <summary>The name as the player reads it. What he has typed himself stays as it is.</summary>
    public string ShownName => isCustomName ? CountryName : CountryNaming.Translate(CountryName);

    /// <summary>The same inside a sentence. <see cref="Texts.Fill"/> gives it a capital where it begins one.</summary>
    public string NameInSentence => isCustomName ? CountryName : CountryNaming.TranslateInSentence(CountryName);

    /// <summary>The stars that warn the player. Countries without a difficulty of their own go by their wealth.</summary>
    public int Stars => Copmlication >= 1 ? Copmlication : CountryEconomic switch
    {
        CountryEconomic.High => 1,
        CountryEconomic.Medium => 2,
        _ => 3,
    };

    public CountryConfig Clone()
    {
        var clone = (CountryConfig)MemberwiseClone();
        clone.WarList = [.. WarList ?? []];
        clone.FriendList = [.. FriendList ?? []];
        clone.EnemyList = [.. EnemyList ?? []];
        return clone;
    }
}

/// <summary>What all rebel movements share.</summary>
public sealed class RebelConfig
{
    /// <summary>Hatches provinces that a foreign army holds.</summary>
    public Sprite? OccupatedTexture;
    public string FlagKey = "";

    /// <summary>Flags for the countries that rebels found.</summary>
    public string[] FlagRebelKeyList = [];

    /// <summary>Days that a movement must hold out before it becomes a country.</summary>
    public int IndependendPeriod;
    public int startMoney;
}

/// <summary>One step of the ladder of influence.</summary>
public sealed class CountryInfluenceStatus
{
    public DiplomaticInfluenceStatus type;
    public LocalizedText name;
    public string imageId = "";

    /// <summary>A country stands on this step while its influence is below this and not below the step before.</summary>
    public int requireDiplomaticInfluenceInfluence;
}
