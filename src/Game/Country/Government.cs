using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>Who rules a country, in which form, and what follows from it.</summary>
public sealed partial class Government
{
    /// <summary>What the ministers who are paid in this currency cost in a month.</summary>
    public float GetAllSalarySpend(CurrencyType currencyType) => 0;

    /// <summary>Dismisses every minister who is paid in gold.</summary>
    public void FireGoldMinisters()
    {
    }
}
