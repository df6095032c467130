using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>
/// How one country stands with another. The other keeps a record of its own, which may differ.
/// To have a record of a country is to have an embassy there.
/// </summary>
public sealed class CountryReletion(CountryConfig countryConfig, int relationIndex)
{
    public const int MaxRelation = 200;

    private const int Indifference = 100;

    private const int MemoryCapacity = 24;

    /// <summary>The other country.</summary>
    public CountryConfig countryConfig { get; } = countryConfig;

    /// <summary>From 0, hatred, to 200; 100 is indifferent.</summary>
    public int relationIndex { get; set; } = relationIndex;

    public bool isWar { get; set => Set(ref field, value); }

    /// <summary>One of the two has declared war on the other: neither has only come to help an ally.</summary>
    public bool IsOwnWar { get; set; }

    public bool isAlliance { get; set => Set(ref field, value); }

    public bool isPact { get; set => Set(ref field, value); }

    /// <summary>The other country is our satellite.</summary>
    public bool isSatellite { get; set => Set(ref field, value); }

    /// <summary>We are the other country's satellite.</summary>
    public bool isPatron { get; set => Set(ref field, value); }

    /// <summary>An alliance of equals, which both sides are free to leave.</summary>
    public bool IsFreeAlliance => isAlliance && !isSatellite && !isPatron;

    /// <summary>Tells the keeper of the record that a war or a bond has begun or ended.</summary>
    internal Action? BondsChanged { get; init; }

    /// <summary>The month in which the last war with the other country ended; 0 if there was none.</summary>
    public int finishWarWithUsInMonth { get; internal set; }

    public int lastPactOfferedMonth { get; set; } = Months.Never;

    public int lastAllianceOfferedMonth { get; set; } = Months.Never;

    public int lastPactRejectedMonth { get; set; } = Months.Never;

    public int lastAllianceRejectedMonth { get; set; } = Months.Never;

    /// <summary>What happened between the two; nothing until there is something to remember.</summary>
    public MemoryLog? memoryLog { get; set; }

    public void ChangeRelation(int count, bool addOrMinus) => relationIndex += LimitChange(addOrMinus ? count : -count);

    /// <summary>What comes of a change: nobody can be loved or hated more than wholly.</summary>
    public int LimitChange(int change) => Math.Clamp(relationIndex + change, 0, MaxRelation) - relationIndex;

    /// <summary>Old love and old hatred fade, unless a war keeps them alive.</summary>
    public void Fade(int count)
    {
        if (!isWar)
            relationIndex += Math.Clamp(Indifference - relationIndex, -count, count);
    }

    public void DeclareWar(int changeRelation)
    {
        isWar = true;
        ChangeRelation(changeRelation, false);
    }

    public void SignPeace(int currentMonth)
    {
        isWar = IsOwnWar = false;
        finishWarWithUsInMonth = currentMonth;
    }

    public void SignAlliance(int changeRelation)
    {
        isAlliance = true;
        ChangeRelation(changeRelation, true);
    }

    /// <summary>Nobody is the satellite of a country that no longer stands by him.</summary>
    public void CencelAlliance(int changeRelation)
    {
        isAlliance = isSatellite = isPatron = false;
        ChangeRelation(changeRelation, false);
    }

    public void SignPact(int changeRelation)
    {
        isPact = true;
        ChangeRelation(changeRelation, true);
    }

    public void CencelPact(int changeRelation)
    {
        isPact = false;
        ChangeRelation(changeRelation, false);
    }

    public void SignSattelization(int changeRelation, bool isPatron)
    {
        this.isPatron = isPatron;
        isSatellite = !isPatron;
        ChangeRelation(changeRelation, true);
    }

    public void CenceSattelization(int changeRelation)
    {
        isSatellite = false;
        isPatron = false;
        ChangeRelation(changeRelation, false);
    }

    public MemoryLog GetMemoryLog() => memoryLog ??= new MemoryLog(MemoryCapacity);

    public void AddSignificantEvent(MemoryEventType type, int currentMonth, float intensity) =>
        GetMemoryLog().AddEvent(type, currentMonth, intensity);

    private void Set(ref bool bond, bool value)
    {
        if (bond == value)
            return;
        bond = value;
        BondsChanged?.Invoke();
    }
}
