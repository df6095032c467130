using Kestrava.Engine.Geography;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

/// <summary>
/// Knows what the player's armies have and what they have been told, and finds what has vanished since it was last opened:
/// units and what they have learned, generals, marches, strikes, occupations, paid hurry and the time to reload.
/// </summary>
internal sealed class Ledger
{
    private const float KmAtGoal = 60;
    private const float NegligibleExperience = 0.01f;
    private const int NotesShown = 60;

    private readonly MapGameController _player;
    private readonly ICountry _enemy;

    private readonly Dictionary<ArmyBase, MapPoint> _marches = [];
    private readonly HashSet<ArmyBase> _strikers = [];
    private readonly HashSet<General> _generals = [];
    private readonly HashSet<ArmyBaseUnit> _sentHome = [];
    private readonly List<string> _news = [];
    private Dictionary<ArmyBase, Entry> _armies = [];
    private Dictionary<ArmyBase, List<ArmyBaseUnit>> _enemyArmies = [];
    private int _today;

    // For whoever reads of a fault
    private readonly List<ArmyBase> _numbers = [];
    private readonly List<string> _notes;

    /// <param name="past">What a ledger of the same game noted before it was loaded.</param>
    public Ledger(MapGameController player, ICountry enemy, Ledger? past = null)
    {
        (_player, _enemy, _notes) = (player, enemy, past?._notes ?? []);
        player.Services.Messeges.NewMessegeEvent.Add(news => _news.Add(news.messegeText));
        _generals.UnionWith(Armies.Select(army => army.Commander).OfType<General>().Concat(player.army.generals));
        foreach (var army in Armies.Where(army => army is { IsMoving: true, armyState: ArmyState.Move }))
            _marches[TravellerIn(army)] = army.CurrentRoute!.Points[^1];
        CompareArmies();
    }

    /// <summary>All that the player has on the map, aboard or still being built.</summary>
    public IEnumerable<ArmyBase> Armies => AliveOf(_player.army);

    /// <summary>Troops are dropped where they are sent, and their aircraft come back.</summary>
    public static ArmyBase TravellerIn(ArmyBase army) => army is AirplaneBase { landArmyDesant: { } troops } ? troops : army;

    public void March(ArmyBase army, MapPoint goal) => _marches[army] = goal;

    /// <summary>The player has changed his mind.</summary>
    public void EndMarch(ArmyBase army) => _marches.Remove(army);

    public void Strike(ArmyBase army) => _strikers.Add(army);

    public void SendHome(IEnumerable<ArmyBaseUnit> units) => _sentHome.UnionWith(units);

    public void Appoint(General general) => _generals.Add(general);

    public void Note(string note) => _notes.Add($"{_player.Services.Time.AllDayCounter}: {note}");

    public void Check(bool isRight, string fault) => Assert.True(isRight, $"{fault}\n{string.Join('\n', _notes.TakeLast(NotesShown))}");

    public static string Write(MapPoint place) => $"{place.Latitude:0.0} {place.Longitude:0.0}";

    public string Name(ArmyBase army)
    {
        if (!_numbers.Contains(army))
            _numbers.Add(army);
        return $"{army.armyTypeId} {_numbers.IndexOf(army)} ({army.armyBaseUnits.Count}, {army.armyState})";
    }

    /// <summary>Compares the world with what stands here, and writes it anew.</summary>
    public void Compare()
    {
        CompareArmies();
        CompareEnemies();
        CheckGenerals();
        CheckMarches();
        CheckStrikes();
        _news.Clear();
    }

    private static IEnumerable<ArmyBase> AliveOf(Army forces) =>
        forces.LandArmy.Concat(forces.Airplanes).Concat(forces.Ships).Concat(forces.Unfinished).Where(army => army.armyState != ArmyState.Dead);

    private void CompareArmies()
    {
        var days = _player.Services.Time.AllDayCounter - _today;
        var now = Armies.ToDictionary(army => army, Entry.Of);
        var present = now.Values.SelectMany(entry => entry.Units).Concat(_sentHome).ToHashSet();
        foreach (var (army, before) in _armies)
        {
            if (army.Successor != army)
                Note($"{Name(army)} has joined {Name(army.Successor)}");
            var isComplete = before.Units.TrueForAll(unit => present.Contains(unit) || unit.IsDestroyed);
            if (now.TryGetValue(army.Successor, out var after))
            {
                Check(isComplete, $"{Name(army)} has lost units, perhaps to {Name(army.Successor)}.");
                Check(after.DaysToReload >= before.DaysToReload - days, $"{Name(army)} reloads faster as {Name(army.Successor)}.");
                CheckOccupation(army.Successor, before);
            }
            else
            {
                // Troops go down with their carrier, of which the news has told.
                Check(isComplete || before.Carrier is { armyState: ArmyState.Dead } || _news.Exists(news => news.Contains("Lost: ")), $"{Name(army)} was lost without a word.");
            }
        }
        CheckExperience(now);
        (_armies, _today) = (now, _today + days);
    }

    /// <summary>Units bring along what they have learned, wherever they go; recruits begin with one star.</summary>
    private void CheckExperience(Dictionary<ArmyBase, Entry> now)
    {
        var earned = _armies.Values.SelectMany(entry => entry.Units.Select(unit => (unit, entry.Experience))).ToDictionary();
        foreach (var (army, entry) in now.Where(_ => _armies.Count > 0))
            Check(entry.Experience > entry.Units.Average(unit => earned.GetValueOrDefault(unit, 1)) - NegligibleExperience, $"{Name(army)} has forgotten what it had learned.");
    }

    private void CheckOccupation(ArmyBase army, Entry before)
    {
        if (before.Occupied is { } province && army.armyState == ArmyState.Idle)
            Check(!_player.diplomaticReletions.IsWarWith(province.HolderIndex), $"{Name(army)} no longer takes {province.name}.");
    }

    /// <summary>The computer may send its units home, but where armies join, none is lost.</summary>
    private void CompareEnemies()
    {
        foreach (var (army, units) in _enemyArmies.Where(entry => entry.Key.Successor is var heir && heir != entry.Key && heir.armyState != ArmyState.Dead))
            Check(units.TrueForAll(unit => unit.IsDestroyed || army.Successor.armyBaseUnits.Contains(unit)), $"The enemy's {Name(army)} has lost units to {Name(army.Successor)}.");
        _enemyArmies = AliveOf(_enemy.army).ToDictionary(army => army, army => army.armyBaseUnits.ToList());
    }

    private void CheckGenerals()
    {
        _generals.RemoveWhere(general => _news.Exists(news => news.Contains(general.name)));
        foreach (var general in _generals)
            Check(_player.army.generals.Contains(general) || _armies.Keys.Any(army => army.Commander == general), $"{general.name} is nowhere.");
        foreach (var army in _armies.Keys)
            Check(!army.IsAboard || army.Carrier is not null, $"{Name(army)} is aboard of nothing.");
    }

    /// <summary>Each march ends at its goal, also where the army has joined another.</summary>
    private void CheckMarches()
    {
        foreach (var (army, goal) in _marches.Where(march => march.Key.Successor != march.Key).ToList())
        {
            // Of two fleets that meet on their ways, one follows the other.
            _marches.Remove(army);
            _marches[army.Successor] = army.Successor.CurrentRoute?.Points[^1] ?? _marches.GetValueOrDefault(army.Successor, goal);
        }
        foreach (var (army, goal) in _marches.ToList())
        {
            var bearer = army.Carrier ?? army;
            if (bearer is { IsMoving: true, armyState: not ArmyState.Escape })
                continue;
            var province = _player.map.ProvinceAt(goal);
            var isThere = bearer.Position.KmTo(goal) < KmAtGoal || province is not null && bearer.Province == province;
            var isClosed = province is { isBot: true } && _player.diplomaticReletions.GetCountryRelation(province.countryIndex) is not ({ isAlliance: true } or { isWar: true });
            if (isThere || isClosed || bearer.armyState is ArmyState.Dead or ArmyState.Escape)
                _marches.Remove(army);
            else
                Check(bearer.armyState is not (ArmyState.Idle or ArmyState.Sediment), $"{Name(army)} has forgotten at {Write(bearer.Position)} that it was sent to {Write(goal)}.");
        }
        foreach (var army in Armies)
            Check(!army.isUpSpeed || army.armyState is not (ArmyState.Idle or ArmyState.Sediment), $"{Name(army)} stands, but hurries.");
    }

    /// <summary>Each strike ends in reloading.</summary>
    private void CheckStrikes()
    {
        foreach (var army in _strikers.Where(army => army.Successor.armyState != ArmyState.Fight).ToList())
        {
            Check(army.Successor is { armyState: ArmyState.Dead } or { isReadyToAttack: false }, $"The strike of {Name(army)} has come to nothing.");
            _strikers.Remove(army);
        }
    }

    /// <param name="Occupied">The province that the army was taking or freeing.</param>
    private sealed record Entry(List<ArmyBaseUnit> Units, float Experience, int DaysToReload, Province? Occupied, ArmyBase? Carrier)
    {
        public static Entry Of(ArmyBase army) => new(
            [.. army.armyBaseUnits],
            army.armyExperience,
            army.ToSaveData().daysToReload,
            army.armyState == ArmyState.Sediment ? army.Province : null,
            army.Carrier);
    }
}
