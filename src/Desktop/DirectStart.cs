using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;
using Kestrava.Ui;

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
        var period = services.Get<IStaticDataService>().GetPeriod(Enum.Parse<PeriodType>($"Period{year}"))!;
        var chosen = period.allCountriesConfigs.FirstOrDefault(config => IsMeant(config, country));
        if (chosen is null || period.minusCountriesList.Contains(chosen.CountryIndex))
        {
            Log.Error($"There is no country \"{country}\" to lead in {year}.");
            return;
        }
        var player = services.Get<IGameData>();
        player.SetPeriodType(period.periodType);
        player.PlayerCountryConfig = chosen;
        services.Get<IGameFactory>().MenuSceneController!.StartSandBoxGame();
    }

    private static bool IsMeant(CountryConfig config, string country) =>
        country == config.CountryIndex.ToString(CultureInfo.InvariantCulture)
        || string.Equals(country, config.CountryName, StringComparison.OrdinalIgnoreCase);
}
