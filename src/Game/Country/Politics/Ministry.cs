using System.Diagnostics.CodeAnalysis;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>A post of the government and who holds it.</summary>
public sealed class Ministry(MinistryType ministryType)
{
    public MinistryType ministryType { get; } = ministryType;

    public PoliticPerson? minister { get; private set; }

    [MemberNotNullWhen(true, nameof(minister))]
    public bool IsMinister => minister is not null;

    public void Hire(PoliticPerson person) => minister = person;

    public void Fire() => minister = null;

    /// <summary>What the holder costs in a month, if paid in this currency.</summary>
    public float GetMinisterSalary(CurrencyType currencyType) =>
        minister?.currenceMaintancePerMonth == currencyType ? minister.maintancePerMonth : 0;
}
