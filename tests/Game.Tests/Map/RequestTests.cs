using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Map;

public sealed class RequestTests : GameTest
{
    [Fact]
    public void A_review_is_asked_for_once_and_only_where_there_is_a_page_for_it()
    {
        var opened = new List<Uri>();
        Device.OpenPage = opened.Add;
        var player = StartGame();
        Get<IGameData>().xP.Value = 201;
        Assert.False(IsAskedSoon());
        Preferences.SetString("PlayMarketUrl", "https://example.org/game");
        Assert.True(IsAskedSoon());
        Press(MessageBox.AcceptButton);
        Assert.Equal("https://example.org/game", Assert.Single(opened).ToString());
        Assert.False(IsAskedSoon());

        bool IsAskedSoon()
        {
            player.AskToReview();
            Run(2.1f);
            return UIPopupController.IsAsking;
        }
    }
}
