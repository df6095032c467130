using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Diplomacy;

/// <summary>
/// Lets everybody do anything to everybody, while countries are born, swallowed and annexed, and keeps a ledger of what the
/// player has paid for and what binds him to others. Who looks for more tries other seeds.
/// </summary>
public sealed class DiplomacyLedgerTests : GameTest
{
    private const int Months = 24;
    private const int ActsPerMonth = 6;
    private const int Plenty = 1000;
    private const int DaysOfSpies = 8;
    private const int NotesShown = 40;

    /// <summary>All that the player has heard or read lately, with its day.</summary>
    private readonly List<(int Day, string Text)> _news = [];
    private readonly List<(int Due, ICountry Victim)> _spies = [];
    private readonly List<string> _notes = [];
    private Dictionary<string, string> _bonds = [];

    private MapGameController _player = null!;
    private IDiplomacyService _diplomacy = null!;
    private Random _chance = null!;
    private int _founded;

    private int Today => _player.Services.Time.AllDayCounter;

    private List<CountryAI> Others => [.. Get<ICountryAIService>().CountryAIList.Where(country => !country.isRebel && country.provinces.Count > 0)];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_paid_for_or_agreed_on_vanishes_without_a_word(int seed)
    {
        Dice.Seed(seed);
        _chance = new Random(seed);
        _player = StartGame();
        Run(3);
        OpenLedger();
        for (var month = 1; month <= Months; month++)
        {
            new DiplomacyTrial(_player).ActAll();
            ChangeTheWorld(month);
            for (var act = 0; act < ActsPerMonth; act++)
            {
                PassDays(30 / ActsPerMonth);
                Act(Pick(Others));
            }
            Assert.Empty(new DiplomacyTrial(_player).FindFaults());
            if (month == Months / 2)
                SaveAndLoad();
        }
    }

    private void OpenLedger()
    {
        _diplomacy = Get<IDiplomacyService>();
        _player.Services.Messeges.NewMessegeEvent.Add(news => Hear(news.WholeText));
        _bonds = FindBonds();
    }

    private void SaveAndLoad()
    {
        Run(1);
        var before = FindBonds().Keys.Order();
        _player = Load(_player, Save(_player));
        Assert.Equal(before, FindBonds().Keys.Order());
        OpenLedger();
    }

    /// <summary>One country breaks apart, one is swallowed by another, and the player founds one or wins one over.</summary>
    private void ChangeTheWorld(int month)
    {
        var dwarf = Pick(Others.FindAll(country => country.provinces.Count <= 3));
        switch (month % 4)
        {
            case 0:
                _diplomacy.RevoltDevideCountry(Pick(Others.FindAll(_diplomacy.MayFallApart)));
                break;
            case 1 when _player.provinces.Count > 1:
                Note("founds a country");
                _diplomacy.CreateNewCountry(new NewCountry($"Cockaigne {++_founded}", _player.countryConfig.FlagKey, GovernmentType.Republic, [_player.provinces[^1]], IsSatellite: _chance.Next(2) == 0, Money: 0));
                break;
            case 2:
                Swallow(dwarf, by: Pick(Others));
                break;
            case 3 when !dwarf.diplomaticReletions.IsWarWith(Norway) && dwarf.diplomaticReletions.IsEmbessyWithCountry(Norway):
                Note($"woos {dwarf.countryConfig.CountryName}");
                _player.diplomaticReletions.SignAlliance(dwarf.CountryIndex, Plenty);
                dwarf.diplomaticReletions.SignAlliance(Norway, Plenty);
                FillTreasury();
                _diplomacy.OfferAccession(dwarf.CountryIndex);
                break;
        }
    }

    private void Swallow(CountryAI dwarf, CountryAI by)
    {
        if (by == dwarf)
            return;
        Note($"{by.countryConfig.CountryName} swallows {dwarf.countryConfig.CountryName}");
        _diplomacy.ContinueWar(by.CountryIndex, dwarf.CountryIndex);
        foreach (var province in dwarf.provinces.ToList())
            by.occupiedProvinces.Take(province, _player.map.Game!);
        by.countryEconomy.Power.Value = Plenty;
        _diplomacy.ProposePieceAI(by.CountryIndex, dwarf.CountryIndex);
    }

    /// <summary>What the player pays for has an effect, or he hears that it has none.</summary>
    private void Act(CountryAI other)
    {
        FillTreasury();
        var index = other.CountryIndex;
        (string Name, Action Do)[] acts =
        [
            ("embassy", () => _diplomacy.OpenEmbassy(Norway, index)),
            ("aid", () => _diplomacy.HumanitarianDiplomaticAction(Norway, index)),
            ("money", () => _diplomacy.SendMoney(Norway, index, 100)),
            ("asks for money", () => _diplomacy.AskMoney(Norway, index, DiplomacyService.MoneyToAsk)),
            ("alliance", () => _diplomacy.OfferAlliance(Norway, index, isBribe: _chance.Next(2) == 0)),
            ("pact", () => _diplomacy.OfferPact(Norway, index)),
            ("satellite", () => _diplomacy.OfferSattelization(Norway, index)),
            ("insult", () => _diplomacy.MakeGesture(DiplomacyActionType.DiplomaticInsult, Norway, index)),
            ("respect", () => _diplomacy.MakeGesture(DiplomacyActionType.Respect, Norway, index)),
            ("meeting", () => _diplomacy.ConductLeaderBilateralMeeting(Norway, index)),
            ("sale", () => _diplomacy.ProposeSellProvince(Norway, index, Pick(_player.provinces), 10)),
            ("ultimatum", () => SendUltimatum(other)),
            ("peace", () => _diplomacy.PlayerProposePiece(index, PeaceProposition.White, isBribe: _chance.Next(2) == 0)),
            ("war", () => _diplomacy.DeclareWar(Norway, index)),
            ("spies", () => SendSpies(other)),
        ];
        var (name, act) = Pick(acts);
        Note($"{name}: {other.countryConfig.CountryName}");
        var (means, effects) = (GetMeans(), DescribeEffects(other));
        act();
        var hasPaid = GetMeans().Zip(means).Any(pair => pair.First < pair.Second);
        Check(!hasPaid || DescribeEffects(other) != effects || MessageBox is { IsActiveAndEnabled: true, IsBadNews: true }, "The player has paid for nothing.");
    }

    private void SendUltimatum(CountryAI other) => _diplomacy.TrySendUltimatum(new UltimatumData
    {
        issuerCountryIndex = Norway,
        targetCountryIndex = other.CountryIndex,
        demandType = Pick([UltimatumDemandType.PayMoney, UltimatumDemandType.BecomeSatellite, UltimatumDemandType.CedeProvince]),
        demandedMoney = 50,
        demandedProvinceIndexes = [other.provinces[0].Index],
        acceptanceChance01 = 0.7f,
    });

    private void SendSpies(CountryAI other)
    {
        var power = _player.countryEconomy.Power.Value;
        _diplomacy.SpyDiplomaticAction(Norway, other.CountryIndex);
        if (_player.countryEconomy.Power.Value < power)
            _spies.Add((Today + DaysOfSpies, other));
    }

    private void FillTreasury()
    {
        SetGold(Plenty);
        _player.countryEconomy.Money.Value = _player.countryEconomy.Power.Value = Plenty;
        _player.countryEconomy.ChangeCountryStability(100, true);
    }

    private float[] GetMeans() => [Get<IGameData>().Gold, _player.countryEconomy.Money.Value, _player.countryEconomy.Power.Value];

    private string DescribeEffects(CountryAI other)
    {
        var theirs = other.diplomaticReletions.GetCountryRelation(Norway);
        return $"{theirs?.relationIndex} {theirs?.memoryLog?.GetInfluence(_player.Services.Time.GetMonthCountFromStartGame(), DiplomacyMemory.Tuning)} {theirs?.isWar} {theirs?.isAlliance} {theirs?.isPact} {theirs?.isPatron} {_player.countryEconomy.DiplomaticInfluence.Value} {other.countryEconomy.Money.Value} {other.provinces.Count} {_diplomacy.ActiveUltimatums.Count} {_spies.Count}";
    }

    private void PassDays(int days)
    {
        var start = Today;
        while (Today < start + days || UIPopupController.IsAsking)
        {
            Listen();
            Playthrough.PassQuarterDay(_player);
        }
        CompareBonds(start);
        foreach (var spies in _spies.FindAll(spies => spies.Due <= Today))
        {
            Check(HasHeard("Our saboteurs") || HasHeard("of that kind"), $"The saboteurs in {spies.Victim.countryConfig.CountryName} have vanished.");
            _spies.Remove(spies);
        }
        _news.RemoveAll(news => news.Day < Today - DaysOfSpies);
    }

    /// <summary>Reads what stands open, and agrees to half of what is asked.</summary>
    private void Listen()
    {
        if (MessageBox is { IsActiveAndEnabled: true } box)
        {
            Hear($"{box.Title}: {box.Body}");
            if (_chance.Next(2) == 0)
                box.AcceptButton?.Press();
        }
        if (PopUp<AskChoiceImagePopUp>() is { IsActiveAndEnabled: true } choice)
        {
            Hear($"{choice.Title}: {choice.Body}");
            Pick([.. choice.Choices]).SelectButton?.Press();
        }
    }

    private void CompareBonds(int since)
    {
        var bonds = FindBonds();
        foreach (var (bond, country) in _bonds.Where(bond => !bonds.ContainsKey(bond.Key)))
            Check(HasHeard(country, since), $"{bond} ({country}) has ended without a word.");
        _bonds = bonds;
    }

    /// <summary>Each bond with the name of the other country.</summary>
    private Dictionary<string, string> FindBonds()
    {
        var bonds = new Dictionary<string, string>();
        foreach (var record in _player.diplomaticReletions.countryReletions)
        {
            var country = record.countryConfig.ShownName;
            foreach (var (name, isBound) in new[] { ("embassy", true), ("alliance", record.isAlliance), ("pact", record.isPact), ("satellite", record.isSatellite), ("patron", record.isPatron) })
            {
                if (isBound)
                    bonds[$"{name} {record.countryConfig.CountryIndex}"] = country;
            }
        }
        foreach (var ultimatum in Get<IDiplomacyService>().ActiveUltimatums.Where(ultimatum => ultimatum.IsActive))
        {
            var (issuer, target) = (ultimatum.issuerCountryIndex, ultimatum.targetCountryIndex);
            if ((issuer == Norway || target == Norway) && Get<ICountryAIService>().GetCountryAI(issuer == Norway ? target : issuer) is { } other)
                bonds[$"ultimatum {ultimatum.id}"] = other.countryConfig.ShownName;
        }
        return bonds;
    }

    private void Hear(string text)
    {
        if (!_news.Contains((Today, text)))
            _news.Add((Today, text));
    }

    private bool HasHeard(string word, int since = 0) => _news.Exists(news => news.Day >= since && news.Text.Contains(word));

    private void Check(bool isRight, string fault) =>
        Assert.True(isRight, $"{fault}\n{string.Join('\n', _notes.TakeLast(NotesShown))}\n{string.Join('\n', _news.TakeLast(NotesShown))}");

    private void Note(string note) => _notes.Add($"{Today}: {note}");

    private T Pick<T>(IReadOnlyList<T> list) => list[_chance.Next(list.Count)];
}
