/*
 * Supplies the other half of PromiseTests with the situations in which the player is offered
 * something at a price or with a promised effect. Prepare puts the world into a known state with
 * enough of everything, an action from Places opens one situation, and Fill makes the choices that
 * a form needs and tells which further amounts it announces. Places is an iterator that reads live
 * windows and prepares the world itself for the diplomatic part, so its steps run between those of
 * whoever enumerates it. The player is Norway and Partner is Sweden.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Country;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Map;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Tests;

/// <summary>The places that sell or promise something, and how the player gets there and comes prepared.</summary>
public sealed partial class PromiseTests
{
    /// <summary>
    /// The relation that Prepare gives to each record it resets, so that a gain or a loss has the
    /// same starting point whatever happened before.
    /// </summary>
    private const int Indifference = 100;

    /// <summary>
    /// Each country keeps its own record of the other, so a bond has to be set on both sides; a
    /// satellite in ours is a patron in theirs. The entries only switch things on and rely on
    /// Prepare having cleared the old bonds first.
    /// </summary>
    private static readonly Dictionary<string, Action<CountryReletion, CountryReletion>> _bonds = new()
    {
        ["strangers"] = (_, _) => { },
        ["friends"] = (ours, theirs) => ours.relationIndex = theirs.relationIndex = CountryReletion.MaxRelation - 3,
        ["pact"] = (ours, theirs) => ours.isPact = theirs.isPact = true,
        ["allies"] = (ours, theirs) => ours.isAlliance = theirs.isAlliance = true,
        ["our satellite"] = (ours, theirs) => ours.isAlliance = theirs.isAlliance = ours.isSatellite = theirs.isPatron = true,
        ["our patron"] = (ours, theirs) => ours.isAlliance = theirs.isAlliance = ours.isPatron = theirs.isSatellite = true,
        ["enemies"] = (ours, theirs) => ours.isWar = theirs.isWar = true,
    };

    private static RandomGameEvents Events => (RandomGameEvents)Get<IRandomGameEvents>();

    /// <summary>Where something can be had, and how the player gets there.</summary>
    private IEnumerable<Place> Places()
    {
        foreach (var (bond, bind) in _bonds)
        {
            // Needed before the tiles are read, because which acts are on offer depends on the
            // bond.
            Prepare(bind);
            // Only the titles are kept, in a list of their own, since the window changes while the
            // caller works with each place. The action looks its tile up again by title and fails
            // if it is no longer offered.
            foreach (var tile in Talk().Select(tile => tile.Title).ToList())
                yield return new Place($"{bond}: {tile}", () => Press(Talk().First(other => other.Title == tile).Button), bind);

            // Opens the window and selects the partner on each call, so the tiles match the bond
            // of that moment. The undertakings are left out for the treaty bonds, where they would
            // only be repeated.
            IEnumerable<DiplomacyActUI> Talk()
            {
                var window = Window<DiplomacyWindow>();
                window.Open();
                window.SelectedOtherCountry(Partner);
                // Treaties change nothing about the others.
                return bond is "strangers" or "friends" or "enemies" ? window.Acts.Concat(window.Undertakings) : window.Acts;
            }
        }
        yield return new Place("embassy", () =>
        {
            // Without a relation the country is a stranger to the player, and the information
            // window is then opened through one of its provinces.
            _player.diplomaticReletions.DeleteCountryFromRelationList(Mozambique);
            Window<OtherCountryInfoWindow>().ShowOtherCountryInfo(ComputerCountry(Mozambique).provinces[0].Index);
        });
        yield return new Place("offered province", () => Get<IDiplomacyService>().ProposeSellProvince(Sweden, Norway, Partner.provinces[0], 40));

        // Goes through the values of the enumeration, here and in the two loops below, so a new
        // kind of event is covered without a change.
        foreach (var kind in Enum.GetValues<GoodRandomGameEventType>())
            yield return new Place($"{kind}", () => Events.DoGoodRandomGameEventType(kind));
        foreach (var kind in Enum.GetValues<BadRandomGameEventType>())
            yield return new Place($"{kind}", () => Events.DoBadRandomGameEventType(kind));
        foreach (var kind in Enum.GetValues<NeutralRandomGameEventType>())
            yield return new Place($"{kind}", () => Events.DoNeutralRandomGameEventType(kind));

        foreach (var focus in Window<ProvinceWindow>().Categories.Select(category => category.Focus))
            yield return new Place($"buildings: {focus}", () => OpenProvince().OpenBuildingMenu(focus));
        yield return new Place("next level", () =>
        {
            var window = OpenProvince();
            // Set after OpenProvince, which empties the slots. The building must have an upgrade,
            // or there would be no next level to offer.
            _home.provinceBuildingSlots[0].SetBuilding(Get<IStaticDataService>().BuildinConfigs.First(building => building.upgrades.Count > 0), null);
            window.OpenUpgrateBuildingMenu(_home.provinceBuildingSlots[0]);
        });
        foreach (var branch in Window<ProvinceWindow>().ArmyMenu.Branches.Select(branch => branch.Type))
        {
            yield return new Place($"units: {branch}", () =>
            {
                // The factories are put in after OpenFactories has opened the window, so it is
                // opened once more on the army tab to take them into account.
                OpenFactories(branch).OpenOnArmyTab(_home);
                Window<ProvinceWindow>().OpenArmyMenuFromSlot();
                Window<ProvinceWindow>().ArmyMenu.OpenArmyMenu(branch);
            });
        }
        yield return new Place("newest units", () =>
        {
            // Only the factories are wanted here; the province window is closed before the other
            // one opens.
            OpenFactories(ArmyTypeId.Land).Close();
            Window<CreateWindow>().Open(_home);
        });
        foreach (var branch in Enum.GetValues<TechType>())
        {
            yield return new Place($"research: {branch}", () =>
            {
                var window = Window<TechTreeWindow>();
                window.Open();
                window.SelectBranch(branch);
                // A branch may have nothing to research at the moment. The window then stays open
                // on it and nothing is pressed.
                if (window.Panel.teches.FirstOrDefault(tech => tech.State == TechState.Available) is not { } next)
                    return;
                window.ShowTechInfo(next);
                Press(window.ResearchButton);
            });
        }

        for (var government = 0; government < Get<IStaticDataService>().GovernmentConfigs.Count; government++)
        {
            // A for loop has one variable for all its rounds, so an action that ran later would
            // read a number that has moved on. The copy keeps the one of this round.
            var choice = government;
            yield return new Place($"government {choice}", () =>
            {
                Window<GovernmentTypeWindow>().OpenFromPlayerCountryWindow();
                Press(Window<GovernmentTypeWindow>().Choices[choice].Button);
            });
        }
        yield return new Place("generals", () =>
        {
            // The button for generals belongs to a selected army, so one is placed and selected
            // first.
            Scenes.Find<PointerObserver>()!.Select(PutArmy(_player));
            Press(Window<ItemActionWindow>().GeneralButton);
        });
        // Here the window is looked up when the iterator arrives at this place, and not when the
        // action runs as in the lambdas around it.
        yield return new Place("store", Window<ShopWindow>().Open);
        yield return new Place("pack", () => ShopPurchaseManager.Instance!.ShowOffer());
        yield return new Place("debt", () => UIPopupController.ShowBnkruptPopUp(inflation: 1));
        yield return new Place("tasks", () =>
        {
            var tasks = Get<ITaskService>().GetSaveData().playerActiveTaskRewarded;
            // Marks the tasks as done and hands them back as if from a save, so that the window
            // shows rewards ready to be collected without the tasks being played.
            foreach (var task in tasks)
                task.taskState = TaskState.Done;
            Get<ITaskService>().InitFromSave(new TaskMissionSaveData { playerActiveTaskRewarded = tasks });
            Window<TaskWindow>().Open();
        });
        yield return new Place("march", () =>
        {
            // Relies on Prepare, which disbands the army and then places one. Without any land
            // army this fails.
            var army = _player.army.LandArmy[^1];
            army.MoveTankWithPathFinding(_player.provinces[^1].Index, _player.provinces[^1].Centre);
            // Selected after the order to move, so that what is shown belongs to an army on the
            // march.
            Scenes.Find<PointerObserver>()!.Select(army);
        });
        yield return new Place("fast play", () => Press(Window<TimeWindow>().fastPlayBtn));
    }

    /// <summary>An empty province with sites that are free and for sale.</summary>
    private ProvinceWindow OpenProvince()
    {
        // Both kinds of slots are set up anew before the window opens, because it shows what it
        // finds in them. This also removes buildings left by an earlier place.
        _home.InitProvinceBuildingSlots();
        _home.InitProvinceArmySlots(ProvinceType.Econimical);
        Window<ProvinceWindow>().OpenAndUpdateSlotInfo(_home.Index);
        return Window<ProvinceWindow>();
    }

    /// <summary>
    /// Puts the factories that a branch needs into the free sites of the province, one to a slot.
    /// It fills them after the window has opened, so callers open what they need again afterwards.
    /// </summary>
    private ProvinceWindow OpenFactories(ArmyTypeId branch)
    {
        var window = OpenProvince();
        // Zip ends with the shorter side: spare slots stay empty, and factories beyond the number
        // of slots are left out.
        foreach (var (slot, factory) in _home.provinceBuildingSlots.Zip(_player.UnitOrders.GetFactories(branch)))
            slot.SetBuilding(Get<IBuildingsService>().GetBuildingConfig(factory)!, null);
        return window;
    }

    /// <summary>Chooses what has to be chosen. Returns what the form then says that the player pays or gets, besides its price.</summary>
    private IEnumerable<(ResourceType Resource, float Amount)> Fill(Component form)
    {
        switch (form)
        {
            case DiplomacyWindow { Page: DiplomacyPage.Gift } gift:
                gift.GiftSlider.Value = 100;
                // What the player pays is negative and what he gets is positive. The gain is read
                // from the text on the form, after its plus sign: a text that ends in "+5" gives
                // 5, and one without a plus fails.
                return [(ResourceType.Money, -gift.GiftSlider.Amount), (ResourceType.CountryRealtion, int.Parse(gift.GiftGain.Split('+')[1]))];
            // Stands for the window on its other pages, where a province is put up for sale.
            case DiplomacyWindow sale:
                // The home province is kept, as other places build there. The one sold must have a
                // neighbour that belongs to Norway.
                sale.ProvinceForSale.Toggle(_player.provinces.First(province => province != _home && province.neighbours.Any(index => _player.map.Provinces[index].countryIndex == Norway)));
                return [(ResourceType.Money, sale.PriceSlider.Amount)];
            case PlayerUltimatumWindow ultimatum:
                ultimatum.Money.Value = 1;
                ultimatum.Provinces.Toggle(Partner.provinces[0]);
                // There may be no country to choose, in which case this step is skipped.
                ultimatum.Countries.FirstOrDefault()?.SelectButton!.Press();
                Press(ultimatum.Governments.Options[0].Button);
                return [];
            case CreateCountryWindow founding:
                Press(founding.NameButton);
                // The number of provinces is part of the name, so a founding after that number has
                // changed gets another name.
                Window<NameWindow>().InputName = $"Vinland {_player.provinces.Count}";
                Press(Window<NameWindow>().ChangeNameButton);
                Press(founding.FlagButton);
                Press(Window<FlagSelectWindow>().Flags[0].SelectButton);
                founding.Provinces.Toggle(_player.provinces[^1]);
                founding.Money.Value = 7;
                return [(ResourceType.Money, -founding.Money.Amount)];
            default:
                return [];
        }
    }

    /// <summary>Nothing that was pressed before is in the way, and the player can pay for everything.</summary>
    private void Prepare(Action<CountryReletion, CountryReletion>? bind)
    {
        UIPopupController.CloseAllPopUp();
        Get<IUIFactory>().windowsGameHolder!.CloseAllWindow();
        // Resets our records of the others, and of theirs only the one that the partner keeps
        // about us.
        foreach (var record in _player.diplomaticReletions.countryReletions.Append(Partner.diplomaticReletions.GetCountryRelation(Norway)!))
        {
            record.isWar = record.isAlliance = record.isPact = record.isSatellite = record.isPatron = false;
            record.relationIndex = Indifference;
        }
        // Has to follow the reset, which would wipe the bond out again. Without a bond the two
        // stay indifferent.
        bind?.Invoke(_player.diplomaticReletions.GetCountryRelation(Sweden)!, Partner.diplomaticReletions.GetCountryRelation(Norway)!);
        // Taken after the bond is set, so friends are remembered with their high relation and not
        // with 100.
        _standing = _player.diplomaticReletions.countryReletions.ToDictionary(record => record, record => record.relationIndex);
        _player.IsWar = Partner.IsWar = false;
        var diplomacy = (DiplomacyService)Get<IDiplomacyService>();
        // Rebuilds the initiatives from action, organizer and target alone. Whatever else an entry
        // held goes back to its default, so an earlier act does not hold up the next.
        diplomacy.RestoreInitiatives(diplomacy.GetInitiatives().Select(wait => new InitiativeSaveData { action = wait.action, organizer = wait.organizer, target = wait.target }));
        diplomacy.LoadUltimatumSaveData(null);
        Get<IGameData>().GameComplicationData.gameComplication = GameComplication.Normal;
        // A full army would take no more units.
        _player.army.DemobilizeAll();
        // Comes after the disbanding, so this army with its general is the one that a march finds.
        PutArmy(_player).AssignGeneral(new General { name = "Julien" });
        var economy = _player.countryEconomy;
        (economy.Money.Value, economy.Power.Value, economy.DiplomaticInfluence.Value, economy.Inflation.Value) = (5000, 50, 50, 1);
        // Stability is changed by steps here and not set. If it is capped at 100, a start at 30
        // goes to 100 and then down to 60, the same as from any other start.
        economy.ChangeCountryStability(100, addOrMinus: true);
        economy.ChangeCountryStability(40, addOrMinus: false);
        economy.Recruit.Value = 5;
        // Gold and the badge belong to the player and not to the country's economy, so they are
        // filled separately.
        SetGold(5000);
        Get<IGameData>().badge.Value = 1000;
    }

    /// <param name="Bind">Sets how both sides stand with each other, by our record and theirs.</param>
    private sealed record Place(string Name, Action Open, Action<CountryReletion, CountryReletion>? Bind = null);
}
