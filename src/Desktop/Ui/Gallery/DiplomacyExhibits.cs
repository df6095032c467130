using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Diplomacy;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Norway talks to Sweden, in peace and in war.</summary>
internal static class DiplomacyExhibits
{
    private const int Neighbour = 73;

    private static ICountry Sweden => Services.Get<ICountryAIService>().GetCountry(Neighbour)!;

    private static MapGameController Player => Services.Get<IGameFactory>().MapGameController!;

    private static IDiplomacyService Diplomats => Services.Get<IDiplomacyService>();

    private static AllServices Services => AllServices.Container;

    public static void ShowTalks()
    {
        GameExhibits.Start();
        GameExhibits.Open(WindowId.Diplomacy);
        MenuExhibits.Pass(0.5f);
        UIPopupController.CloseAllPopUp();
        GameExhibits.Find<DiplomacyWindow>().SelectedOtherCountry(Sweden);
    }

    public static void ShowCountries()
    {
        GameExhibits.Start();
        GameExhibits.Find<CountryListWindow>().Open();
        MenuExhibits.Pass(0.5f);
    }

    public static void ShowSpies()
    {
        ShowTalks();
        GameExhibits.Find<DiplomacyWindow>().Undertakings[0].Button!.Press();
    }

    /// <summary>An act that only wants to be confirmed.</summary>
    public static void ShowWarQuestion()
    {
        ShowTalks();
        GameExhibits.Find<DiplomacyWindow>().Acts[0].Button!.Press();
    }

    public static void ShowPeace()
    {
        GameExhibits.Start();

        // An enemy would send spies at once.
        Services.Get<ITimeService>().OnPause(true);
        Diplomats.DeclareWar(Player.CountryIndex, Neighbour);
        UIPopupController.CloseAllPopUp();
        var window = GameExhibits.Find<PiecePropositionWindow>();
        window.Open(Sweden);
        MenuExhibits.Pass(0.5f);
        foreach (var province in window.ProposeProvinces.Slots.Take(2))
            province.Button!.Press();
    }

    public static void ShowUltimatum()
    {
        GameExhibits.Start();
        GameExhibits.Find<PlayerUltimatumWindow>().Open(Sweden);
        MenuExhibits.Pass(0.5f);
    }

    /// <summary>The neighbour demands money of the player.</summary>
    public static void ShowThreat()
    {
        GameExhibits.Start();
        Sweden.countryEconomy.ChangePower(100, true);
        Diplomats.TrySendUltimatum(new UltimatumData
        {
            issuerCountryIndex = Neighbour,
            targetCountryIndex = Player.CountryIndex,
            demandType = UltimatumDemandType.PayMoney,
            demandedMoney = 500,
            warChanceOnExpire01 = 0.55f,
        });
        MenuExhibits.Pass(0.5f);
    }

    public static void ShowFounding()
    {
        GameExhibits.Start();
        GameExhibits.Open(WindowId.CreateCountry);
        MenuExhibits.Pass(0.5f);
    }
}
