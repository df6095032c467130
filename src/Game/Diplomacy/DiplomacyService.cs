using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Diplomacy;

/// <summary>
/// Every act between countries. An act finds both sides anew, since an answer may come long after its question, and
/// treats all countries alike: only the player must have what he pays, is asked and is told. Each subject has a file
/// of its own; what all acts share is in <see cref="DiplomacyBase"/>.
/// </summary>
public sealed partial class DiplomacyService : DiplomacyBase, IDiplomacyService
{
    private const int RelationFadedInYear = 5;

    private static readonly LocalizedText[] _sizeNames =
    [
        new("countrySize.Microstate"),
        new("countrySize.SmallPower"),
        new("countrySize.MiddlePower"),
        new("countrySize.RegionalPower"),
        new("countrySize.GreatPower"),
        new("countrySize.Superpower"),
    ];

    private readonly Ultimatums _ultimatums;

    public DiplomacyService() => _ultimatums = new Ultimatums(this);

    public EventList OnPlayerAllianceSign { get; } = new();

    public EventList<int> OnPlayerWarDeclare { get; } = new();

    public EventList OnPlayerPeaceSign { get; } = new();

    public EventList OnAnyPeaceSign { get; } = new();

    public OrganizationService Organizations { get; private set; } = null!;

    public void Init(GameWorld world)
    {
        Clear();
        _world = world;
        _ultimatums.Init(world);
        Organizations = new OrganizationService(world.Countries);
        Organizations.Init(new OrganizationData());
        world.Time.NewMonthEvent.Add(NewMonthAction);
        world.Time.NewYearEvent.Add(FadeRelations);
    }

    public void Clear()
    {
        _world?.Time.NewMonthEvent.Remove(NewMonthAction);
        _world?.Time.NewYearEvent.Remove(FadeRelations);
        _world = null;
        _lastAskedMonth = Months.Never;
        _ultimatums.Clear();
        _diplomaticInfluenceActionCooldownUntilMonth.Clear();
        _refusedPeace.Clear();
        _offeredPeace.Clear();
    }

    public CountrySizeStatus GetCountryStatus(int provincesCount) => provincesCount switch
    {
        < 2 => CountrySizeStatus.Microstate,
        <= 10 => CountrySizeStatus.SmallPower,
        <= 30 => CountrySizeStatus.MiddlePower,
        <= 100 => CountrySizeStatus.RegionalPower,
        <= 500 => CountrySizeStatus.GreatPower,
        _ => CountrySizeStatus.Superpower,
    };

    public string GetCountryStatusName(CountrySizeStatus status) =>
        (int)status < _sizeNames.Length ? _sizeNames[(int)status][Languages.OfPlayer] : "";

    public void UpdateCountryStatus()
    {
        if (_world is not { } world)
            return;
        foreach (var country in world.Countries.CountryAIList)
        {
            if (country.provinces.Count > 0)
                UpdateCountryStatus(country);
        }
        UpdateCountryStatus(world.Player);
    }

    private void UpdateCountryStatus(ICountry country)
    {
        if (country is { isDie: false, isRebel: false })
            country.countryStatus = GetCountryStatus(country.provinces.Count);
    }

    private void FadeRelations()
    {
        foreach (var country in _world!.Countries.CountryAIList.Prepend<ICountry>(_world.Player))
        {
            foreach (var record in country.diplomaticReletions.countryReletions)
                record.Fade(RelationFadedInYear);
        }
    }

    private void NewMonthAction()
    {
        _refusedPeace.Clear();
        _offeredPeace.Clear();
        _ultimatums.ProcessUltimatumsMonth(Month);
        RecogniseStates();
        RestoreStandings();
    }
}
