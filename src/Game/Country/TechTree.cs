namespace Kestrava.Game.Country;

/// <summary>What a country has researched and is researching.</summary>
public sealed partial class TechTree;
