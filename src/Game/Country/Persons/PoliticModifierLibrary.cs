using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Core.ModificatorType;

namespace Kestrava.Game.Country;

/// <summary>The modifiers that generated politicians may bring, and how strong each can be.</summary>
public static class PoliticModifierLibrary
{
    /// <summary>Every value is a whole number of these.</summary>
    public const float Step = 0.05f;

    private static readonly (ModificatorType, ModificatorType)[] ConflictPairs =
    [
        (UpTaxIncome, DownTaxIncome),
        (UpArmyLimit, DownArmyLimit),
        (UpArmySpirit, DownArmySpirit),
        (UpPopulation, DownPopulation),
        (UpStability, DownStability),
        (UpIncomeBuilding, DownIncomeBuilding),
        (UpProvinceDefence, DownProvinceDefence),
        (UpContrRevolt, DownContrRevolt),
        (UpCounterintelligence, DownCounterintelligence),
    ];

    public static IReadOnlyDictionary<MinistryType, ModificatorType[]> Good { get; } = new Dictionary<MinistryType, ModificatorType[]>
    {
        [MinistryType.HeadOfState] =
        [
            UpPopulation, UpStability, UpArmySpirit, UpArmyLimit, DownUnitCost, UpProvinceDefence, DownKorruption, UpTaxIncome,
            UpIncomeBuilding, DownBuildingCost, UpContrRevolt, UpCounterintelligence,
        ],
        [MinistryType.DefenceMinistry] = [UpArmySpirit, UpArmyLimit, DownUnitCost, UpProvinceDefence],
        [MinistryType.FinanceMinistry] = [DownKorruption, UpTaxIncome, UpIncomeBuilding, DownBuildingCost],
        [MinistryType.HeadOfIntelligence] = [UpCounterintelligence, UpContrRevolt],
    };

    public static IReadOnlyList<ModificatorType> Bad { get; } =
    [
        DownPopulation, DownStability, UpKorruption, DownTaxIncome, DownIncomeBuilding, DownArmySpirit, UpUnitCost, UpBuildingCost,
        DownArmyLimit, DownProvinceDefence, DownCounterintelligence, DownContrRevolt,
    ];

    /// <summary>The person has this modifier already, or the one that would undo it.</summary>
    public static bool HasConflict(ModificatorType type, IReadOnlyCollection<ModificatorType> used) =>
        used.Contains(type) || ConflictPairs.Any(pair =>
            pair.Item1 == type && used.Contains(pair.Item2) || pair.Item2 == type && used.Contains(pair.Item1));

    /// <summary>How much the modifier changes; its type says whether that helps or harms.</summary>
    public static float GetValue(ModificatorType type) => Dice.Rules.Range(1, GetMostSteps(type) + 1) * Step;

    private static int GetMostSteps(ModificatorType type) => type switch
    {
        DownKorruption => 1,
        UpKorruption or UpArmySpirit or DownArmySpirit or DownTaxIncome or DownArmyLimit or UpProvinceDefence or DownProvinceDefence
            or UpBuildingCost => 3,
        UpArmyLimit or UpContrRevolt or DownContrRevolt => 5,
        UpCounterintelligence or DownCounterintelligence => 7,
        _ => 2,
    };
}
