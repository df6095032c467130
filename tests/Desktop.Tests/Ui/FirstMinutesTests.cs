using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Ui;
using Kestrava.Ui.Country;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class FirstMinutesTests : WindowTest
{
    [AvaloniaFact]
    public void A_new_player_reaches_the_map_with_four_clicks()
    {
        Device.LanguageCode = "en";
        GameScenes.Begin();
        RunUntil(() => Scenes.ActiveName == "MenuScene");
        Run(5);

        Click(Find<Button>("_acceptButton"));
        Run(1);
        Click(Find<Button>("_playBtn"));
        Run(1);
        Click(Window.GetVisualDescendants().OfType<Button>().First(button => button.DataContext is CountrySelectSlotUI { CountryName: "Argentina" }));
        Run(1);
        Click(Find<Button>("_startBtn"));
        RunUntil(() => Scenes.Find<MapGameController>() is { isGamePlaying: true });

        Assert.Equal("Argentina", Scenes.Find<MapGameController>()!.countryConfig.CountryName);
    }
}
