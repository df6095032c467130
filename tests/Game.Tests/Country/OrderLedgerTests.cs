using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Country;

/// <summary>
/// Gives random orders at home while provinces change hands, and keeps a ledger of what is paid: it must arrive, come back
/// or be told to be lost. Days pass without months, so nothing else moves the treasury. Who looks for more tries other seeds.
/// </summary>
public sealed class OrderLedgerTests : GameTest
{
    private const int Orders = 400;
    private const int OrdersBetweenSaves = 130;
    private const int DaysToFinishAll = 1500;
    private const int FewestProvinces = 4;
    private const int RecruitsAtHand = 3;
    private const int NotesShown = 40;

    private static readonly ResourceType[] _currencies = [ResourceType.Money, ResourceType.Gold, ResourceType.Recruit, ResourceType.Power, ResourceType.Uranium];

    // What the country has or has paid for, and what it has left
    private readonly List<string> _goods = [];
    private readonly Dictionary<ResourceType, float> _means = [];

    // By province and good: what came back if the order ended now
    private readonly Dictionary<string, IReadOnlyList<ResourceValueSimple>> _prices = [];
    private readonly List<string> _notes = [];

    private MapGameController _player = null!;
    private Random _chance = null!;

    /// <summary>Few enough for orders to wait in them.</summary>
    private IEnumerable<Province> Land => _player.provinces.Take(3);

    private IEnumerable<ProvinceBuildingSlot> BuildingSlots => _player.provinces.SelectMany(province => province.provinceBuildingSlots);

    private IEnumerable<ProvinceArmySlot> ArmySlots => _player.provinces.SelectMany(province => province.provinceArmySlots);

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(11)]
    public void Whatever_is_paid_arrives_or_comes_back(int seed)
    {
        Dice.Seed(seed);
        _chance = new Random(seed);
        _player = StartGame();
        Run(3);
        SetGold(10_000);
        _player.countryEconomy.Money.Value = 100_000;
        _player.army.nuclearArsenal.ChangeUranium(1000, addOrMinus: true);
        foreach (var slot in ArmySlots)
            slot.BuySlot();
        OpenLedger();
        for (var order = 1; order <= Orders; order++)
        {
            GiveOrder();
            Compare();
            BeginDays(_chance.Next(3));
            Compare();
            if (order % OrdersBetweenSaves != 0)
                continue;
            Note("Save and load");
            Run(1);
            _player = Load(_player, Save(_player));
            Compare();
        }
        BeginDays(DaysToFinishAll);
        Compare();
        Check(!BuildingSlots.Any(slot => slot.IsOrdered) && !ArmySlots.Any(slot => slot.IsOrdered) && _player.techTree.researchingTeches.Count == 0, "Some work never ends.");
    }

    private void OpenLedger()
    {
        _goods.AddRange(FindGoods());
        foreach (var currency in _currencies)
            _means[currency] = _player.countryEconomy.GetAmount(currency);
    }

    private void GiveOrder()
    {
        // Fewer than the country may have, or some of those who come back would find no room.
        _player.countryEconomy.Recruit.Value = _means[ResourceType.Recruit] = RecruitsAtHand;
        switch (_chance.Next(13))
        {
            case < 3:
                Build(Pick(Land), Pick(Get<IStaticDataService>().BuildinConfigs));
                break;
            case 3 when Pick(BuildingSlots.Where(slot => slot is { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig.upgrades.Count: > 0 })) is { } slot:
                Build(slot.Province, slot.CurrentBuiltConfig!.upgrades[0], slot);
                break;
            case 4 when Pick(BuildingSlots.Where(slot => slot.IsOrdered)) is { } slot:
                Note($"Call off {Describe(slot)}");
                Forget(slot);
                slot.CallOff();
                break;
            case 5 or 6:
                Recruit(Pick(Enum.GetValues<ArmyTypeId>().SelectMany(_player.army.GetAvailable)));
                break;
            case 7 when Pick(ArmySlots.Where(slot => slot.IsOrdered)) is { } slot:
                Note($"Call off {Describe(slot)}");
                _goods.Remove(Describe(slot));
                slot.DelBuilding();
                break;
            case 8:
                Research(Pick(Get<IStaticDataService>().TechTreeConfigList), premium: _chance.Next(4) == 0);
                break;
            case 9:
                ChangeMinister((MinistryType)_chance.Next(4));
                break;
            case 10:
                HandOver();
                break;
            case 11:
                Occupy(Pick(Land));
                break;
            case 12 when Pick(Land) is { } target && target.provinceBuildingSlots.FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Builded) is { } slot:
                Note($"Nuclear strike on {target}");
                Forget(slot);
                ListenWhile(() => target.AtomicAttack(Sweden), slot.CurrentBuiltConfig!.buildingNameArray[0]);
                break;
        }
    }

    private void Build(Province province, BuildingConfig building, ProvinceBuildingSlot? slotToUpgrade = null)
    {
        var site = slotToUpgrade is null ? province.FindSiteToBuy() : null;
        var sitePrice = site is null ? 0 : province.GetPriceOf(site);
        var old = slotToUpgrade is null ? "" : Describe(slotToUpgrade);
        var permission = Get<IBuildingsService>().TryBuildPlayer(province, building, slotToUpgrade);
        if (!permission.IsGiven)
            return;
        _goods.Remove(old);
        Buy(Describe(province, building), permission.Price);
        _prices[Describe(province, building)] = [ResourceValueSimple.Of(ResourceType.Money, permission.Price[0].currentValue - sitePrice)];
    }

    private void Recruit(ArmyStaticData model)
    {
        var good = Describe(model);
        // Two of a kind that wait could have had different prices.
        if (Pick(Land.Where(province => _player.UnitOrders.CanCreateUnit(province, model).IsGiven && !province.provinceArmySlots.Any(slot => slot.IsOrdered && Describe(slot) == good))) is not { } province)
            return;
        List<ResourceValueSimple> price = [.. _player.UnitOrders.CanCreateUnit(province, model).Price, ResourceValueSimple.Of(ResourceType.Recruit, 1)];
        _player.UnitOrders.TryCreateUnit(province, model);
        Buy(good, price);
        _prices[$"{province.Index} {good}"] = price;
    }

    private void Research(TechConfig technology, bool premium)
    {
        if (_player.techTree.CanResearch(technology, premium) is not { IsGiven: true } permission)
            return;
        _player.techTree.StartResearchTech(technology, premium);
        Buy($"technology {technology.techId}", permission.Price);
    }

    /// <summary>Some bring or take slots of research.</summary>
    private void ChangeMinister(MinistryType post)
    {
        Note($"Another {post}");
        _player.government.FireMinister(post);
        _player.government.SetNewMinister(post, Pick(_player.government.FindApplicants(post, isPremium: false)));
    }

    private void HandOver()
    {
        var sweden = ComputerCountry(Sweden);
        if (_chance.Next(2) == 0 && sweden.provinces.Count > FewestProvinces)
        {
            var gain = Pick(sweden.provinces);
            Note($"Get {gain}");
            _player.map.TransferProvince(gain.Index, Norway);
            Check(gain.GetFreeProvinceArmySlot() is not null, $"{gain} has no place for a unit.");
            _goods.AddRange(gain.provinceBuildingSlots.Where(slot => slot.CountedConfig is not null).Select(Describe));
        }
        else if (_player.provinces.Count > FewestProvinces)
        {
            var loss = Pick(Land);
            Note($"Lose {loss}");
            var wordDue = Lose(loss, slot => slot.BuildingSlotState == BuildingSlotState.BuildQueue || slot is ProvinceArmySlot { Army: null });
            _goods.RemoveAll(good => good.StartsWith($"{loss.Index} "));
            ListenWhile(() => _player.map.TransferProvince(loss.Index, Sweden), wordDue);
        }
    }

    private void Occupy(Province province)
    {
        var occupier = ComputerCountry(Sweden).occupiedProvinces;
        if (province.ProvinceOccupation.isOccupied)
        {
            occupier.GiveUp(province, _player.map.Game!);
            return;
        }
        Note($"{province} is occupied");
        var wordDue = Lose(province, _ => true);
        ListenWhile(() => occupier.Take(province, _player.map.Game!), wordDue);
    }

    /// <summary>Strikes the orders that end with the province. What has only waited is paid back.</summary>
    /// <returns>One of them, if there are any.</returns>
    private string? Lose(Province province, Func<ProvinceSlot, bool> ends)
    {
        var slots = province.provinceBuildingSlots.Concat<ProvinceSlot>(province.provinceArmySlots).Where(slot => slot.IsOrdered && ends(slot)).ToList();
        foreach (var slot in slots)
        {
            var good = slot is ProvinceArmySlot unit ? $"{province.Index} {Describe(unit)}" : Describe((ProvinceBuildingSlot)slot);
            foreach (var part in slot.BuildingSlotState == BuildingSlotState.BuildQueue ? _prices[good] : [])
                _means[part.resourceType] += part.currentValue;
            if (slot is ProvinceBuildingSlot building)
                Forget(building);
            else
                _goods.Remove(Describe((ProvinceArmySlot)slot));
        }
        return slots.FirstOrDefault()?.NameOfOrder[0];
    }

    private void ListenWhile(Action loss, string? wordDue)
    {
        var log = _player.Services.Messeges.MessegeDataList;
        var known = log.ToList();
        loss();
        Check(wordDue is null || log.Except(known).Any(news => news.WholeText.Contains(wordDue)), $"The player was not told of {wordDue}.");
    }

    private void Forget(ProvinceBuildingSlot slot)
    {
        _goods.Remove(Describe(slot));
        if (slot is { isUpgrading: true, CurrentBuiltConfig: { } standing })
            _goods.Add(Describe(slot.Province, standing));
    }

    private void Buy(string good, IReadOnlyList<ResourceValueSimple> price)
    {
        Note($"Buy {good} for {string.Join(", ", price.Select(part => $"{part.currentValue} {part.resourceType}"))}");
        _goods.Add(good);
        foreach (var part in price)
            _means[part.resourceType] -= part.currentValue;
    }

    private IEnumerable<string> FindGoods()
    {
        var army = _player.army;
        var tree = _player.techTree;
        return BuildingSlots.Where(slot => slot.CountedConfig is not null).Select(Describe)
            .Concat(army.LandArmy.Concat(army.Airplanes).Concat(army.Ships).Concat(army.Unfinished).SelectMany(group => group.armyBaseUnits).Select(unit => $"{unit.armyUnit}"))
            .Concat(Enumerable.Repeat($"{NuclearMissileType.TacticalMissile}", (int)army.nuclearArsenal.tacticalWarheads.Value))
            .Concat(Enumerable.Repeat($"{NuclearMissileType.IntercontinentalMissile}", (int)army.nuclearArsenal.intercontinentalWarheads.Value))
            .Concat(ArmySlots.Where(slot => slot is { IsOrdered: true, Army: null }).Select(Describe))
            .Concat(tree.researchedTechsId.Concat(tree.researchingTeches.Select(research => research.techConfig.techId)).Select(id => $"technology {id}"));
    }

    private void Compare()
    {
        var goods = FindGoods().ToList();
        var (missing, unpaid) = (_goods.ToList(), goods.ToList());
        missing.RemoveAll(unpaid.Remove);
        Check(missing.Count + unpaid.Count == 0, $"Missing: {string.Join(", ", missing)}. Not paid: {string.Join(", ", unpaid)}.");
        foreach (var currency in _currencies)
            Check(MathF.Abs(_player.countryEconomy.GetAmount(currency) - _means[currency]) < 0.1f, $"The player has {_player.countryEconomy.GetAmount(currency)} and not {_means[currency]} {currency}.");
    }

    private void Check(bool isRight, string fault) => Assert.True(isRight, $"{fault}\n{string.Join('\n', _notes.TakeLast(NotesShown))}");

    private void Note(string note) => _notes.Add(note);

    private static string Describe(Province province, BuildingConfig building) => $"{province.Index} {building.buildingType} {building.upgradeLevel}";

    private static string Describe(ProvinceBuildingSlot slot) => Describe(slot.Province, slot.CountedConfig!);

    private static string Describe(ProvinceArmySlot slot) => Describe(slot.armyStaticData!);

    private static string Describe(ArmyStaticData model) =>
        model.armyBaseUnit.nuclearMissileType is var missile and not NuclearMissileType.None ? $"{missile}" : $"{model.armyUnit}";

    private T Pick<T>(IEnumerable<T> choice) => choice.ToList() is { Count: > 0 } list ? list[_chance.Next(list.Count)] : default!;
}
