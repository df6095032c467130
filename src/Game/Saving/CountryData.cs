using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Military;

namespace Kestrava.Game.Saving;

/// <summary>One country of a saved game.</summary>
public sealed class CountryData
{
    public int countryIndex;
    public ArmyData armyData = new();
    public CountryConfig countryConfig = new();
    public DiplomaticData diplomaticData = new();
    public TechTreeData techTreeData = new();
    public CountryEconomyData countryEconomyData = new();
    public GovernmentSaveData governmentSaveData = new();

    /// <summary>For how many days a rebel movement has held land.</summary>
    public int independentDays;

    // How long the present war has lasted, and for how long nobody has won any land in it
    public int monthsOfWar;
    public int monthsOfStalemate;

    /// <summary>What a computer country is about. The player has his plans in his head.</summary>
    public PlansData plans = new();
}
