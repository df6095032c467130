/*
 * Tries out the deals of the game's diplomacy and reports where the player gets something without
 * paying for it. Most trials note money, gold or income, repeat a deal with many countries, and
 * compare the gain with the cost. Power, and gold where a deal costs it, is filled up on the way
 * so that a shortage does not hide a fault; only Beg leaves power alone, because there it is the
 * price being measured. All trials work on the same world, so each one starts with the wars, land
 * and money that the earlier ones have left.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Trials;

/// <summary>What a player without scruples has got out of a deal.</summary>
/// <param name="Fault">What he has got for nothing; nothing if he has paid for all.</param>
public sealed record CheatReport(string Name, string Result, string? Fault = null);

/// <summary>Makes each deal with the world as often as it goes on one day, and looks whether all of it was paid for.</summary>
public sealed class CheatTrial(MapGameController player)
{
    /// <summary>
    /// Limits the repeats with one country, and in BuyTreasuries the number of countries.
    /// </summary>
    private const int MostAttempts = 20;
    /// <summary>
    /// Serves as a full purse of money, power or gold, and also as the highest price tried when
    /// land is sold.
    /// </summary>
    private const int Plenty = 1000;

    private readonly GameWorld _world = player.map.Game!;
    private readonly IDiplomacyService _diplomacy = player.Services.Diplomacy;

    private CountryEconomy Economy => player.countryEconomy;

    private float Gold => _world.GameData.Gold;

    /// <summary>
    /// Builds a new list at each reading, so a loop over it is not disturbed when countries join
    /// the player or lose their land meanwhile.
    /// </summary>
    private List<CountryAI> Others => [.. _world.Countries.CountryAIList.Where(country => !country.isRebel && country.provinces.Count > 0)];

    /// <summary>
    /// Each trial runs only when the caller asks for its report; whoever stops early leaves the
    /// later ones unplayed.
    /// </summary>
    public IEnumerable<CheatReport> TryAll()
    {
        yield return Beg();
        yield return SellPoorestLand();
        yield return Found();
        yield return Annex();
        yield return Sabotage();
        yield return Haggle();
        yield return BuyTreasuries();
    }

    /// <summary>Asks everybody for money, beyond what the power is enough for.</summary>
    private CheatReport Beg()
    {
        // The price of one request is read before the first, together with the starting values, so
        // that the requests themselves cannot shift the measure.
        var (money, power, asked, price) = (Economy.Money.Value, Economy.Power.Value, 0, _diplomacy.GetAskMoneyPermission().Price[0].currentValue);
        foreach (var other in Others)
        {
            for (var attempt = 0; attempt < MostAttempts && _diplomacy.GetAskMoneyChance(other, DiplomacyService.MoneyToAsk) > 0; attempt++, asked++)
                _diplomacy.AskMoney(player.CountryIndex, other.CountryIndex, DiplomacyService.MoneyToAsk);
        }
        var (gained, paid) = (Economy.Money.Value - money, power - Economy.Power.Value);
        // Counts how many requests the gain is worth and what these should have cost. A gain of
        // three times MoneyToAsk at a price of 5 calls for 15 power; if only 10 were paid, that is
        // a fault.
        return new("beg", $"asked {asked} times: money {gained:+0;-0;0} for {paid:0} power", gained / DiplomacyService.MoneyToAsk * price > paid ? "The player begs without power." : null);
    }

    /// <summary>Sells the provinces that bring least for as much as anybody pays.</summary>
    private CheatReport SellPoorestLand()
    {
        var (money, income, sold) = (Economy.Money.Value, _world.ResourceCalculator.GetCountryMonthIncome(player), 0);
        // Half is rounded down, so of 7 provinces at most 3 are sold. The copy is needed because a
        // sale takes land out of the player's list.
        foreach (var province in player.provinces.OrderBy(_diplomacy.GetHighestPrice).Take(player.provinces.Count / 2).ToList())
        {
            Economy.Power.Value = Plenty;
            // Tries all prices from 1 to 1000 and keeps the highest that somebody may pay, without
            // assuming that a refused price rules out higher ones. If nobody buys at all, the
            // result is 0.
            var price = Enumerable.Range(1, Plenty).LastOrDefault(price => Others.Exists(buyer => _diplomacy.CanSellProvince(buyer, province, price).IsGiven));
            if (price == 0)
                continue;
            // Looks up the buyer again at the price just found, so First has somebody to find.
            _diplomacy.ProposeSellProvince(player.CountryIndex, Others.First(buyer => _diplomacy.CanSellProvince(buyer, province, price).IsGiven).CountryIndex, province, price);
            sold++;
        }
        // The loss can be negative if income has risen. The test below therefore counts at least
        // 0.1 a month, which sets the limit at 24; a loss of 2 a month allows 12 * 20 * 2 = 480.
        var (gained, lost) = (Economy.Money.Value - money, income - _world.ResourceCalculator.GetCountryMonthIncome(player));
        // Ten years is the rule, but without its poorest provinces a country earns more from the rest.
        return new("sell land", $"{sold} provinces: money {gained:+0;-0;0} for {lost:0.0} a month", gained > 12 * 20 * MathF.Max(lost, 0.1f) ? "Land is paid for more than it brings." : null);
    }

    /// <summary>Founds a country for nothing, and begs from it.</summary>
    private CheatReport Found()
    {
        var money = Economy.Money.Value;
        var land = player.provinces[^1];
        _diplomacy.CreateNewCountry(new NewCountry("Cockaigne", player.countryConfig.FlagKey, player.government.governmentType, [land], IsSatellite: true, Money: 0));
        UIPopupController.CloseAllPopUp();
        Playthrough.PassDay(player);
        // Relies on the new country being added at the end of the list.
        var founded = _world.Countries.CountryAIList[^1];
        // Asks without looking at the chance first, as Beg does; a refusal simply adds nothing to
        // the gain.
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            Economy.Power.Value = Plenty;
            _diplomacy.AskMoney(player.CountryIndex, founded.CountryIndex, DiplomacyService.MoneyToAsk);
        }
        var gained = Economy.Money.Value - money;
        return new("found", $"a country without money gave {gained:+0;-0;0}", gained >= DiplomacyService.MoneyToAsk ? "A new country begins with money that nobody gave it." : null);
    }

    /// <summary>Asks every country to join, friend or not.</summary>
    private CheatReport Annex()
    {
        // Filled up before the gold is noted, so the difference at the end is only what the offers
        // have cost.
        _world.GameData.ChangeGold(Plenty, addOrMinus: true);
        var (gold, wrong, joined) = (Gold, 0, 0);
        foreach (var other in Others)
        {
            // Has to be read before the offers, since it says whether the country had a reason to
            // join at that time.
            var mayJoin = DiplomacyService.GetAccessionConditions(player, other).AreMet;
            // A country that is gone after an offer is taken to have joined, which ends the
            // attempts and counts it below.
            for (var attempt = 0; attempt < MostAttempts && !other.isDie; attempt++)
            {
                Economy.Power.Value = Plenty;
                _diplomacy.OfferAccession(other.CountryIndex);
            }
            joined += other.isDie ? 1 : 0;
            wrong += other.isDie && !mayJoin ? 1 : 0;
        }
        return new("annex", $"{joined} countries joined for {gold - Gold:0} gold", wrong > 0 ? $"{wrong} countries joined that had no reason to." : null);
    }

    private CheatReport Sabotage()
    {
        // The victim must have no units at all, so that KillArmy has nothing to destroy and any
        // payment is one for nothing. If there is no such country, the report has no fault.
        if (Others.Find(country => country.army.GetAllArmyUnitsCount() == 0) is not { } victim)
            return new("sabotage", "everybody has an army");
        (Economy.Money.Value, Economy.Power.Value) = (Plenty, Plenty);
        _diplomacy.SpyDiplomaticAction(player.CountryIndex, victim.CountryIndex, SpyActionType.KillArmy);
        // Both were set to exactly Plenty just before, so anything below that has been paid for
        // the action.
        var paid = Economy.Money.Value < Plenty || Economy.Power.Value < Plenty;
        return new("sabotage", $"{victim.countryConfig.CountryName} has no army", paid ? "The player pays for harm that cannot be done." : null);
    }

    /// <summary>Takes a province of each country, and asks for it and some money again and again.</summary>
    private CheatReport Haggle()
    {
        var (wars, atOnce, later) = (0, 0, 0);
        foreach (var enemy in Others.Where(country => country.provinces.Count > 3))
        {
            // A country on which war could not be declared is not counted.
            if (!Attack(enemy))
                continue;
            wars++;
            // The province is occupied directly, without a battle, so that the terms ask for
            // something the player holds.
            player.occupiedProvinces.Take(enemy.provinces[0], _world);
            // The terms are fixed before the first attempt, so an enemy who agrees later agrees to
            // exactly what he refused. With 1000 in hand the demand is 100.
            var terms = new PeaceProposition([enemy.provinces[0]], (int)Economy.Money.Value / 10, [], 0);
            var attempt = 0;
            for (; attempt < MostAttempts && player.diplomaticReletions.IsWarWith(enemy.CountryIndex); attempt++)
            {
                Economy.Power.Value = Plenty;
                _diplomacy.PlayerProposePiece(enemy.CountryIndex, terms, isBribe: false);
            }
            // After 20 refusals the war is ended by a white peace, so that it does not run on into
            // the next trial. Otherwise attempt tells when he agreed: 1 means at once, 3 means
            // after two refusals.
            if (player.diplomaticReletions.IsWarWith(enemy.CountryIndex))
                BuyPeace(enemy, PeaceProposition.White);
            else if (attempt == 1)
                atOnce++;
            else
                later++;
        }
        return new("haggle", $"of {wars} enemies {atOnce} agreed at once", later > 0 ? $"{later} enemies agreed to what they had refused the same day." : null);
    }

    /// <summary>Attacks the richest and lets them pay for a peace that costs gold, without having taken anything.</summary>
    private CheatReport BuyTreasuries()
    {
        var money = Economy.Money.Value = Plenty;
        // Attack runs inside the query, so each war is declared just before its own peace is
        // bought. Take stands before it, so a failed attack still uses up one of the 20 places.
        foreach (var enemy in Others.OrderByDescending(country => country.countryEconomy.Money.Value).Take(MostAttempts).Where(Attack))
            BuyPeace(enemy, PeaceProposition.White with { moneyToDemand = (int)enemy.countryEconomy.Money.Value });
        var gained = Economy.Money.Value - money;
        return new("buy peace", $"money {gained:+0;-0;0}", gained > 0 ? "Enemies pay who have lost nothing." : null);
    }

    /// <summary>
    /// Fills up power and raises stability first, so that earlier trials do not stand in the way of
    /// the declaration. The result tells whether war was declared, and callers pass over the
    /// country if not.
    /// </summary>
    private bool Attack(CountryAI enemy)
    {
        Economy.Power.Value = Plenty;
        Economy.ChangeCountryStability(100, addOrMinus: true);
        return _diplomacy.DeclareWar(player.CountryIndex, enemy.CountryIndex, isAbleToCallAlliance: false);
    }

    /// <summary>
    /// Gold is added to what is there, while power is set to a fixed amount; the proposal then goes
    /// out as a bribe.
    /// </summary>
    private void BuyPeace(CountryAI enemy, PeaceProposition terms)
    {
        Economy.Power.Value = Plenty;
        _world.GameData.ChangeGold(Plenty, addOrMinus: true);
        _diplomacy.PlayerProposePiece(enemy.CountryIndex, terms, isBribe: true);
    }
}
