namespace Kestrava.Game.Diplomacy;

/// <summary>How large a country is, by its provinces.</summary>
public enum CountrySizeStatus
{
    Microstate,
    SmallPower,
    MiddlePower,
    RegionalPower,
    GreatPower,
    Superpower,
    Sovrath,
}
