using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>When a person was born, and since when they lead their country.</summary>
public record struct PersonBio(int birthYear, int startYear, int startMonth)
{
    public int birthYear = birthYear;
    [Optional] public int startYear = startYear;
    [Optional] public int startMonth = startMonth;
}

/// <summary>A politician, from the data or generated.</summary>
public sealed class PoliticPerson
{
    public string id = "";

    /// <summary>The country that a person from the data belongs to; nothing for generated ones.</summary>
    public string countryName = "";
    public string name = "";

    /// <summary>The key of the portrait among the persons.</summary>
    public string idImage = "";
    public MinistryType ministryType;
    [Optional] public PersonStatus status;
    [Optional] public PersonReputation politicReputation;
    public PeriodType period;
    public PersonBio bio;
    public LeaderTraitType[] visibleTraits = [];
    [Optional] public LeaderTraitType[] hiddenTraits = [];

    /// <summary>Follows from the traits when the person takes office.</summary>
    [Optional] public LeaderBehaviorProfileType leaderTraits;
    public ModificatorElement[] modificatorElements = [];
    [Optional] public PersonTier personTier = PersonTier.Default;
    [Optional] public CurrencyType currenceMaintancePerMonth = CurrencyType.Money;
    public float maintancePerMonth;
    [Optional] public bool isGenerated;
    [Optional] public bool isPremium;
    [Optional] public bool isShopPremium;

    /// <summary>The modifiers themselves are shared: nothing changes them after their creation.</summary>
    public PoliticPerson Clone()
    {
        var clone = (PoliticPerson)MemberwiseClone();
        clone.modificatorElements = [.. modificatorElements];
        clone.visibleTraits = [.. visibleTraits];
        clone.hiddenTraits = [.. hiddenTraits];
        return clone;
    }
}
