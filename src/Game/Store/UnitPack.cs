using System.Globalization;
using Kestrava.Game.Core;

namespace Kestrava.Game.Store;

/// <summary>Units that the store gives together: of one kind, and from one side's arsenal.</summary>
/// <param name="Price">In gold, where they are not a present.</param>
/// <param name="Word">The text that names so many of them.</param>
public sealed record UnitPack(ArmyUnit East, ArmyUnit West, int Price, string Word = "", int Count = 5)
{
    private static readonly LocalizedText _countString = new("shop.count");

    public static UnitPack SelfPropelledGuns { get; } = new(ArmyUnit.SPA2C19, ArmyUnit.XM2001Crusader, 20, "five_spa");

    /// <summary>The store does not show them.</summary>
    public static UnitPack MediumTanks { get; } = new(ArmyUnit.T80, ArmyUnit.Leopard1, 20);

    public static UnitPack HeavyTanks { get; } = new(ArmyUnit.T90, ArmyUnit.M1Abrams, 20, "five_tanks");

    public static UnitPack MissileLauncher { get; } = new(ArmyUnit.Iskander, ArmyUnit.Hrim2, 25, "one_missile", Count: 1);

    public static UnitPack Fighters { get; } = new(ArmyUnit.Su35, ArmyUnit.F35, 30, "five_fighters");

    public static UnitPack Bombers { get; } = new(ArmyUnit.Tu22m, ArmyUnit.B52, 30, "five_bombers");

    public static UnitPack Frigates { get; } = new(ArmyUnit.Lider, ArmyUnit.Zumwalt, 30, "five_frigates");

    /// <summary>How many of what, as in "5 fighters".</summary>
    public string Text => string.Format(CultureInfo.InvariantCulture, _countString[Languages.OfPlayer], Count, Name);

    /// <summary>The word for so many of them.</summary>
    public string Name => new LocalizedText($"shop.units.{Word}")[Languages.OfPlayer];

    public ArmyUnit Of(Doctrine doctrine) => doctrine == Doctrine.East ? East : West;
}
