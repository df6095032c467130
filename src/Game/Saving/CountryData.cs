using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Saving;

/// <summary>One country of a saved game.</summary>
public sealed class CountryData
{
    public int countryIndex;
    public CountryConfig countryConfig = new();
    public DiplomaticData diplomaticData = new();
}
