/*
 * Answers questions about the loaded data, mostly by walking through a list and giving the first
 * record that fits. The countries and the resource names also depend on the running game: they
 * read the chosen period and language from the profile, and so work only once IGameData is
 * registered. Making up a person is the one lookup with a memory, kept for each culture, so the
 * same question can bring another answer. The country list is a cache, refilled in place when the
 * period has changed.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

public sealed partial class StaticDataService
{
    /// <summary>
    /// The uranium text stands under "country", not "resource", so the keys cannot be built from
    /// the enum names. A resource that is left out here gets an empty name.
    /// </summary>
    private static readonly Dictionary<ResourceType, LocalizedText> _resourceNames = new()
    {
        [ResourceType.Stability] = new("resource.Stability"),
        [ResourceType.Money] = new("resource.Money"),
        [ResourceType.Recruit] = new("resource.Recruit"),
        [ResourceType.Power] = new("resource.Power"),
        [ResourceType.Gold] = new("resource.Gold"),
        [ResourceType.Prestige] = new("resource.Prestige"),
        [ResourceType.Uranium] = new("country.uranium"),
    };

    // A cabinet and those who stand for it should neither look the same nor sound like one family.
    private readonly Dictionary<CultureWideListType, FreshDraw> _persons = [];
    /// <summary>
    /// This one list is handed to all callers. Whoever holds it sees the countries change with the
    /// period, and a loop over it breaks if the refill happens meanwhile.
    /// </summary>
    private readonly List<CountryConfig> _countries = [];
    private Period? _countriesPeriod;

    // Callers go through the list while others ask for it, so it must not be touched without need.
    public IReadOnlyList<CountryConfig> CountriesConfigs
    {
        get
        {
            // With no period chosen before, the remembered one is null and the first call fills
            // the list. A chosen period that has no data leaves the list as it was.
            if (GetPeriod(Profile.selectedPeriodType) is { } period && period != _countriesPeriod)
            {
                _countriesPeriod = period;
                _countries.Clear();
                _countries.AddRange(period.allCountriesConfigs);
            }
            return _countries;
        }
    }

    // The profile is made after this service, since it needs the data itself.
    private static IGameData Profile => AllServices.Container.Get<IGameData>();

    /// <summary>
    /// Should two countries share an index, the last one counts, here and in GetOriginalName, while
    /// the other lookups take the first.
    /// </summary>
    public CountryConfig GetCountryConfigStatic(int countryIndex) =>
        CountriesConfigs.LastOrDefault(country => country.CountryIndex == countryIndex) ?? new CountryConfig();

    /// <summary>
    /// The name is read from the shared record with the same index, which a renamed clone does not
    /// touch. A country unknown to the chosen period keeps the name it came with.
    /// </summary>
    public string GetOriginalName(CountryConfig country) =>
        CountriesConfigs.LastOrDefault(known => known.CountryIndex == country.CountryIndex)?.CountryName ?? country.CountryName;

    public ArmyStaticData? GetUnitConfigByType(ArmyUnit unit) => AllStaticArmyDictionary.GetValueOrDefault(unit);

    public PathLineConfig? ForPathLine(PathLineId pathLineId) => _pathLines.Find(line => line.PathLineId == pathLineId);

    public LeaderTraitData? GetLeaderTrait(LeaderTraitType leaderTraitType) =>
        _leaderTraits.Find(trait => trait.leaderTraitType == leaderTraitType);

    public Period? GetPeriod(PeriodType periodType) => _periods.Find(period => period.periodType == periodType);

    /// <summary>
    /// Of the periods begun by then, the one with the latest start wins: if they began in 1960,
    /// 1990 and 2025, the year 2000 gives the second. Each PeriodType needs its entry in
    /// TimeConfigs at the place of its number. The year must not lie before the earliest start,
    /// since MaxBy throws when no enum value is left.
    /// </summary>
    public PeriodType GetPeriodOf(int year) =>
        Enum.GetValues<PeriodType>().Where(period => TimeConfigs[(int)period].startYear <= year).MaxBy(period => TimeConfigs[(int)period].startYear);

    public MissionData? FindMission(string missionId) => ContinentsCampaignData
        .SelectMany(continent => continent.campaignDatas)
        .SelectMany(campaign => campaign.countryCompaignDatas)
        .SelectMany(country => country.missionData)
        .FirstOrDefault(mission => mission.missionId == missionId);

    public GovernmentConfig? GetGovernmentConfig(GovernmentType governmentType) =>
        GovernmentConfigs.FirstOrDefault(government => government.governmentType == governmentType);

    public TechConfig? GetTechConfig(TechType techType) =>
        TechTreeConfigList.FirstOrDefault(technology => technology.techType == techType);

    /// <summary>
    /// The list searched holds first levels alone, so a higher level is reached through the
    /// upgrades of the record given back.
    /// </summary>
    public BuildingConfig? GetBuildingConfig(BuildingType buildingType) =>
        BuildinConfigs.FirstOrDefault(building => building.buildingType == buildingType);

    public ModificatorSlotConfig? GetBuildingModificatorConfig(ModificatorType modificatorType) =>
        _modificators.Find(badge => badge.modificatorType == modificatorType);

    public MessegeConfig? GetMessegeConfig(MessegeType messegeType) =>
        _messeges.Find(messege => messege.messegeType == messegeType);

    public AlarmConfig? GetAlarmSlotUI(AlarmType alarmType) => _alarms.Find(alarm => alarm.alarmType == alarmType);

    public ProjectileConfig? GetProjectileConfigByType(ProjectileType projectileType) =>
        _projectiles.Find(projectile => projectile.projectileType == projectileType);

    public ResourceConfig? GetResourceConfig(ResourceType resourceType) =>
        _resources.Find(resource => resource.resourceType == resourceType);

    public DiplomacyActionConfig? GetDiplomacyActionConfig(DiplomacyActionType actionType) =>
        _diplomacyActions.Find(action => action.diplomacyActionType == actionType);

    public TerrainProvince? GetTerrain(TerrainType terrainType) => _terrains.Find(terrain => terrain.type == terrainType);

    public Religion? GetReligion(ReligionType religionType) => _religions.Find(religion => religion.type == religionType);

    public Culture? GetCulture(CultureType cultureType) => _cultures.Find(culture => culture.type == cultureType);

    public CountryInfluenceStatus? GetCountryInfluenceStatus(DiplomaticInfluenceStatus status) =>
        _influenceSteps.Find(step => step.type == status);

    /// <summary>
    /// The number of a step is the bound below which it applies, and the bound itself belongs to
    /// the next one. With bounds 10, 50 and 100, an influence of 5 gives the step of 10, and 10
    /// gives that of 50. From 100 on no bound is greater, so the highest step stands in; null comes
    /// only from an empty list.
    /// </summary>
    public CountryInfluenceStatus? GetCountryInfluenceStatusByInfluence(float influence) =>
        _influenceSteps.Where(step => step.requireDiplomaticInfluenceInfluence > influence).MinBy(step => step.requireDiplomaticInfluenceInfluence)
        ?? _influenceSteps.MaxBy(step => step.requireDiplomaticInfluenceInfluence);

    /// <summary>
    /// A subtype left out still counts as its default value, so a call for a good event should name
    /// which one. A kind that is neither good nor bad is compared by the neutral subtype.
    /// </summary>
    public Sprite? GetRandomEventImage(
        RandomGameEventType kind,
        GoodRandomGameEventType good = default,
        BadRandomGameEventType bad = default,
        NeutralRandomGameEventType neutral = default) =>
        _randomEvents.Find(entry => entry.randomGameEventType == kind && kind switch
        {
            RandomGameEventType.Good => entry.goodRandomGameEventType == good,
            RandomGameEventType.Bad => entry.badRandomGameEvent == bad,
            _ => entry.neutralRandomGameEvent == neutral,
        })?.image;

    /// <summary>
    /// The language is read at each call, so a change of it shows in the next name.
    /// </summary>
    public string GetResourceName(ResourceType resourceType) =>
        _resourceNames.TryGetValue(resourceType, out var name) ? name[Profile.gameLanguage] : "";

    public GeneratedPersonVisualIdentity GeneratePersonIdentity(CountryConfig country, MinistryType specialization, int? age = null)
    {
        var countryName = GetOriginalName(country);
        // A pool that lists the country goes before one that fits its culture, and the first pool
        // serves the rest, so there must be at least one. The original name is used so that a
        // renamed country keeps its pool.
        var names = Names.FirstOrDefault(pool => pool.Countries.Contains(countryName))
            ?? Names.FirstOrDefault(pool => pool.cultureType == country.CultureType)
            ?? Names[0];
        if (!_persons.TryGetValue(country.CultureType, out var persons))
            _persons[country.CultureType] = persons = new FreshDraw();
        // The words of the full name are passed singly beside the portrait, so a name of two words
        // gives three marks by which persons are compared.
        return persons.Draw(Invent, person => [.. person.fullName.Split(' '), person.imageId]);

        GeneratedPersonVisualIdentity Invent()
        {
            // The name has to come first, because the portrait depends on the first name and on
            // whether the pool counts it as a woman's.
            var person = PersonNameGenerator.GenerateIdentity(names);
            // Generals go by their first name alone.
            return person with { imageId = PersonStaticData.GetPortraitId(country.CultureType, specialization, names.IsWoman(person.firstName), person.firstName, age) };
        }
    }
}
