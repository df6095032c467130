using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class DirectStartTests : WindowTest
{
    [AvaloniaFact]
    public void A_start_goes_on_with_a_saved_game()
    {
        Open("hud");
        var time = SampleGame.Services.Time;
        var date = (time.Year, time.Month, time.Day);
        Assert.Equal(SaveResult.Saved, SampleGame.Services.SaveLoad.SaveAllData(SampleGame.Player, autoSave: false, 1).GetAwaiter().GetResult());
        GameLoop.Reset();

        DirectStart.GoOn(Directory.GetFiles(Path.Combine(Folder, "Save")).Single());
        RunUntil(() => SampleGame.Services.GameFactory.MapGameController is { isGamePlaying: true });

        time = SampleGame.Services.Time;
        Assert.Equal((SampleGame.Norway, date), (SampleGame.Player.CountryIndex, (time.Year, time.Month, time.Day)));
    }
}
