using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Ui.Tactical;

/// <summary>One figure on the card.</summary>
public sealed record BattleFigure(Sprite Icon, string Value, LocalizedText Name)
{
    public string Label => Name[Languages.OfPlayer];

    /// <summary>What the ground gives to those who stand on it.</summary>
    public bool IsGain { get; init; }

    /// <summary>What it takes from them.</summary>
    public bool IsLoss { get; init; }
}

/// <summary>What is left of a unit.</summary>
public sealed record BattleStrength(int Left, int Total)
{
    public string Text => $"{Left} / {Total}";

    public float Share => (float)Left / Total;
}

/// <summary>What the player is told about the unit or the cell under the pointer.</summary>
public sealed record BattleCard(string Title, Sprite? Picture, IReadOnlyList<BattleFigure> Figures)
{
    private static readonly LocalizedText _attack = new("battle.attack");
    private static readonly LocalizedText _armour = new("battle.armour");
    private static readonly LocalizedText _range = new("battle.range");
    private static readonly LocalizedText _attackrangeBuff = new("info.attackRange");
    private static readonly LocalizedText _open = new("battle.openGround");
    private static readonly LocalizedText _hills = new("terrain.hills");
    private static readonly LocalizedText _forest = new("terrain.forest");
    private static readonly LocalizedText _water = new("battle.water");
    private static readonly LocalizedText _movementCost = new("battle.movementCost");
    private static readonly LocalizedText _defenceBuff = new("battle.defence");
    private static readonly LocalizedText _defenceOnFoot = new("battle.defenceOnFoot");
    private static readonly LocalizedText _defenceOfVehicles = new("battle.defenceOfVehicles");
    private static readonly LocalizedText _missedBuff = new("battle.missChance");
    private static readonly LocalizedText _surrounded = new("battle.surrounded");
    private static readonly LocalizedText _doubleDamage = new("battle.doubleDamage");
    private static readonly LocalizedText _againstArmour = new("battle.againstArmour");
    private static readonly LocalizedText _againstInfantry = new("battle.againstInfantry");
    private static readonly LocalizedText _againstArtillery = new("battle.againstArtillery");
    private static readonly LocalizedText _bombs = new("battle.bombs");

    /// <summary>Nothing for a cell.</summary>
    public BattleStrength? Strength { get; private init; }

    public bool IsEnemy { get; private init; }

    public static BattleCard Of(Unit unit, Sprite? picture) => new(unit.armyBaseUnits[0].unitNameArray[Languages.OfPlayer], picture,
    [
        new(Icon("icon_attack"), $"{unit.MinAttack} - {unit.MaxAttack}", _attack),
        new(Icon("icon_defence"), $"{unit.DefenceFactor * 100:0}", _armour),
        new(Icon("icon_range"), $"{unit.AttackRange}", _range),
        .. BonusOf(unit),
        .. SignsOf(unit),
    ])
    {
        Strength = new BattleStrength(unit.unitUI.unitCount, unit.unitUI.totalCount),
        IsEnemy = unit.PlayerNumber != 0,
    };

    public static BattleCard Of(Cell cell)
    {
        var (name, picture) = cell.cellType switch
        {
            CellType.Mountain => (_hills, "terrain_hills"),
            CellType.Forest => (_forest, "terrain_forest"),
            CellType.River => (_water, "terrain_water"),
            _ => (_open, "terrain_plains"),
        };
        return new(name[Languages.OfPlayer], Icon(picture),
            [.. cell.buffAbilities.SelectMany(EffectsOf), new(Icon("icon_move"), $"{cell.MovementCost:0.#}", _movementCost)]);
    }

    /// <summary>What the ground does to whoever comes to stand on it.</summary>
    private static IEnumerable<BattleFigure> EffectsOf(Buff buff) => buff.buffType switch
    {
        TBBuffType.DefenceBuff =>
        [
            new(Icon("modifier_infantry"), $"+ {Percent(buff.FactorFor(ArmyUnitType.LAV))}", _defenceOnFoot) { IsGain = true },
            new(Icon("modifier_tank"), $"+ {Percent(buff.factor)}", _defenceOfVehicles) { IsGain = true },
        ],
        // The lots are counted from 0.
        TBBuffType.MissedBuff => [new(Icon("icon_target"), $"{buff.factor + 1:0}%", _missedBuff) { IsGain = true }],
        _ => SignOf(buff.buffType, buff.factor),
    };

    private static IEnumerable<BattleFigure> BonusOf(Unit unit)
    {
        (string Icon, LocalizedText Name)? prey = unit.Prey switch
        {
            LandArmyUnitType.Armor => ("modifier_tank", _againstArmour),
            LandArmyUnitType.Infantry => ("modifier_infantry", _againstInfantry),
            LandArmyUnitType.Artillery => ("modifier_artillery", _againstArtillery),
            _ => null,
        };
        if (prey is var (icon, name))
            yield return new(Icon(icon), $"+ {Percent(Unit.ClassBonus - 1)}", name) { IsGain = true };
    }

    /// <summary>Names what the signs on the unit's plate tell.</summary>
    private static IEnumerable<BattleFigure> SignsOf(Unit unit)
    {
        if (unit.isDoubleAttack)
            yield return new(Icon("icon_star"), "x 2", _doubleDamage) { IsGain = true };
        foreach (var sign in unit.Buffs.SelectMany(buff => SignOf(buff, unit.GetBuff(buff))))
            yield return sign;
        if (unit.unitUI.bombingCount is { } bombs)
            yield return new(Icon("projectile_plane_bomb_map"), $"{bombs}", _bombs);
    }

    /// <summary>One effect of the ground or of enemies all around; nothing for those that need no sign.</summary>
    private static BattleFigure[] SignOf(TBBuffType buff, float factor) => buff switch
    {
        TBBuffType.DefenceBuff => [new(Icon("icon_defence"), $"+ {Percent(factor)}", _defenceBuff) { IsGain = true }],
        TBBuffType.DefenceDeBuff => [new(Icon("icon_defence"), $"- {Percent(-factor)}", _defenceBuff) { IsLoss = true }],
        TBBuffType.RangeAttackBuff => [new(Icon("icon_range"), $"+ {factor:0}", _attackrangeBuff) { IsGain = true }],
        TBBuffType.SurroundedDebuff => [new(Icon("icon_warning"), $"- {Percent(factor)}", _surrounded) { IsLoss = true }],
        _ => [],
    };

    private static string Percent(float share) => $"{share * 100:0}%";

    private static Sprite Icon(string name) => new(SpriteCategory.UI, name);
}
