using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Core;

/// <summary>
/// How records are written in the data files: every field by its own name, enumerations by name, texts by their key,
/// pictures as "Category/Key", colours as "#RRGGBB". Only fields marked <see cref="OptionalAttribute"/> may be left out.
/// </summary>
[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    RespectNullableAnnotations = true,
    AllowDuplicateProperties = false,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    ReadCommentHandling = JsonCommentHandling.Skip,
    Converters =
    [
        typeof(EnumNameConverter),
        typeof(LocalizedTextConverter),
        typeof(SpriteConverter),
        typeof(RgbaConverter),
        typeof(Rgba32Converter),
    ])]
[JsonSerializable(typeof(List<AlarmConfig>))]
[JsonSerializable(typeof(List<ArmyStaticData>))]
[JsonSerializable(typeof(List<BuildingConfig>))]
[JsonSerializable(typeof(List<CardConfig>))]
[JsonSerializable(typeof(List<ContinentCampaignData>))]
[JsonSerializable(typeof(List<CountryConfig>))]
[JsonSerializable(typeof(List<CountryInfluenceStatus>))]
[JsonSerializable(typeof(List<Culture>))]
[JsonSerializable(typeof(List<DailyRewardConfig>))]
[JsonSerializable(typeof(List<DiplomacyActionConfig>))]
[JsonSerializable(typeof(List<GameComplicationData>))]
[JsonSerializable(typeof(List<GovernmentConfig>))]
[JsonSerializable(typeof(List<LeaderTraitData>))]
[JsonSerializable(typeof(List<LocalizedText>))]
[JsonSerializable(typeof(MapSettings))]
[JsonSerializable(typeof(List<MessegeConfig>))]
[JsonSerializable(typeof(List<ModificatorSlotConfig>))]
[JsonSerializable(typeof(NotificationConfigData))]
[JsonSerializable(typeof(List<PathLineConfig>))]
[JsonSerializable(typeof(List<PersonCultureWideNamePool>))]
[JsonSerializable(typeof(PersonStaticData))]
[JsonSerializable(typeof(List<PoliticPerson>))]
[JsonSerializable(typeof(List<ProjectileConfig>))]
[JsonSerializable(typeof(List<RandomGameEventsConfig>))]
[JsonSerializable(typeof(List<RankConfig>))]
[JsonSerializable(typeof(RebelConfig))]
[JsonSerializable(typeof(List<Religion>))]
[JsonSerializable(typeof(List<ResourceConfig>))]
[JsonSerializable(typeof(List<RewardedModificatorConfig>))]
[JsonSerializable(typeof(List<SpriteAtlas.IndexEntry>))]
[JsonSerializable(typeof(StartArmyTechLevelsData))]
[JsonSerializable(typeof(List<TechConfig>))]
[JsonSerializable(typeof(List<TerrainProvince>))]
[JsonSerializable(typeof(List<TimeConfig>))]
[JsonSerializable(typeof(TutorialConfigData))]
[JsonSerializable(typeof(List<WikiInfoConfig>))]
internal sealed partial class DataFormat : JsonSerializerContext;
