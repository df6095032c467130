using System.Globalization;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Kestrava.Desktop.Ui.Hud;
using Kestrava.Engine;
using Kestrava.Ui.Hud;

namespace Kestrava.Desktop.Tests.Ui.Hud;

public sealed class SettingViewTests : WindowTest
{
    [AvaloniaFact]
    public void Looking_at_the_settings_changes_none_and_choosing_a_colour_does()
    {
        Open("pauseSettings");
        var settings = Scenes.Find<MapSettingUI>()!;
        var pages = Find<TabControl>("pages");
        for (var page = 0; page < pages.ItemCount; page++)
        {
            pages.SelectedIndex = page;
            Run(0.1);
        }
        Assert.False(settings.ApplyButton.Interactable);
        Assert.Equal(180, settings.MapTransparent.Value);

        pages.SelectedIndex = 2;
        Run(0.1);
        Find<ColourButton>("colour").Shown = Colors.Red;
        Assert.Equal((1f, 0f, 0f), (settings.ProvinceBorderColour.Value.r, settings.ProvinceBorderColour.Value.g, settings.ProvinceBorderColour.Value.b));
        Assert.True(settings.ApplyButton.Interactable);
    }

    /// <summary>The game writes numbers alike in every language, whatever the machine's own is.</summary>
    [AvaloniaFact]
    public void Amounts_are_written_with_a_point()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Open("pauseSettings");
            Find<TabControl>("pages").SelectedIndex = 4;
            Run(0.1);
            Assert.Contains('.', Find<TextBlock>("figure").Text!);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
