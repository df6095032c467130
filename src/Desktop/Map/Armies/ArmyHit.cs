using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>What the player points at among the armies.</summary>
/// <param name="Army">The army that is meant.</param>
/// <param name="PartingZoom">Set where several armies share a plate: the zoom from which on each has its own.</param>
internal readonly record struct ArmyHit(MovingObject Army, float? PartingZoom = null);
