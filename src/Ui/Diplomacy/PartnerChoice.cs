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
        Update(Enemies, enemies);
        Update(Friends, friends.Take(Columns - enemies.Count));
        Update(Neighbours, neighbours.Take(room));
        Update(Others, others.Take(room - (neighbours.Count + Columns - 1) / Columns * Columns));

        // New tiles would swallow a press that has just begun.
        void Update(RowList<CountryRelationSlotUI> tiles, IEnumerable<CountryReletion> records)
        {
            List<CountryReletion> present = [.. records];
            if (!tiles.Select(tile => (tile.CountryName, tile.Relation)).SequenceEqual(present.Select(record => (record.countryConfig.ShownName, (float)record.relationIndex))))
                tiles.Fill(present, (tile, record) => tile.InitInGame(record, services.StaticData, () => choose(record)));
        }
    }

    private static (List<CountryReletion> Neighbours, List<CountryReletion> Others) Split(IEnumerable<CountryReletion> records, IReadOnlyList<int> neighbours)
    {
        var sides = records.ToLookup(record => neighbours.Contains(record.countryConfig.CountryIndex));
        return ([.. sides[true]], [.. sides[false]]);
    }
}
