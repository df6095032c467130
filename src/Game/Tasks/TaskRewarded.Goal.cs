using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tasks;

/// <summary>What each type of task counts, and how the player sees it.</summary>
public sealed partial class TaskRewarded
{
    private static readonly LocalizedText _amountString = new("task.amount");
    private static readonly LocalizedText _months = new("task.months");
    private static readonly LocalizedText _influence = new("hud.influence");

    public string taskName => Quest?.name[Language] ?? "";

    /// <summary>What is to be done, as rich text.</summary>
    public string describtion => $"{Quest?.Description[Language]} <color=#FFEFAF>{NameTarget()}</color>";

    /// <summary>The months that are left, or that there will be.</summary>
    public string TimeText => _months.Count(GetTimeToFinish(), Language);

    /// <summary>The sign of its type.</summary>
    public Sprite? image => Quest?.sprite;

    /// <summary>The flag of the country that it is about.</summary>
    public Sprite? TargetFlag => taskType switch
    {
        TaskType.Alliance or TaskType.War => FlagOf(data.target),
        TaskType.Expansion => FlagOf(TargetProvince?.countryIndex ?? 0),
        TaskType.Sovrath => FlagOf(world.Player.CountryIndex),
        _ => null,
    };

    /// <summary>The building, unit or resource that it is about.</summary>
    public Sprite? TargetImage => taskType switch
    {
        TaskType.BuildBuilding => Building?.buildingImg2 ?? Building?.buildingImg,
        TaskType.ArmyCreation => world.StaticData.GetImage(SpriteCategory.Unit, Unit?.imageKey ?? ""),
        TaskType.Resource => world.StaticData.GetResourceConfig(Resource == ResourceType.Prestige ? ResourceType.DiplomaticInfluence : Resource)?.resourceSprite,
        TaskType.WinBattle => image,
        _ => null,
    };

    /// <summary>Its pictures do not show its type yet.</summary>
    public bool HasSign => taskType != TaskType.WinBattle;

    /// <summary>The record that gives tasks of a type their name, their text and their rewards.</summary>
    internal static DiplomacyActionType QuestOf(TaskType type) => type switch
    {
        TaskType.Alliance => DiplomacyActionType.QuestAllay,
        TaskType.War => DiplomacyActionType.QuestWar,
        TaskType.Expansion => DiplomacyActionType.QuestExpansion,
        TaskType.Sovrath => DiplomacyActionType.QuestSovrath,
        TaskType.BuildBuilding => DiplomacyActionType.QuestBuildBuilding,
        TaskType.ArmyCreation => DiplomacyActionType.QuestArmyCreation,
        TaskType.Resource => DiplomacyActionType.QuestResource,
        TaskType.WinBattle => DiplomacyActionType.QuestWinBattles,
        _ => DiplomacyActionType.QuestTech,
    };

    /// <summary>The country to be befriended or attacked.</summary>
    internal int? TargetCountry => taskType is TaskType.Alliance or TaskType.War ? data.target : null;

    /// <summary>Whether it and a task of the other type cannot both be done: friends are not robbed.</summary>
    internal bool Contradicts(TaskType other, int country) =>
        taskType == TaskType.Alliance != (other == TaskType.Alliance) && country == (TargetCountry ?? (taskType == TaskType.Expansion ? TargetProvince?.countryIndex : null));

    /// <summary>What a country has of a resource. Tasks know influence as prestige.</summary>
    internal static float GetAmount(CountryEconomy economy, ResourceType resource) =>
        economy.GetAmount(resource == ResourceType.Prestige ? ResourceType.DiplomaticInfluence : resource);

    private int Language => world.GameData.gameLanguage;

    private DiplomacyActionConfig? Quest => world.StaticData.GetDiplomacyActionConfig(QuestOf(taskType));

    private Province? TargetProvince => world.Map.GetProvince(data.target);

    private string NameOfProvince => Texts.Name(TargetProvince?.name ?? "");

    private BuildingConfig? Building => world.Buildings.GetBuildingConfig((BuildingType)data.target);

    private ArmyStaticData? Unit => world.StaticData.GetUnitConfigByType((ArmyUnit)data.target);

    private ResourceType Resource => (ResourceType)data.target;

    /// <summary>How much there is now of what the task asks for, or has been done for it. What is either so or not counts as one.</summary>
    internal int CountNow() => taskType switch
    {
        TaskType.Alliance => world.Player.diplomaticReletions.IsAllianceWith(data.target) ? 1 : 0,
        TaskType.War => world.Player.diplomaticReletions.IsWarWith(data.target) ? 1 : 0,
        TaskType.Expansion => TargetProvince?.countryIndex == world.Player.CountryIndex ? 1 : 0,
        TaskType.Sovrath => world.Player.provinces.Count,
        TaskType.BuildBuilding => world.Player.provinces.Count(province => data.places!.Contains(province.Index) && IsBuiltIn(province)),
        TaskType.ArmyCreation or TaskType.WinBattle => data.winCount,
        TaskType.Resource => (int)GetAmount(world.Player.countryEconomy, Resource),
        _ => 0,
    };

    /// <summary>The game still has what a stored task asks for.</summary>
    internal bool IsKnown() => data.needCount > 0 && taskState is TaskState.Available or TaskState.Ongoing or TaskState.Done && taskType switch
    {
        TaskType.Alliance or TaskType.War => world.Map.GetCountry(data.target) is not null,
        TaskType.Expansion => TargetProvince is not null,
        TaskType.BuildBuilding => Building is not null,
        TaskType.ArmyCreation => Unit is not null,
        _ => Enum.IsDefined(taskType),
    };

    private bool IsBuiltIn(Province province) => province.provinceBuildingSlots.Any(slot => slot.CurrentBuiltConfig?.buildingType == (BuildingType)data.target);

    /// <summary>It stands there, or is ordered.</summary>
    private bool HasBuilding(Province province) => province.IsHasTypeBuilding((BuildingType)data.target);

    private string NameTarget() => taskType switch
    {
        TaskType.Alliance or TaskType.War => NameOf(data.target),
        TaskType.Expansion => taskState == TaskState.Done ? NameOfProvince : $"{NameOfProvince} ({NameOf(TargetProvince?.countryIndex ?? 0)})",
        TaskType.BuildBuilding => Amount(Building?.buildingNameArray ?? default),
        TaskType.ArmyCreation => Amount(Unit?.armyBaseUnit.unitNameArray ?? default),
        TaskType.Resource => $"{(Resource == ResourceType.Prestige ? _influence[Language] : world.StaticData.GetResourceName(Resource))}\u00A0{data.needCount}",
        _ => $"{data.needCount}",
    };

    private string Amount(LocalizedText name) => string.Format(_amountString[Language], name[Language], data.needCount);

    private string NameOf(int country) => Texts.Name(ConfigOf(country));

    private Sprite? FlagOf(int country) => world.StaticData.GetImage(SpriteCategory.Flag, ConfigOf(country).FlagKey);

    // The player still reads of a country that is gone.
    private CountryConfig ConfigOf(int country) =>
        world.Countries.GetCountry(country)?.countryConfig ?? world.StaticData.GetCountryConfigStatic(country);
}
