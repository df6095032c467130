/*
 * Puts random diplomatic acts on a running world and then checks that its records still agree.
 * ActAll gives each living country with land one act from a table of named delegates, aimed at a
 * random country, and counts it by name in Tried. The acts go to the diplomacy service without
 * asking first whether they are permitted; only Occupy works on provinces directly. FindFaults
 * changes nothing and yields a sentence for each contradiction in the countries, their relations,
 * the provinces and the ultimatums. Both read the world afresh through Countries, so calls to them
 * can alternate for as long as the game runs.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;

namespace Kestrava.Trials;

/// <summary>
/// Lets every country try some act on another each month, allowed or not, and looks whether the world still fits together.
/// </summary>
public sealed class DiplomacyTrial
{
    private static readonly DiplomacyActionType[] _gestures =
        [DiplomacyActionType.Respect, DiplomacyActionType.Deference, DiplomacyActionType.IssueProtest, DiplomacyActionType.DiplomaticInsult];

    private static readonly DiplomacyActionType[] _events =
        [DiplomacyActionType.InternationalConference, DiplomacyActionType.MajorInternationalSummit];

    private readonly GameWorld _world;
    private readonly IDiplomacyService _diplomacy;
    /// <summary>
    /// Counts attempts, not successes: an act that the game turns down is counted too, but one that
    /// throws is not, as the count is raised after the call.
    /// </summary>
    private readonly Dictionary<string, int> _tried = [];
    private readonly (string Name, Action<ICountry, ICountry> Try)[] _acts;

    public DiplomacyTrial(MapGameController player)
    {
        // The map must already hold a game when the trial is made, since the world is kept from
        // here on.
        _world = player.map.Game!;
        _diplomacy = _world.Diplomacy;
        // The names are the keys of Tried, so two acts with the same name would share one count.
        _acts =
        [
            ("war", (from, to) => _diplomacy.DeclareWar(from.CountryIndex, to.CountryIndex)),
            ("peace", ProposePeace),
            ("embassy", (from, to) => _diplomacy.OpenEmbassy(from.CountryIndex, to.CountryIndex)),
            ("alliance", (from, to) => _diplomacy.OfferAlliance(from.CountryIndex, to.CountryIndex)),
            ("no alliance", (from, to) => _diplomacy.CencelAlliance(from.CountryIndex, to.CountryIndex)),
            ("pact", (from, to) => _diplomacy.OfferPact(from.CountryIndex, to.CountryIndex)),
            ("no pact", (from, to) => _diplomacy.CencelPact(from.CountryIndex, to.CountryIndex)),
            ("satellite", (from, to) => _diplomacy.OfferSattelization(from.CountryIndex, to.CountryIndex)),
            ("no satellite", (from, to) => _diplomacy.CencelSatelization(from.CountryIndex, to.CountryIndex)),
            ("gesture", (from, to) => _diplomacy.MakeGesture(Dice.Rules.Pick(_gestures), from.CountryIndex, to.CountryIndex)),
            ("meeting", (from, to) => _diplomacy.ConductLeaderBilateralMeeting(from.CountryIndex, to.CountryIndex)),
            ("event", (from, _) => _diplomacy.ConductInternationalEvent(Dice.Rules.Pick(_events), from.CountryIndex)),
            ("aid", (from, to) => _diplomacy.HumanitarianDiplomaticAction(from.CountryIndex, to.CountryIndex)),
            ("money", (from, to) => _diplomacy.SendMoney(from.CountryIndex, to.CountryIndex, Dice.Rules.Range(1, 100))),
            ("asked money", (from, to) => _diplomacy.AskMoney(from.CountryIndex, to.CountryIndex, Dice.Rules.Range(1, 100))),
            ("sale", (from, to) => _diplomacy.ProposeSellProvince(from.CountryIndex, to.CountryIndex, Dice.Rules.Pick(from.provinces), Dice.Rules.Range(1, 100))),
            ("spy", (from, to) => _diplomacy.SpyDiplomaticAction(from.CountryIndex, to.CountryIndex)),
            ("ultimatum", SendUltimatum),
            ("occupation", Occupy),
        ];
    }

    public IReadOnlyDictionary<string, int> Tried => _tried;

    /// <summary>One act of every country.</summary>
    public void ActAll()
    {
        // The loop runs over a copy, because an act may change the list of countries underneath
        // it.
        foreach (var country in Countries.ToList())
        {
            // Taken anew for each country, so that it reflects what earlier acts have done. It
            // still holds the acting country itself and those without land, so either can be drawn
            // as the target.
            var others = Countries.ToList();
            // Besides sparing the dead, this keeps the sale act from drawing a province out of an
            // empty list.
            if (country.isDie || country.provinces.Count == 0)
                continue;
            var (name, attempt) = Dice.Rules.Pick(_acts);
            attempt(country, Dice.Rules.Pick(others));
            _tried[name] = _tried.GetValueOrDefault(name) + 1;
        }
    }

    /// <summary>What does not fit together.</summary>
    public IEnumerable<string> FindFaults()
    {
        // The faults are found while the caller enumerates them, so the result should be read
        // through before the world moves on.
        foreach (var country in Countries)
        {
            // One check covers three values: a sum with NaN or an infinity in it is never finite,
            // even where two opposite infinities meet, as they give NaN.
            if (!float.IsFinite(country.countryEconomy.Money.Value + country.countryEconomy.Power.Value + country.countryEconomy.Stability.Value))
                yield return $"{country.countryConfig.CountryName} counts with no number.";
            // Whoever has peace again hears of it with the next step of its leader.
            if (!country.IsWar && (country.diplomaticReletions.GetWarsCount() > 0 || country is CountryAI { IsRebelInCountry: true }))
                yield return $"{country.countryConfig.CountryName} does not know that it is at war.";
            foreach (var record in country.diplomaticReletions.countryReletions)
            {
                // A pair is looked at from each side that has a record of it, so one disagreement
                // can be told twice.
                if (FindFault(country, record) is { } fault)
                    yield return $"{country.countryConfig.CountryName} and {record.countryConfig.CountryName}: {fault}";
            }
        }
        foreach (var province in _world.Map.Provinces)
        {
            // Provinces whose owner index is zero or less are passed over.
            if (province.countryIndex > 0 && province.IsOccupiedBy(province.countryIndex))
                yield return $"{province.name} is occupied by its owner.";
        }
        foreach (var ultimatum in _diplomacy.ActiveUltimatums)
        {
            // The month of the deadline itself already counts as over: a deadline of 14 is
            // reported in month 14, one of 15 is not.
            if (ultimatum.IsActive && ultimatum.deadlineMonth <= _world.Time.GetMonthCountFromStartGame())
                yield return $"Ultimatum {ultimatum.id} is over, but still stands.";
        }
    }

    /// <summary>
    /// The query runs again at each reading and puts the player first. Rebels are left out, both as
    /// actors and as countries to be checked.
    /// </summary>
    private IEnumerable<ICountry> Countries => _world.Countries.CountryAIList.Where(country => !country.isRebel).Prepend<ICountry>(_world.Player);

    /// <summary>
    /// Returns the first fault of a record, or null if there is none. The order matters, as the
    /// later checks rely on the other country having been found.
    /// </summary>
    private string? FindFault(ICountry country, CountryReletion record)
    {
        var other = _world.Countries.GetCountry(record.countryConfig.CountryIndex);
        if (other is null || other == country)
            return "there is no such country.";
        if (record.relationIndex is < 0 or > CountryReletion.MaxRelation)
            return $"a relation of {record.relationIndex}.";
        if (record.isWar && (record.isAlliance || record.isPact || record.isSatellite || record.isPatron))
            return "at war and bound by treaty.";
        // Satellite and patron are swapped on purpose: if A has B down as its satellite, B must
        // have A down as its patron. A missing record on the other side stands for no ties at all,
        // so it agrees with a record in which all five flags are false.
        var mirror = other.diplomaticReletions.GetCountryRelation(country.CountryIndex);
        return (record.isWar, record.isAlliance, record.isPact, record.isSatellite, record.isPatron)
            == (mirror?.isWar ?? false, mirror?.isAlliance ?? false, mirror?.isPact ?? false, mirror?.isPatron ?? false, mirror?.isSatellite ?? false)
            ? null
            : "they do not agree on what binds them.";
    }

    private void ProposePeace(ICountry from, ICountry to)
    {
        // Without a war the proposal goes to the drawn country, so peace is also tried where there
        // is nothing to end. With wars, the player takes the first of them and a computer country
        // a random one.
        var wars = from.diplomaticReletions.GetWarList();
        if (from == _world.Player)
            _diplomacy.PlayerProposePiece(wars.Count > 0 ? wars[0] : to.CountryIndex, PeaceProposition.White, isBribe: false);
        else
            _diplomacy.ProposePieceAI(from.CountryIndex, wars.Count > 0 ? Dice.Rules.Pick(wars) : to.CountryIndex);
    }

    private void SendUltimatum(ICountry from, ICountry to)
    {
        var allies = to.diplomaticReletions.GetAllianceCountries();
        // The demand is drawn at random, so the details for the different demands are filled in
        // together, whichever one is chosen. A target without land gets an empty list of
        // provinces, and one without allies gets -1 as the third country.
        _diplomacy.TrySendUltimatum(new UltimatumData
        {
            issuerCountryIndex = from.CountryIndex,
            targetCountryIndex = to.CountryIndex,
            demandType = Dice.Rules.Pick(Enum.GetValues<UltimatumDemandType>()),
            demandedMoney = 50,
            demandedProvinceIndexes = to.provinces.Count == 0 ? [] : [Dice.Rules.Pick(to.provinces).Index],
            demandedGovernmentType = Dice.Rules.Range(0, Enum.GetValues<GovernmentType>().Length),
            thirdCountryIndex = allies.Count > 0 ? allies[0].countryConfig.CountryIndex : -1,
            acceptanceChance01 = 0.8f,
        });
    }

    /// <summary>Lets an army take a province of an enemy, so that there is something to make peace about.</summary>
    private void Occupy(ICountry from, ICountry to)
    {
        // The war list decides whom this strikes, not the drawn target. Each enemy that has land
        // loses one random province to occupation; a country at peace does nothing, yet the
        // attempt is counted.
        foreach (var enemy in from.diplomaticReletions.GetWarList())
        {
            if (_world.Countries.GetCountry(enemy) is { provinces.Count: > 0 } country)
                from.occupiedProvinces.Take(Dice.Rules.Pick(country.provinces), _world);
        }
    }
}
