using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Workshop.Playground;

/// <summary>Says which kind of enemy belongs here.</summary>
public sealed class SpawnMarker : Component
{
    public ArmyTypeId MonsterTypeId { get; set; } = ArmyTypeId.Land;
}
