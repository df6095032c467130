using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Online;

public sealed class ReminderTests : GameTest
{
    private static readonly StaticDataService _staticData = StaticDataService.LoadAll();

    [Fact]
    public void Five_reminders_stand_for_as_long_as_the_player_is_away()
    {
        var system = new Reminders { Permission = PostingPermission.Allowed };
        var service = Make(system);
        service.OnApplicationPauseChanged(isPaused: true);
        Assert.Empty(system.Pending);
        service.Init();
        service.OnApplicationPauseChanged(isPaused: true);
        service.OnApplicationQuit();
        Assert.Equal([91000, 91001, 91002, 91003, 91004], system.Pending.Keys.Order());
        Assert.Equal([1, 3, 7, 14, 30], system.Pending.OrderBy(entry => entry.Key).Select(entry => Math.Round((entry.Value.Time - Clock.Now).TotalDays)));
        service.OnApplicationPauseChanged(isPaused: false);
        Assert.Empty(system.Pending);
    }

    [Theory]
    [InlineData("", "Russia")]
    [InlineData("Chad", "Chad")]
    public void One_of_them_names_the_last_enemy(string stored, string named)
    {
        Preferences.SetString("LastWarCountry", stored);
        var system = new Reminders { Permission = PostingPermission.Allowed };
        var service = Make(system);
        service.Init();
        var texts = new HashSet<string>();
        for (var leaving = 0; leaving < 50; leaving++)
        {
            service.OnApplicationQuit();
            texts.UnionWith(system.Pending.Values.Select(reminder => reminder.Text));
        }
        Assert.Contains(texts, text => text.StartsWith(named + " ", StringComparison.Ordinal));
        Assert.Equal(4, texts.Count);
    }

    [Theory]
    [InlineData(PostingPermission.Pending, 0)]
    [InlineData(PostingPermission.Denied, 1)]
    public void Without_the_players_leave_nothing_is_set(PostingPermission answer, int warnings)
    {
        var system = new Reminders { Answer = answer };
        var service = Make(system);
        service.Init();
        var written = 0;
        Log.Written += Count;
        service.OnApplicationQuit();
        Log.Written -= Count;
        Assert.Empty(system.Pending);
        Assert.Equal(warnings, written);

        void Count(LogLevel level, string _) => written += level == LogLevel.Warning ? 1 : 0;
    }

    [Fact]
    public void The_game_keeps_them_until_the_player_is_back()
    {
        StartToMenu();
        Assert.Equal(0, Count());
        GameLoop.TellFocus(false);
        GameLoop.TellFocus(false);
        Assert.Equal(5, Count());
        GameLoop.TellFocus(true);
        Assert.Equal(0, Count());

        static int Count() => Enumerable.Range(91000, 5).Count(id => Preferences.Has($"Reminder_{id}"));
    }

    private static NotificationService Make(Reminders system) => new(_staticData, new GameData(_staticData), system);

    private sealed class Reminders : IReminderSystem
    {
        public PostingPermission Permission { get; set; }

        public PostingPermission Answer { get; init; }

        public Dictionary<int, (string Text, DateTimeOffset Time)> Pending { get; } = [];

        public void RegisterChannel(string id, string name, string description) => Assert.Equal("main_channel", id);

        public void RequestPermission() => Permission = Answer;

        public void Schedule(int id, string channel, string title, string text, DateTimeOffset time) => Pending.Add(id, (text, time));

        public void Cancel(int id) => Pending.Remove(id);
    }
}
