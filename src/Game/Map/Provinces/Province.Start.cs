namespace Kestrava.Game.Map;

/// <summary>How the province enters a new game, and leaves it.</summary>
public sealed partial class Province
{
    /// <summary>The state in which a province begins a new game under the player or under the computer.</summary>
    public void InitProvinceCountryLinks()
    {
        var difficulty = Game!.GameData.GameComplicationData;
        Stability.Value = isBot ? difficulty.enemyStartStability : difficulty.playerStartStability;
        if (!isBot)
            InitProvinceArmySlots(ProvinceType.Econimical);
    }

    /// <summary>Ends all work with the game. The calendar outlives it and would go on counting.</summary>
    internal void Clear()
    {
        foreach (var slot in _provinceBuildingSlots)
            slot.StopCounting();
        foreach (var slot in _provinceArmySlots)
            slot.StopCounting();
        _provinceBuildingSlots = [];
        _provinceArmySlots = [];
        provinceBuildingQueue.Clear();
        provinceArmiesQueue.Clear();
    }
}
