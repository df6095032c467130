using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Hud;

public sealed class MessegeSlotTests : GameTest
{
    [Fact]
    public void An_entry_of_the_log_shows_whom_it_concerns_and_opens_as_a_message()
    {
        var controller = StartGame();
        var log = Get<IMessegesService>();
        log.CreateMassege(MessegeType.Tech, Norway, 10, "has news");
        log.CreateMassege(MessegeType.DeclareWar, Norway, 10, "declares war on");
        var entries = new RowList<MessegeSlotUI>(controller);
        entries.Fill(log.MessegeDataList.TakeLast(2), (entry, messege) => entry.Init(messege, log));
        Assert.Equal([false, true], entries.Select(entry => entry.CountryToFlag is not null));

        var unread = -1;
        log.OnUpdateUnReadMessegesCount = count => unread = count;
        entries[1].SelectButton!.Press();
        Run(0.3f);
        Assert.Equal(log.MessegeDataList.Count - 1, unread);
        Assert.True(entries[1].IsRead);
        Assert.Contains(" declares war on ", MessageBox.Body);
    }
}
