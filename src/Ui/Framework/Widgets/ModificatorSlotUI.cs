/*
 * Turns modifiers into badges for a list. ShowAll drops the modifiers without effect and those
 * without a picture config, then has the RowList fill a badge for each of the rest through Show.
 * Show takes the pictures from the static data, and label, strength and hint from _kinds, whose
 * Form tells Write how to print the value. A type therefore needs both a config and an entry in
 * _kinds for a full badge. Line takes its sign from the key of the arrow's picture, not from the
 * value.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using static Kestrava.Game.Core.ModificatorType;

namespace Kestrava.Ui.Framework;

/// <summary>A modifier as a badge: its icon, its strength, whether it rises or falls, and a hint that names it.</summary>
public class ModificatorSlotUI : Row
{
    // Province development counts in tenths where buildings are explained.
    private const float ShownPart = 0.1f;

    /// <summary>How the strength is written, and the text that names the modifier.</summary>
    private static readonly Dictionary<ModificatorType, (Form Form, LocalizedText Hint)> _kinds = new()
    {
        [UpPopulation] = (Form.Percent, new("modificator.population")),
        [DownPopulation] = (Form.Percent, new("modificator.population")),
        [UpStability] = (Form.PlainForBuildings, new("modificator.stability")),
        [DownStability] = (Form.Percent, new("modificator.stability")),
        [UpKorruption] = (Form.Percent, new("modificator.corruption")),
        [DownKorruption] = (Form.Percent, new("modificator.corruption")),
        [UpArmySpirit] = (Form.Percent, new("modificator.armySpirit")),
        [DownArmySpirit] = (Form.Percent, new("modificator.armySpirit")),
        [UpTaxIncome] = (Form.Percent, new("modificator.taxIncome")),
        [DownTaxIncome] = (Form.Percent, new("modificator.taxIncome")),
        [InfantryCreation] = (Form.Plain, new("modificator.infantry")),
        [TankCreation] = (Form.Plain, new("modificator.tanks")),
        [AirplaneCreation] = (Form.Plain, new("modificator.aircraft")),
        [ShipCreation] = (Form.Plain, new("modificator.ships")),
        [UpRecruit] = (Form.PlainForBuildings, new("modificator.recruits")),
        [UpTechCost] = (Form.Percent, new("modificator.techCost")),
        [UpPower] = (Form.PlainForBuildings, new("modificator.power")),
        [UpIncomeBuilding] = (Form.PlainForBuildings, new("modificator.buildingIncome")),
        [DownIncomeBuilding] = (Form.PlainForBuildings, new("modificator.buildingIncome")),
        [UpTechSlot] = (Form.Plain, new("modificator.techSlot")),
        [DownTechSlot] = (Form.Plain, new("modificator.techSlot")),
        [UpArmyLimit] = (Form.Percent, new("modificator.armyLimit")),
        [DownArmyLimit] = (Form.Percent, new("modificator.armyLimit")),
        [UpUnitCost] = (Form.Percent, new("modificator.unitCost")),
        [DownUnitCost] = (Form.Percent, new("modificator.unitCost")),
        [MaintenanceSlot] = (Form.Percent, new("modificator.maintenance")),
        [UpProvinceDefence] = (Form.Percent, new("modificator.provinceDefence")),
        [DownProvinceDefence] = (Form.Percent, new("modificator.provinceDefence")),
        [UpProvinceDevelopment] = (Form.TenthForBuildings, new("modificator.provinceDevelopment")),
        [DownProvinceDevelopment] = (Form.TenthForBuildings, new("modificator.provinceDevelopment")),
        [UpBuildingCost] = (Form.Percent, new("modificator.buildingCost")),
        [DownBuildingCost] = (Form.Percent, new("modificator.buildingCost")),
        [UpCounterintelligence] = (Form.Percent, new("modificator.counterintelligence")),
        [DownCounterintelligence] = (Form.Percent, new("modificator.counterintelligence")),
        [UpContrRevolt] = (Form.Percent, new("modificator.contrRevolt")),
        [DownContrRevolt] = (Form.Percent, new("modificator.contrRevolt")),
        [UpGoldIncome] = (Form.Plain, new("modificator.goldIncome")),
        [DownGoldIncome] = (Form.Plain, new("modificator.goldIncome")),
        [UpUranium] = (Form.Plain, new("modificator.uranium")),
        [BuildNuclearWeaponFactory] = (Form.Plain, new("modificator.nuclearWeaponFactory")),
        [BuildMissileSilo] = (Form.Plain, new("modificator.missileSilo")),
    };

    /// <summary>
    /// Write chooses by this and by isBuildingInfo. The two forms for buildings fall through to the
    /// percentage when that flag is false, so the same type can be an amount in one list and a
    /// share in another.
    /// </summary>
    private enum Form
    {
        /// <summary>
        /// The value times 100, in a building's list too: 0.1 is written as 10%.
        /// </summary>
        Percent,
        /// <summary>
        /// The value as Figures.Short writes it, whatever the flag says: 2 is passed on as 2 and
        /// does not become 200%.
        /// </summary>
        Plain,
        /// <summary>
        /// UpStability with 5 is passed on as 5 for a building; elsewhere a share of 0.05 becomes
        /// 5%.
        /// </summary>
        PlainForBuildings,
        /// <summary>
        /// UpProvinceDevelopment with 5 is shown for a building as 5 × 0.1 = 0.5; elsewhere a share
        /// of 0.05 becomes 5%.
        /// </summary>
        TenthForBuildings,
    }

    /// <summary>
    /// Read in the player's language when Show runs, so a badge already filled keeps its words if
    /// the language changes.
    /// </summary>
    public string Label { get; protected set; } = "";

    /// <summary>
    /// Does not say whether the modifier rises or falls; Line adds that from the arrow.
    /// </summary>
    public string ValueText { get; protected set; } = "";

    public Sprite? ModificatorImage { get; protected set; }

    /// <summary>Name and strength in words: "Stability +10%".</summary>
    public string Line => $"{Label} {Texts.Signed((RiseDownImage?.Key.StartsWith("arrow_fall", StringComparison.Ordinal) == true ? "−" : "+") + ValueText)}";

    /// <summary>The arrow up or down.</summary>
    public Sprite? RiseDownImage { get; protected set; }

    /// <summary>
    /// Null until Show has found the type in _kinds.
    /// </summary>
    public AnimatedButton? ModificatorHintBtn { get; protected set; }

    /// <summary>
    /// Shows a list of modifiers: <c>ModificatorSlotUI.ShowAll(Modificators, person.modificatorElements, isBuildingInfo: false)</c>.
    /// <paramref name="isBuildingInfo"/> says that the values are a building's amounts, not shares. Views show the
    /// list in an ItemsControl of the class explained.
    /// </summary>
    public static void ShowAll(RowList<ModificatorSlotUI> badges, IEnumerable<ModificatorElement> modificators, bool isBuildingInfo)
    {
        var staticData = AllServices.Container.Get<IStaticDataService>();
        // DoesAnything comes first, so the two diplomatic types are dropped without reaching the
        // log. HasBadge lets through only elements with a config, which is what allows the
        // null-forgiving lookup in the callback. Both filters are lazy and run while Fill goes
        // through the list.
        badges.Fill(modificators.Where(DoesAnything).Where(HasBadge), (badge, element) =>
            badge.Show(element, staticData.GetBuildingModificatorConfig(element.modificatorType)!, isBuildingInfo));

        bool HasBadge(ModificatorElement element)
        {
            if (staticData.GetBuildingModificatorConfig(element.modificatorType) is not null)
                return true;
            // A type without a config costs only its own badge: it is logged and skipped, and the
            // rest of the list still appears.
            Log.Error($"ModificatorSlotUI null {element.modificatorType}");
            return false;
        }
    }

    /// <summary>Ministers in older saves still promise success in diplomacy, which nothing listens to.</summary>
    private static bool DoesAnything(ModificatorElement element) =>
        element.modificatorType is not (UpDiplomaticEffectiveness or DownDiplomaticEffectiveness);

    /// <summary>The strength of a modifier as its badge writes it.</summary>
    public static string Write(ModificatorElement element, bool isBuildingInfo) => _kinds[element.modificatorType].Form switch
    {
        Form.Plain => Figures.Short(element.value),
        Form.PlainForBuildings when isBuildingInfo => Figures.Short(element.value),
        Form.TenthForBuildings when isBuildingInfo => Figures.Trimmed(element.value * ShownPart, 2),
        _ => Figures.Trimmed(element.value * 100, 2) + "%",
    };

    private void Show(ModificatorElement element, ModificatorSlotConfig config, bool isBuildingInfo)
    {
        ModificatorImage = config.modificatorImage;
        RiseDownImage = config.riseDownImage;
        // The pictures are set before this check, so a type that has a config but no entry in
        // _kinds still shows them, while label, strength and hint button stay as they were. The
        // check must also come before Write, which indexes the table directly and would throw for
        // such a type.
        if (!_kinds.TryGetValue(element.modificatorType, out var kind))
            return;
        Label = kind.Hint[Languages.OfPlayer];
        ValueText = Write(element, isBuildingInfo);
        // Gets the text itself and not the finished Label, so the hint is read in the player's
        // language each time it is asked for.
        ModificatorHintBtn = HintButton.Create(this, kind.Hint);
    }
}
