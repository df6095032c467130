/*
 * Turns a unit or a cell into a card of title, picture and figures. Both Of methods format their
 * values into strings at once, so a card is a snapshot and a new one is needed when the unit
 * changes. Titles are fixed in the player's language at that moment, while the label of a figure
 * looks up the language whenever it is read.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Ui.Tactical;

/// <summary>One figure on the card.</summary>
public sealed record BattleFigure(Sprite Icon, string Value, LocalizedText Name)
{
    public string Label => Name[Languages.OfPlayer];
}

/// <summary>What the player is told about the unit or the cell under the pointer.</summary>
public sealed record BattleCard(string Title, Sprite? Picture, IReadOnlyList<BattleFigure> Figures)
{
    private static readonly LocalizedText _strange = new("battle.strength");
    private static readonly LocalizedText _attack = new("battle.attack");
    private static readonly LocalizedText _armour = new("battle.armour");
    private static readonly LocalizedText _range = new("battle.range");
    private static readonly LocalizedText _open = new("battle.openGround");
    private static readonly LocalizedText _hills = new("terrain.hills");
    private static readonly LocalizedText _forest = new("terrain.forest");
    private static readonly LocalizedText _water = new("battle.water");
    private static readonly LocalizedText _movementCost = new("battle.movementCost");
    private static readonly LocalizedText _defenceBuff = new("battle.defence");
    private static readonly LocalizedText _missedBuff = new("battle.missChance");

    /// <summary>
    /// The name comes from the first base unit, so the list must not be empty. The defence factor
    /// is shown as a percentage without its sign: 0.25 becomes 25.
    /// </summary>
    public static BattleCard Of(Unit unit, Sprite? picture) => new(unit.armyBaseUnits[0].unitNameArray[Languages.OfPlayer], picture,
    [
        new(Icon("icon_health"), $"{unit.HitPoints} / {unit.TotalHitPoints}", _strange),
        new(Icon("icon_attack"), $"{unit.MinAttack} - {unit.MaxAttack}", _attack),
        new(Icon("icon_defence"), $"{unit.DefenceFactor * 100:0}", _armour),
        new(Icon("icon_range"), $"{unit.AttackRange}", _range),
    ]);

    public static BattleCard Of(Cell cell)
    {
        // One decimal at most, and none for whole numbers: a cost of 2 is shown as 2, not 2.0.
        var cost = new BattleFigure(Icon("icon_move"), $"{cell.MovementCost:0.#}", _movementCost);
        // Only the movement cost is read from the cell. The other figures are fixed text for each
        // terrain and have to be changed by hand if the rules of battle change. A cell type
        // without its own case is shown as open ground.
        return cell.cellType switch
        {
            CellType.Mountain => new(_hills[Languages.OfPlayer], Icon("terrain_hills"), [new(Icon("icon_range"), "+ 1", _range), cost]),
            CellType.Forest => new(_forest[Languages.OfPlayer], Icon("terrain_forest"),
                [new(Icon("icon_defence"), "+ 20% - 40%", _defenceBuff), new(Icon("icon_target"), "10%", _missedBuff), cost]),
            CellType.River => new(_water[Languages.OfPlayer], Icon("icon_sea"), [new(Icon("icon_defence"), "- 20%", _defenceBuff), cost]),
            _ => new(_open[Languages.OfPlayer], Icon("terrain_plains"), [cost]),
        };
    }

    private static Sprite Icon(string name) => new(SpriteCategory.UI, name);
}
