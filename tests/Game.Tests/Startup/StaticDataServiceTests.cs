/*
 * Checks the static game data as loaded by StaticDataService: countries, influence steps,
 * buildings, technologies and custom flags. The constructor builds a GameData profile on the
 * loaded data and registers it as IGameData, so a test can change the chosen period and see the
 * countries follow. The flag test loads a second instance, since its files must be in place before
 * LoadAll runs.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Startup;

public sealed class StaticDataServiceTests : GameTest
{
    // The start of a PNG picture of 3 x 2 points, as far as its size.
    private static readonly byte[] _png = [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, 0, 0, 0, 13, 0x49, 0x48, 0x44, 0x52, 0, 0, 0, 3, 0, 0, 0, 2];
    private static readonly byte[] _jpeg = [0xFF, 0xD8, 0xFF, 0xE0, 0, 4, 0, 0, 0xFF, 0xC0, 0, 17, 8, 0, 2, 0, 3, 1, 0];

    private readonly StaticDataService _data = StaticDataService.LoadAll();
    private readonly GameData _profile;

    public StaticDataServiceTests()
    {
        _profile = new GameData(_data);
        AllServices.Container.RegisterSingle<IGameData>(_profile);
    }

    [Fact]
    public void The_list_of_countries_stays_the_same_and_follows_the_chosen_period()
    {
        var countries = _data.CountriesConfigs;
        foreach (var country in countries)
            Assert.Same(country, _data.GetCountryConfigStatic(country.CountryIndex));

        _profile.selectedPeriodType = PeriodType.Period1960;

        // The list object must stay the same while its records take on the values of 1960, so code
        // that holds the list sees the new period without asking again.
        Assert.Same(countries, _data.CountriesConfigs);
        Assert.Contains(countries, country => country.CountryName == "Soviet Union" && country.GDP > 0);
    }

    [Fact]
    public void An_unknown_country_gives_a_record_that_is_kept_nowhere()
    {
        // The record for an unknown index can be written to, yet the next lookup must give a blank
        // one, so a stray write cannot spread.
        _data.GetCountryConfigStatic(9999).CountryName = "Atlantis";
        Assert.Equal("", _data.GetCountryConfigStatic(9999).CountryName);
    }

    [Fact]
    public void A_country_stands_below_the_next_bound_of_influence()
    {
        // Relies on the enum values standing in rising order of their bounds, as each step is
        // paired with its successor.
        var steps = Enum.GetValues<DiplomaticInfluenceStatus>().Select(status => _data.GetCountryInfluenceStatus(status)!).ToList();
        foreach (var (step, next) in steps.Zip(steps.Skip(1)))
        {
            // A bound is exclusive: with a bound of 20, 19.5 would still belong to the step and 20
            // to the next. The 0.5 needs bounds at least that far apart.
            Assert.Same(step, _data.GetCountryInfluenceStatusByInfluence(step.requireDiplomaticInfluenceInfluence - 0.5f));
            Assert.Same(next, _data.GetCountryInfluenceStatusByInfluence(step.requireDiplomaticInfluenceInfluence));
        }
        // Above the highest bound there is no next step, so the last one holds.
        Assert.Same(steps[^1], _data.GetCountryInfluenceStatusByInfluence(1e6f));
    }

    [Fact]
    public void Buildings_lead_to_their_next_level()
    {
        // A building points to the level right after it, the last level points to nothing, and the
        // main list holds buildings of level 0, from which higher levels are reached through
        // upgrades.
        var first = _data.BuildinConfigs.First(building => building.upgrades.Count > 0);
        Assert.Equal(first.upgradesAllLevels[1], Assert.Single(first.upgrades));
        Assert.Empty(first.upgradesAllLevels[^1].upgrades);
        Assert.All(_data.BuildinConfigs, building => Assert.Equal(0, building.upgradeLevel));
    }

    [Fact]
    public void Branches_hold_their_technologies_and_warheads_belong_to_none()
    {
        Assert.Equal(21, _data.TechTypesList.Count);
        Assert.All(_data.TechTypesList[(int)TechType.Tank], technology => Assert.Equal(TechType.Tank, technology.techType));
        // The sum shows that no technology is lost or listed twice: all but those of type None and
        // Missiles must turn up in the branches.
        Assert.Equal(
            _data.TechTreeConfigList.Count(technology => technology.techType is not (TechType.None or TechType.Missiles)),
            _data.TechTypesList.Sum(branch => branch.Count));
        Assert.NotNull(_data.GetTechConfig(TechType.Missiles));
    }

    [Fact]
    public void The_player_s_own_flags_are_offered_and_what_is_no_picture_is_not()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "CustomFlags")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "rose.PNG"), _png);
        File.WriteAllBytes(Path.Combine(folder, "oak.jpeg"), _jpeg);
        // This one has valid picture bytes and fails by its extension; the next has a good
        // extension and fails by its content.
        File.WriteAllBytes(Path.Combine(folder, "moving.gif"), _png);
        File.WriteAllText(Path.Combine(folder, "broken.png"), "no picture");

        var data = StaticDataService.LoadAll();
        data.AddCustomFlag(new Sprite(SpriteCategory.Flag, "Rose"));

        // Keys keep their case, so the added "Rose" and the file's "rose" stand side by side.
        // Ordinal order puts capitals first.
        Assert.Equal(["Rose", "oak", "rose"], data.CustomFlags.Select(flag => flag.Key).Order(StringComparer.Ordinal));
        Assert.All(new[] { "rose", "oak" }, key => Assert.Equal((3, 2), (data.GetImage(SpriteCategory.Flag, key)!.Width, data.GetImage(SpriteCategory.Flag, key)!.Height)));
    }

    [Fact]
    public void A_clone_of_a_country_shares_no_list_with_it()
    {
        var country = new CountryConfig { WarList = [1], FriendList = null! };
        var clone = country.Clone();
        clone.WarList.Add(2);
        Assert.Equal([1], country.WarList);
        // A list that is null in the source becomes an empty one in the clone.
        Assert.Empty(clone.FriendList);
    }
}
