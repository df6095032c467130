using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>The units unlocked for direct battles, as the preferences hold them.</summary>
public sealed class DirectBattleSave
{
    public List<ArmyUnit> availableArmyTypes = [];
}
