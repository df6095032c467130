using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Ui;

namespace Kestrava.Desktop;

/// <summary>Begins to play at once, past the menu, as the command line says.</summary>
internal static class DirectStart
{
    public static void Begin(int year, string country)
    {
        if (!TryOpenMenu())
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

    public static void GoOn(string file)
    {
        if (!TryOpenMenu())
            return;
        var services = AllServices.Container;
        if (services.Get<ISaveLoadService>().ReadFile(file, out var refusal) is { } saved)
            services.Get<IGameFactory>().MenuSceneController!.StartSavedGame(saved);
        else
            Log.Error($"{file}: {refusal}");
    }

    private static bool TryOpenMenu()
    {
        GameScenes.Begin();
        return GameLoop.StepUntil(() => Scenes.Find<MenuSceneController>() is not null);
    }

    private static bool IsMeant(CountryConfig config, string country) =>
        country == config.CountryIndex.ToString(CultureInfo.InvariantCulture)
        || string.Equals(country, config.CountryName, StringComparison.OrdinalIgnoreCase);
}
