using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Country;

/// <summary>Lists the countries that can be led in the chosen period, and starts the game with one of them.</summary>
public sealed partial class CountrySelectionWindow : WindowBase, ICountryList
{
    private List<CountryConfig> _countries = [];
    private Action _orderAgain = () => { };

    public CountrySelectionWindow() : base(WindowId.CountrySelect)
    {
        Slots = new RowList<CountrySelectSlotUI>(this);
        Search = new CountrySearch(Slots);
        Orders =
        [
            new OptionButton(new AnimatedButton(this, ComplicationFilterCountryList)),
            new OptionButton(new AnimatedButton(this, GDPFilterCountryList)),
            new OptionButton(new AnimatedButton(this, PopulationFilterCountryList)),
            new OptionButton(new AnimatedButton(this, AlfabetFilterCountryList)),
        ];
        StartButton = new AnimatedButton(this, StartNewGame);
        InfoButton = new AnimatedButton(this, OpenCountryShortInfoWindow);
    }

    private MenuSceneController menuSceneController => Services.GameFactory.MenuSceneController!;

    public RowList<CountrySelectSlotUI> Slots { get; }

    public CountrySearch Search { get; }

    /// <summary>By difficulty, economy, population and name.</summary>
    public IReadOnlyList<OptionButton> Orders { get; }

    public AnimatedButton StartButton { get; }

    public AnimatedButton InfoButton { get; }

    /// <summary>Changes whenever a new list begins, so that the view goes back to its top.</summary>
    [ObservableProperty]
    public partial int ListNumber { get; private set; }

    [ObservableProperty]
    public partial CountryConfig? selectedCountryConfig { get; private set; }

    private CountrySelectShortInfoWindow? ShortInfo =>
        Services.UIFactory.windowsMenuHolder?.GetWindow<CountrySelectShortInfoWindow>();

    private GameRegimeWindow? RegimeGameWindow => Services.UIFactory.windowsMenuHolder?.GetWindow<GameRegimeWindow>();

    public override void Open()
    {
        base.Open();
        Select(null);
        _countries = PlayableCountries();
        AlfabetFilterCountryList();
        if (Services.Tutorial.IsOffered)
            StartRoutine(OfferNorway());
    }

    /// <summary>A new player who has come here with the adviser begins in Norway, whatever he has chosen meanwhile.</summary>
    private IEnumerator<Wait> OfferNorway()
    {
        yield return Wait.Seconds(0.5f);
        Services.Tutorial.IsOffered = false;
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialSecondMessageShowEvent);
        var says = Services.StaticData.TutorialConfigData;
        UIPopupController.ShowLowSidePopUp(new PopUpMessage(Advisor.Name, says.FirstTimeTxt_2[Languages.OfPlayer])
        {
            Informative = true,
            AcceptAction = BeginInNorway,
            // Whoever sends the adviser away goes on without a lesson.
            CloseAction = static () => { },
        });
        Advisor.Speak(says.audio2);
    }

    private void BeginInNorway()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialSecondMessageCompletedEvent);
        menuSceneController.StartTutorial();
    }

    public override void Close()
    {
        ShortInfo?.Close();
        base.Close();
    }

    public void AlfabetFilterCountryList() => Order(3, countries => countries.OrderBy(country => country.ShownName, CountryNaming.Order));

    public void ComplicationFilterCountryList() => Order(0, countries => countries.OrderByDescending(country => country.Copmlication));

    public void GDPFilterCountryList() => Order(1, countries => countries.OrderByDescending(country => country.GDP));

    public void PopulationFilterCountryList() => Order(2, countries => countries.OrderByDescending(country => country.CountryPopulation));

    public void ChooseCountry(CountryConfig countryConfig)
    {
        Select(countryConfig);
        RegimeGameWindow?.SelectedCountry(countryConfig);
        Services.GameData.PlayerCountryConfig = countryConfig;
        if (ShortInfo is { active: true } card)
            card.ShowInMenuCountryInfo(countryConfig, PrestigeOf(countryConfig));
    }

    /// <summary>The player has pressed a country on the map behind the list.</summary>
    public void ChooseOnMap(int countryIndex)
    {
        if (FindPlayable(countryIndex) is not { } chosen)
            return;
        ChooseCountry(chosen);
        if (Slots.Selected is { } row)
            Search.Show(row);
    }

    /// <summary>The player has chosen another language beside the open list.</summary>
    public void NameAnew()
    {
        if (!active)
            return;
        _orderAgain();
        if (ShortInfo is { active: true })
            OpenCountryShortInfoWindow();
    }

    /// <summary>The home screen knows whether the country still exists in the period that is chosen there.</summary>
    public void StartNewGame() => RegimeGameWindow?.StartNewSanboxGameAndSetStartData();

    public void OpenCountryShortInfoWindow()
    {
        if (selectedCountryConfig is { } country)
            ShortInfo?.ShowInMenuCountryInfo(country, PrestigeOf(country));
    }

    /// <summary>The country as it is in the chosen period; nothing if nobody can lead it then.</summary>
    internal CountryConfig? FindPlayable(int countryIndex) => PlayableCountries().Find(country => country.CountryIndex == countryIndex);

    private List<CountryConfig> PlayableCountries()
    {
        var period = Services.StaticData.GetPeriod(Services.GameData.selectedPeriodType)!;
        var excluded = period.minusCountriesList.ToHashSet();
        return [.. period.allCountriesConfigs.Where(country => !excluded.Contains(country.CountryIndex))];
    }

    private void Select(CountryConfig? country)
    {
        selectedCountryConfig = country;
        Slots.Selected = Slots.FirstOrDefault(slot => slot.countryConfig == country);
        StartButton.IsVisible = InfoButton.IsVisible = country is not null;
    }

    /// <summary>Sorts the present order anew, so that countries of equal value keep their places.</summary>
    private void Order(int button, Func<IEnumerable<CountryConfig>, IEnumerable<CountryConfig>> sort)
    {
        _orderAgain = () => Order(button, sort);
        OptionButton.ChooseOnly(Orders, button);
        _countries = [.. sort(_countries)];
        Slots.FillSlowly(_countries, Offer);
        ListNumber++;
    }

    private void Offer(CountrySelectSlotUI slot, CountryConfig country)
    {
        slot.Init(this, Services.StaticData, country, PrestigeOf(country));
        if (country == selectedCountryConfig)
            Slots.Selected = slot;
    }

    private float PrestigeOf(CountryConfig country) =>
        Services.GameData.playerAchievements.Find(country.CountryName, (int)Services.GameData.selectedPeriodType)?.prestigeScore ?? 0;
}
