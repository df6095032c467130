namespace Kestrava.Game.Core;

/// <summary>A flag that the player has brought in.</summary>
public sealed record CustomFlagData(string id, string fileName, string flagKey, Sprite sprite);
