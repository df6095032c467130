using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

// What the player owns for direct battles.
public sealed partial class GameData
{
    private const string DirectBattleKey = "DirectBattleSave";

    private readonly List<ArmyUnit> _directBattleAvailableArmyTypes = [];

    public ResourceValue battle { get; } = Stored("Battle", 3);

    public ResourceValue battlePlayed { get; } = Stored("BattlePlayed", 0);

    public ResourceValue battleStars { get; } = Stored("BattleStars", 20);

    public ResourceValue badge { get; } = Stored("Badge", 0);

    public IReadOnlyList<ArmyUnit> directBattleAvailableArmyTypes => _directBattleAvailableArmyTypes;

    public void ChangeBattle(float count, bool addOrMinus) => Change(battle, count, addOrMinus);

    public void ChangeBattlePlayed(float count, bool addOrMinus) => Change(battlePlayed, count, addOrMinus);

    public void ChangeBattleStarts(float count, bool addOrMinus) => Change(battleStars, count, addOrMinus);

    public void ChangeBadge(float count, bool addOrMinus) => Change(badge, count, addOrMinus);

    public bool IsDirectBattleArmyOpen(ArmyUnit armyUnitType) => _directBattleAvailableArmyTypes.Contains(armyUnitType);

    public void AddDirectBattleArmyType(ArmyUnit armyUnitType)
    {
        if (IsDirectBattleArmyOpen(armyUnitType))
            return;
        _directBattleAvailableArmyTypes.Add(armyUnitType);
        Preferences.SetRecord(DirectBattleKey, new DirectBattleSave { availableArmyTypes = _directBattleAvailableArmyTypes });
        Preferences.Flush();
    }

    private static ResourceValue Stored(string key, float defaultValue) => new(Preferences.GetFloat(key, defaultValue), key);

    private static void Change(ResourceValue counter, float count, bool addOrMinus)
    {
        counter.Value += addOrMinus ? count : -count;
        Preferences.SetFloat(counter.Key!, counter.Value);
    }

    private void RestoreDirectBattleArmies()
    {
        _directBattleAvailableArmyTypes.AddRange(Preferences.GetRecord<DirectBattleSave>(DirectBattleKey)?.availableArmyTypes ?? []);
        if (_directBattleAvailableArmyTypes.Count == 0)
            _directBattleAvailableArmyTypes.AddRange([ArmyUnit.M706, ArmyUnit.BRDM2]);
    }
}
