using Kestrava.Game.Country;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>Fights battles between armies on the map, day by day.</summary>
public interface IAutoBattleService : IPlayedService
{
    /// <summary>The battles that are fought now.</summary>
    IReadOnlyList<AutoBattle> Battles { get; }

    void Init(GameWorld world);

    /// <summary>Starts a battle.</summary>
    /// <param name="armyA">The player's army, where one takes part.</param>
    /// <param name="armyB">The other side.</param>
    /// <param name="isUpDamage">The player has paid for a stronger battle.</param>
    void StartBattle(ArmyBase armyA, ArmyBase armyB, bool isUpDamage);
}
