using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

public sealed class AutoBattleService : IAutoBattleService
{
    private readonly List<AutoBattle> _battles = [];

    private GameWorld? _world;

    public IReadOnlyList<AutoBattle> Battles => _battles;

    public void Init(GameWorld world)
    {
        Clear();
        _world = world;
    }

    public void StartBattle(ArmyBase armyA, ArmyBase armyB, bool isUpDamage)
    {
        var battle = new AutoBattle(_world!, armyA, armyB, isUpDamage);
        _battles.Add(battle);
        battle.Ended = () => _battles.Remove(battle);
    }

    public void Clear()
    {
        foreach (var battle in _battles.ToList())
            battle.DestroyService();
        _world = null;
    }
}
