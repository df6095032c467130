/*
 * Checks which political changes abroad reach the player as messages, and that corruption costs a
 * government support. The news tests start as Norway, subscribe to NewMessegeEvent, bring about a
 * change in Sweden or Spain and then look at what was heard. Foreign policy is refreshed by
 * calling AIDiplomacy with a chosen month, after marking it dirty so that the refresh is due.
 * HasFallen and BringDown serve the test of regime changes.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Tests.Ai;

public sealed class PoliticalNewsTests : GameTest
{
    [Fact]
    public void The_player_hears_of_a_new_regime_next_door_but_not_far_away()
    {
        var player = StartGame(Norway);
        var (near, far) = (ComputerCountry(Sweden), ComputerCountry(Spain));

        var news = new List<MessegeData>();
        Get<IMessegesService>().NewMessegeEvent.Add(news.Add);

        // Both are about to fall, month after month, until chance has it.
        for (var month = 0; month < 120 && !(HasFallen(near) && HasFallen(far)); month++)
        {
            // The pressure is renewed each month, as a fall is left to chance and the state may
            // recover meanwhile.
            BringDown(near);
            BringDown(far);
            PassDays(player, 31);
        }

        // The loop also ends after 120 months, and without this check Spain's silence could simply
        // mean that it never fell.
        Assert.True(HasFallen(near) && HasFallen(far));
        // The two escapes are Unicode's directional isolates, which keep a name from upsetting the
        // direction of the text around it; they are part of the message. Anarchy is the form
        // BringDown imposed.
        Assert.Contains(news, messege => messege.countryFromIndex == Sweden
            && messege.messegeText.StartsWith("\u2068Sweden\u2069: new form of government. Before: Anarchy. Now: ", StringComparison.Ordinal));
        Assert.DoesNotContain(news, messege => messege.countryFromIndex == Spain && messege.messegeText.Contains("new form of government"));
    }

    [Fact]
    public void The_player_hears_at_once_and_only_once_that_he_is_feared()
    {
        StartToMenu();
        var player = StartGame(Norway);
        Run(3);
        var sweden = Get<ICountryAIService>().GetCountryAI(Sweden)!;
        // Starting from None makes the move to a threat a change worth reporting.
        sweden.lastPlayerForeignPolicyStatus = PlayerForeignPolicyStatus.None;
        var news = new List<string>();
        Get<IMessegesService>().NewMessegeEvent.Add(messege => news.Add(messege.messegeText));
        Get<IDiplomacyService>().ContinueWar(Sweden, Norway);

        // The first refresh has to bring the message and the second must add none, though the war
        // goes on.
        for (var month = 0; month < 2; month++)
        {
            sweden.MarkForeignPolicyDirty();
            AIDiplomacy.RefreshForeignPolicyProfileIfNeeded(sweden, player.map.Game!, month);
        }

        Assert.EndsWith(" now considers our country a priority threat", Assert.Single(news), StringComparison.Ordinal);
    }

    /// <param name="monthsSinceOffer">Since Sweden last offered Norway a pact.</param>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(8, 1)]
    public void Nobody_who_has_just_offered_a_treaty_is_said_to_fear_us(int monthsSinceOffer, int news)
    {
        var player = StartGame(Norway);
        Run(3);
        var sweden = Get<ICountryAIService>().GetCountryAI(Sweden)!;
        Get<IDiplomacyService>().ContinueWar(Sweden, Norway);
        sweden.lastPlayerForeignPolicyStatus = PlayerForeignPolicyStatus.None;
        // The offer is dated back from month 100, at which the refresh below takes place: 2 months
        // put it at 98 and keep the news back, 8 put it at 92 and let it through.
        sweden.diplomaticReletions.RegisterOfferSent(DiplomaticAction.OfferPact, Norway, 100 - monthsSinceOffer);
        var heard = 0;
        Get<IMessegesService>().NewMessegeEvent.Add(_ => heard++);

        sweden.MarkForeignPolicyDirty();
        AIDiplomacy.RefreshForeignPolicyProfileIfNeeded(sweden, player.map.Game!, 100);
        Assert.Equal(news, heard);
    }

    /// <param name="month">In the first year all countries find their friends.</param>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(30, 1)]
    public void A_new_friend_is_news_once_and_only_when_the_world_has_settled(int month, int news)
    {
        var player = StartGame(Norway);
        Run(3);
        var sweden = Get<ICountryAIService>().GetCountryAI(Sweden)!;
        sweden.lastPlayerForeignPolicyStatus = PlayerForeignPolicyStatus.None;
        PutArmy(sweden, 30);
        var record = sweden.diplomaticReletions.GetCountryRelation(Norway)!;
        var heard = 0;
        Get<IMessegesService>().NewMessegeEvent.Add(_ => heard++);

        // Its heart wavers from month to month.
        for (var change = 0; change < 6; change++)
        {
            (record.relationIndex, record.isAlliance) = change % 2 == 0 ? (200, true) : (90, false);
            sweden.MarkForeignPolicyDirty();
            AIDiplomacy.RefreshForeignPolicyProfileIfNeeded(sweden, player.map.Game!, month + change);
        }

        Assert.Equal(news, heard);
    }

    [Fact]
    public void Corruption_costs_a_government_support()
    {
        StartGame(Norway);
        var sweden = ComputerCountry(Sweden);
        // Each call sets support back to 0.5 first, so the second does not build on the first.
        Assert.True(GetSupportAfterMonth(incomeLost: 0.5f) < GetSupportAfterMonth(incomeLost: -0.5f));

        float GetSupportAfterMonth(float incomeLost)
        {
            // The field holds a gain, hence the changed sign: an incomeLost of 0.5 is stored as
            // -0.5.
            sweden.countryEconomy.korruptionIncomeGovModificator = -incomeLost;
            sweden.government.politicalSystemState.publicSupport01 = 0.5f;
            BeginMonth();
            return sweden.government.politicalSystemState.publicSupport01;
        }
    }

    private static bool HasFallen(CountryAI country) => country.government.politicalSystemState.regimeChangesCount > 0;

    private static void BringDown(CountryAI country)
    {
        // A country that has fallen is left alone, or its new government would be overwritten with
        // Anarchy the next month.
        if (HasFallen(country))
            return;
        country.countryEconomy.ChangeCountryStability(100, false);
        country.government.SetGovernmentType(GovernmentType.Anarchy, isInit: true);
        var state = country.government.politicalSystemState;
        (state.legitimacy01, state.eliteLoyalty01, state.oppositionPower01) = (0, 0, 1);
        // A revolt is started only when none is under way, since this runs month after month.
        if (!country.IsRebelInCountry)
            country.DoRevolt();
    }
}
