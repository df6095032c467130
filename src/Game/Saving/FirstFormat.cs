using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Saving;

/// <summary>The units of saved games of the first format.</summary>
internal static class FirstFormat
{
    private static readonly ArmyUnit[] _units =
    [
        ArmyUnit.M706, ArmyUnit.HMMWV, ArmyUnit.HMMWV, ArmyUnit.LAV25, ArmyUnit.M2Bradly, ArmyUnit.M40, ArmyUnit.XM2001Crusader, ArmyUnit.M270, ArmyUnit.LAV25,
        ArmyUnit.M3Stuart, ArmyUnit.Leopard1, ArmyUnit.M1Abrams, ArmyUnit.F86, ArmyUnit.F84, ArmyUnit.B29, ArmyUnit.AH1, ArmyUnit.PT109, ArmyUnit.OHPerry,
        ArmyUnit.ArleighBurke, ArmyUnit.KittyHawk, ArmyUnit.B52, ArmyUnit.F16, ArmyUnit.MQ9, ArmyUnit.Hrim2, ArmyUnit.M270, ArmyUnit.PermitSSN, ArmyUnit.C130,
        ArmyUnit.F22, ArmyUnit.X47, ArmyUnit.Leopard2A7, ArmyUnit.PZH2000, ArmyUnit.LCS1Freedom, ArmyUnit.OhioSSN, ArmyUnit.Toyota,
    ];

    /// <summary>Lets the forces tell their units as those of newer files do. Their file has not been looked through yet and may lack entries.</summary>
    public static void Renew(ArmyData army)
    {
        foreach (var available in new[] { army.landArmyAvailableUnit, army.aviationAvailableUnit, army.fleetAvailableUnit })
        {
            for (var i = 0; i < available.Count; i++)
                available[i] = ConvertOldToNew((int)available[i]);
        }
        foreach (var stored in army.tanks.Concat(army.airplanes).Concat(army.ships).OfType<ArmySaveData>())
        {
            stored.armyUnitType = default;
            foreach (var unit in stored.unitSaveDatas.OfType<UnitSaveData>())
                (unit.armyUnit, unit.armyUnitType) = (ConvertOldToNew((int)unit.armyUnitType), default);
        }
    }

    public static ArmyUnit ConvertOldToNew(int oldUnitIndex) => oldUnitIndex >= 0 && oldUnitIndex < _units.Length ? _units[oldUnitIndex] : ArmyUnit.M706;
}
