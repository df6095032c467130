using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Trials;

/// <param name="Begun">Wars of two countries; whoever joins one is counted apart.</param>
/// <param name="Months">How long the wars that ended this year have lasted, in order.</param>
/// <param name="ProvincesTaken">Those that have another owner than a year ago.</param>
public sealed record WarYear(int Begun, int Joined, IReadOnlyList<int> Months, int ProvincesTaken, int Born, int Dead);

/// <summary>
/// Keeps count of the wars between computer countries, and of what they change. Nobody leads the player's country here:
/// its wars, its land and the countries that rebels found there tell nothing.
/// </summary>
public sealed class WarChronicle
{
    private readonly MapGameController _player;
    private readonly List<Province> _land;
    private readonly Dictionary<(int, int), int> _begins = [];
    private readonly List<int> _lengths = [];

    private List<int> _owners;
    private int _month;
    private int _begun;
    private int _joined;

    public WarChronicle(MapGameController player)
    {
        _player = player;
        _land = [.. player.map.Provinces.Where(province => province.countryIndex != player.CountryIndex)];
        _owners = GetOwners();
    }

    /// <summary>To be called each month.</summary>
    public void Look()
    {
        _month++;
        var wars = GetWars();
        foreach (var (pair, begin) in _begins.ToList())
        {
            if (wars.Contains(pair))
                continue;
            _begins.Remove(pair);
            _lengths.Add(_month - begin);
        }
        foreach (var war in wars)
        {
            if (_begins.ContainsKey(war))
                continue;
            _ = IsOwnWar(war) ? _begun++ : _joined++;
            _begins[war] = _month;
        }
    }

    public WarYear CloseYear()
    {
        var owners = GetOwners();
        var year = new WarYear(
            _begun,
            _joined,
            [.. _lengths.Order()],
            owners.Zip(_owners).Count(pair => pair.First != pair.Second),
            owners.Except(_owners).Count(),
            _owners.Except(owners).Count());
        (_owners, _begun, _joined) = (owners, 0, 0);
        _lengths.Clear();
        return year;
    }

    private bool IsOwnWar((int One, int Other) war) =>
        _player.Services.Countries.GetCountryAI(war.One)?.diplomaticReletions.GetCountryRelation(war.Other) is { IsOwnWar: true };

    private List<int> GetOwners() => [.. _land.Select(province => province.countryIndex)];

    private List<(int, int)> GetWars()
    {
        var countries = GetOwners().ToHashSet();
        return
        [
            .. _player.Services.Countries.CountryAIList
                .Where(country => countries.Contains(country.CountryIndex))
                .SelectMany(country => country.diplomaticReletions.GetWarList().Select(enemy => (country.CountryIndex, enemy)))
                .Where(pair => pair.CountryIndex < pair.enemy && countries.Contains(pair.enemy) && pair.enemy != _player.CountryIndex),
        ];
    }
}
