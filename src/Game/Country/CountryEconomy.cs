namespace Kestrava.Game.Country;

/// <summary>The resources of one country.</summary>
public sealed partial class CountryEconomy;
