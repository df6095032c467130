namespace Kestrava.Game.Diplomacy;

/// <summary>How a country stands with every other.</summary>
public sealed partial class DiplomaticReletions;
