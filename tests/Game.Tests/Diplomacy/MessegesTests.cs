using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Tests.Diplomacy;

public sealed class MessegesTests : GameTest
{
    private static IMessegesService Messeges => Get<IMessegesService>();

    [Fact]
    public void Old_news_go_with_the_month_but_not_what_the_tutorial_has_said()
    {
        var player = StartGame(Norway);
        var time = player.Services.Time;
        var kept = Get<IGameData>().GameComplicationData.daysToKeepMessege;
        Messeges.CreateMassege(MessegeType.Tutorial, Sweden, Norway, "lesson");
        Messeges.CreateMassege(MessegeType.Info, Sweden, Norway, "news");
        var created = time.AllDayCounter;

        var ages = new List<int>();
        time.NewMonthEvent.Add(() =>
        {
            if (Messeges.MessegeDataList.Any(messege => messege.messegeText == "news"))
                ages.Add(time.AllDayCounter - created);
        });
        PassDays(player, kept + 40);

        Assert.NotEmpty(ages);
        Assert.All(ages, age => Assert.True(age <= kept));
        Assert.Contains(Messeges.MessegeDataList, messege => messege.messegeText == "lesson");
    }

    [Fact]
    public void An_entry_tells_who_speaks_and_when()
    {
        var player = StartGame(Norway);
        var unread = -1;
        Messeges.OnUpdateUnReadMessegesCount = count => unread = count;
        player.Services.Time.NewMonthEvent.Add(TellInJanuary);
        PassDays(player, 366);

        var messege = Messeges.MessegeDataList.Single(entry => entry.messegeText == "new year");
        Assert.Equal((2026, 1), (messege.timeCreated.year, messege.timeCreated.month));
        Assert.Equal(("", player.countryConfig.CountryName), (messege.countryFromName, messege.countryToName));
        Assert.NotNull(messege.countryFromFlag);
        Assert.Equal(Messeges.MessegeDataList.Count(entry => !entry.isRead), unread);

        void TellInJanuary()
        {
            if (player.Services.Time.Month == 13)
                Messeges.CreateMassege(MessegeType.Info, Sweden, Norway, "new year", noFromCountryName: true);
        }
    }

    [Fact]
    public void No_entry_has_a_date_that_no_calendar_knows()
    {
        var player = StartGame(Norway);
        player.Services.Time.NewDayEvent.Add(() => Messeges.CreateMassege(MessegeType.Info, Sweden, Norway, "daily"));
        PassDays(player, 60);
        Assert.All(Messeges.MessegeDataList, messege => _ = new DateOnly(messege.timeCreated.year, messege.timeCreated.month, messege.timeCreated.day));
    }
}
