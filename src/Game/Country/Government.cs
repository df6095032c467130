namespace Kestrava.Game.Country;

/// <summary>Who rules a country, in which form, and what follows from it.</summary>
public sealed partial class Government;
