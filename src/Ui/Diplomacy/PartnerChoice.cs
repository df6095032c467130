using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>
/// Whom the player may want to talk to first: enemies, allies and neighbours, then whoever likes him best, which is all that
/// an island has. All others stand in the list of countries.
/// </summary>
public sealed class PartnerChoice(Component window, Action<CountryReletion> choose)
{
    private const int Columns = 6;
    private const int Rows = 3;

    // However many enemies there are.
    private const int LeastFriends = 2;

    public RowList<CountryRelationSlotUI> Enemies { get; } = new(window);

    public RowList<CountryRelationSlotUI> Friends { get; } = new(window);

    public RowList<CountryRelationSlotUI> Neighbours { get; } = new(window);

    public RowList<CountryRelationSlotUI> Others { get; } = new(window);

    /// <summary>Lays the tiles out anew.</summary>
    public void Show(MapGameController player, GameServices services)
    {
        var relations = player.diplomaticReletions;
        var known = services.Tutorial.OnlyPartner is { } only
            ? relations.countryReletions.Where(record => record.countryConfig.CountryIndex == only).ToList()
            : relations.countryReletions.OrderByDescending(record => record.relationIndex).ThenBy(record => record.countryConfig.ShownName, CountryNaming.Order).ToList();
        var friends = known.Where(record => record.isAlliance).ToList();
        var enemies = known.Where(record => record.isWar).Take(Columns - Math.Min(friends.Count, LeastFriends)).ToList();
        var (neighbours, others) = Split(known.Where(record => record is { isWar: false, isAlliance: false }), player.Neighbours);
        // Enemies and allies share the first row.
        var room = Columns * (enemies.Count + friends.Count > 0 ? Rows - 1 : Rows);
        Fill(Enemies, enemies);
        Fill(Friends, friends.Take(Columns - enemies.Count));
        Fill(Neighbours, neighbours.Take(room));
        Fill(Others, others.Take(room - (neighbours.Count + Columns - 1) / Columns * Columns));

        void Fill(RowList<CountryRelationSlotUI> tiles, IEnumerable<CountryReletion> records) =>
            tiles.Fill(records, (tile, record) => tile.InitInGame(record, services.StaticData, () => choose(record)));
    }

    /// <summary>Shows what has changed meanwhile. No tile moves away from under the pointer for it.</summary>
    public void Refresh()
    {
        foreach (var tile in Enemies.Concat(Friends).Concat(Neighbours).Concat(Others))
            tile.Refresh();
    }

    private static (List<CountryReletion> Neighbours, List<CountryReletion> Others) Split(IEnumerable<CountryReletion> records, IReadOnlyList<int> neighbours)
    {
        var sides = records.ToLookup(record => neighbours.Contains(record.countryConfig.CountryIndex));
        return ([.. sides[true]], [.. sides[false]]);
    }
}
