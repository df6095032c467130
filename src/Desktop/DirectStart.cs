using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;

namespace Kestrava.Desktop;

/// <summary>Begins a new game at once, past the menu, with the country named on the command line.</summary>
internal static class DirectStart
{
    public static void Begin(int year, string country)
    {
        GameScenes.Begin();
        if (!GameLoop.StepUntil(() => Scenes.Find<MenuSceneController>() is not null))
            return;
        var services = AllServices.Container;
        var period = Enum.Parse<PeriodType>($"Period{year}");
        var chosen = services.Get<IStaticDataService>().GetPeriod(period)?.allCountriesConfigs.FirstOrDefault(config => IsMeant(config, country));
        if (chosen is null)
        {
            Log.Error($"There is no country \"{country}\" in {year}.");
            return;
        }
        var player = services.Get<IGameData>();
        player.SetPeriodType(period);
        player.PlayerCountryConfig = chosen;
        services.Get<IGameFactory>().MenuSceneController!.StartSandBoxGame();
    }

    private static bool IsMeant(CountryConfig config, string country) =>
        config.CountryIndex > 0 && (country == config.CountryIndex.ToString(CultureInfo.InvariantCulture)
            || string.Equals(country, config.CountryName, StringComparison.OrdinalIgnoreCase));
}
