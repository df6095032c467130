using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>A country that fights a battle, as the player reads and sees it.</summary>
public sealed record BattleParty(string Name, Sprite? Flag);
