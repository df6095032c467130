using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Menu;

public sealed class ProfileTests : GameTest
{
    private static readonly StaticDataService _staticData = StaticDataService.LoadAll();

    [Fact]
    public void A_new_player_starts_with_the_usual_things()
    {
        var profile = OpenProfile();

        Assert.Equal((3, 20, 0, 0), (profile.battle.Value, profile.battleStars.Value, profile.badge.Value, profile.battlePlayed.Value));
        Assert.Equal([ArmyUnit.M706, ArmyUnit.BRDM2], profile.directBattleAvailableArmyTypes);
        Assert.Equal((false, true), (profile.isStartArmy, profile.isRebel));
        Assert.True(profile.IsFirstTimeUser() && profile.isFirstTimeSpy);
        Assert.Equal(1, profile.GetFinalComplaxity());
        Assert.Equal(0, profile.Gold);
    }

    [Fact]
    public void What_the_player_chose_and_earned_is_there_after_a_restart()
    {
        var profile = OpenProfile();
        profile.SetGameLanguage(9);
        profile.SetStartArmyBool(true);
        profile.SetRebelBool(false);
        profile.SetFirstTimeSpyFalse();
        profile.SetFirstTimeUserFalse();
        profile.ChangeGold(12.5f, addOrMinus: true);
        profile.ChangeBattle(1, addOrMinus: false);
        profile.AddDirectBattleArmyType(ArmyUnit.Leopard1);
        profile.SaveAchievement("Chile", 1, 40);
        profile.SaveAchievement("Chile", 1, 35);
        profile.SaveAchievement("chile", 1, -2);
        GameLoop.Quit();

        Preferences.Reload();
        var later = OpenProfile();

        Assert.Equal((9, true, false, false), (later.gameLanguage, later.isStartArmy, later.isRebel, later.isFirstTimeSpy));
        Assert.False(later.IsFirstTimeUser());
        Assert.Equal((12.5f, 2), (later.Gold, later.battle.Value));
        Assert.Equal([ArmyUnit.M706, ArmyUnit.BRDM2, ArmyUnit.Leopard1], later.directBattleAvailableArmyTypes);
        Assert.Equal(
            [("Chile", 40), ("chile", -2)],
            later.playerAchievements.countriesAchievementsList.Select(best => (best.countryName, best.prestigeScore)));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(16)]
    public void A_language_that_the_game_does_not_speak_is_English(int stored)
    {
        Preferences.SetInt("Language", stored);
        Assert.Equal(Languages.English, OpenProfile().gameLanguage);
    }

    [Fact]
    public void Broken_records_among_the_preferences_count_as_absent()
    {
        Preferences.SetString("PlayerAchievements", "{oops");
        Preferences.SetString("DirectBattleSave", "[]");
        var profile = OpenProfile();
        Assert.Empty(profile.playerAchievements.countriesAchievementsList);
        Assert.Equal(2, profile.directBattleAvailableArmyTypes.Count);
        ExpectErrors("PlayerAchievements", "DirectBattleSave");
    }

    [Fact]
    public void A_chosen_country_can_be_renamed_without_touching_the_shared_record()
    {
        var profile = OpenProfile();
        var shared = _staticData.GetPeriod(PeriodType.Period2025)!.allCountriesConfigs[1];
        var name = shared.CountryName;

        profile.PlayerCountryConfig = shared;
        var chosen = profile.PlayerCountryConfig!;
        chosen.CountryName = "Avalon";
        chosen.WarList.Add(7);
        profile.PlayerCountryConfig = chosen;

        Assert.Same(chosen, profile.PlayerCountryConfig);
        Assert.Equal(name, shared.CountryName);
        Assert.DoesNotContain(7, shared.WarList);
    }

    [Fact]
    public void Gold_tells_its_listeners_only_when_it_changed()
    {
        var profile = OpenProfile();
        var told = new List<float>();
        profile.OnGoldChanged.Add(told.Add);

        profile.ChangeGold(-5, addOrMinus: false);
        profile.ChangeGold(6, addOrMinus: false);
        profile.ChangeGold(-2, addOrMinus: true);

        Assert.Equal([5, 3], told);
    }

    [Fact]
    public void Experience_comes_in_steps_of_200_at_most()
    {
        var profile = OpenProfile();
        profile.ChangeExperience(500, addOrMinus: true);
        Assert.Equal(200, profile.xP.Value);
        Assert.False(profile.IsNeedAskToReview());
        profile.AddGameSessionXP(XPType.ExpansionRegion);
        Assert.Equal(205, profile.xP.Value);
        Assert.True(profile.IsNeedAskToReview());
        profile.ChangeExperience(500, addOrMinus: false);
        Assert.Equal(-295, profile.xP.Value);
    }

    [Fact]
    public void Battles_grow_harder_with_wins_within_bounds()
    {
        var profile = OpenProfile();
        profile.GameComplicationData = _staticData.GameComplicationDatas[3];
        for (var win = 0; win < 4; win++)
            profile.RegisterBattleResult(isWin: true);
        Assert.Equal(1.69f, profile.GetFinalComplaxity(), 3);
        for (var loss = 0; loss < 8; loss++)
            profile.RegisterBattleResult(isWin: false);
        Assert.Equal(0.91f, profile.GetFinalComplaxity(), 3);
    }

    [Fact]
    public void A_listener_to_the_name_hears_the_new_one_while_the_old_still_stands()
    {
        var profile = OpenProfile();
        profile.playerName = "Ada";
        var heard = "";
        profile.OnPlayerNameChanged += name => heard = $"{profile.playerName} becomes {name}";
        profile.playerName = "Grace";
        Assert.Equal("Ada becomes Grace", heard);
    }

    [Fact]
    public void Premium_politicians_are_those_named_without_blanks_and_repeats()
    {
        var profile = OpenProfile();
        profile.SetShopPoliticPersons(["a", "", "b", "a", " "]);
        Assert.Equal(["a", "b"], profile.GetAllPersonCollectionList().Order());
        profile.SetDefaultShopPoliticPersons();
        var known = _staticData.PoliticPersonsList.Where(person => person.isPremium).Select(person => person.id);
        Assert.Equal(3, profile.GetAllPersonCollectionList().Intersect(known).Count());
        profile.SetShopPoliticPersons(null);
        Assert.Empty(profile.GetAllPersonCollectionList());
    }

    [Theory]
    [InlineData("moon", 12.5f)]
    [InlineData("sun", 0)]
    [InlineData("", 0)]
    public void Gold_of_an_old_version_moves_into_the_wallet(string passphrase, float gold)
    {
        // "12.5" under the word "moon"
        const string cipher = "L0mnALvNjBA=";
        Preferences.SetString("moon_enc", cipher);
        Preferences.SetString("sun_enc", cipher);
        Preferences.SetString("LegacyPassphrase", passphrase);
        Assert.Equal(gold, OpenProfile().Gold);
    }

    private static GameData OpenProfile() => new(_staticData);
}
