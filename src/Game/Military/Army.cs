namespace Kestrava.Game.Military;

/// <summary>The forces of a country and what it can raise.</summary>
public sealed partial class Army;
