/*
 * Gathers the choices for a new game and starts it. Period, difficulty, start army and rebels are
 * written to _gameData at once, while the country is kept in SelectedCountryConfig and handed over
 * when the game starts. SelectPeriod and UpdateComplication both clear the country through
 * ShowCountryInfo, so it has to be chosen after them. Play either runs StartNewGame or, without a
 * country, sends the player to the list, which answers through SelectedCountry.
 * menuSceneController must be set before the window is opened, since Open already draws on its
 * map.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Menu;

/// <summary>The home screen of the menu: here a new game is put together. Its header is in the other file.</summary>
public sealed partial class GameRegimeWindow : WindowBase
{
    private const float ExperienceForStartOptions = 300;
    private const float SecondsUntilRefresh = 0.5f;

    private static readonly LocalizedText _chooseCountryString = new("menu.chooseCountry");

    /// <summary>
    /// Outlives closing, so Open can bring back the period chosen last; before any choice it is the
    /// enum's zero value.
    /// </summary>
    private PeriodType _seletedPeriodType;

    public GameRegimeWindow() : base(WindowId.GameRegime)
    {
        // The order has to follow the numbers of PeriodType, because SelectPeriod marks the button
        // at index (int)period.
        Periods = [Option(SetNewPeriod2025Map), Option(SetNewPeriod1990Map), Option(SetNewPeriod1960Map)];
        Complications = [Option(() => UpdateComplication(0)), Option(() => UpdateComplication(1))];
        StartArmy = Option(StartArmyOn);
        Rebels = Option(StartRebelOn);
        CountryButton = new AnimatedButton(this, OpenCountrySelectWindow);
        PlayButton = new AnimatedButton(this, StartNewSanboxGameAndSetStartData);
        WikiButton = new AnimatedButton(this, WikiWindowOpen);
        SettingsButton = new AnimatedButton(this, OpenSettingWindow);
        Pages = PageButton.ForAll(this);
        UpdateButton = new AnimatedButton(this, GoToPlayMarketUpdate);
    }

    public MenuSceneController menuSceneController { get; set; } = null!;

    /// <summary>One for each <see cref="PeriodType"/>.</summary>
    public IReadOnlyList<OptionButton> Periods { get; }

    /// <summary>The normal difficulty and the hard one.</summary>
    public IReadOnlyList<OptionButton> Complications { get; }

    public OptionButton StartArmy { get; }

    public OptionButton Rebels { get; }

    /// <summary>Who is new gets by without them.</summary>
    [ObservableProperty]
    public partial bool HasStartOptions { get; private set; }

    public AnimatedButton CountryButton { get; }

    public AnimatedButton PlayButton { get; }

    /// <summary>The country of the next new game; nothing until the player has chosen one.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(CountryName))]
    public partial CountryConfig? SelectedCountryConfig { get; private set; }

    public string? CountryName => SelectedCountryConfig?.CountryName;

    [ObservableProperty]
    public partial Sprite? Flag { get; private set; }

    public override void Open()
    {
        base.Open();
        OpenHeader();
        // Selecting the period again also clears the country, so each opening starts without one.
        SelectPeriod(_seletedPeriodType);
        UpdateGameStartCondition();
        StartRoutine(RefreshSoon());
    }

    public void SetNewPeriod2025Map() => SelectPeriod(PeriodType.Period2025);

    public void SetNewPeriod1990Map() => SelectPeriod(PeriodType.Period1990);

    public void SetNewPeriod1960Map() => SelectPeriod(PeriodType.Period1960);

    /// <summary>0 is the normal difficulty, anything else the hard one.</summary>
    public void UpdateComplication(int complication)
    {
        // The buttons are numbered 0 and 1 but the data lies at 0 and 3, so the list needs at
        // least four entries. UpdateComplication(1) takes entry 3.
        _gameData.GameComplicationData = _staticDataService.GameComplicationDatas[complication == 0 ? 0 : 3];
        MarkComplication();
        ShowCountryInfo(null);
    }

    public void StartArmyOn()
    {
        _gameData.SetStartArmyBool(!_gameData.isStartArmy);
        // Read back from the game data after the switch, so the button shows what is stored there
        // and not a state of its own.
        StartArmy.IsChosen = _gameData.isStartArmy;
    }

    public void StartRebelOn()
    {
        _gameData.SetRebelBool(!_gameData.isRebel);
        Rebels.IsChosen = _gameData.isRebel;
    }

    public void OpenCountrySelectWindow() => _uiFactory.windowsMenuHolder?.GetWindow(WindowId.CountrySelect)?.Open();

    /// <summary>The list of countries tells what the player has chosen there.</summary>
    public void SelectedCountry(CountryConfig countryConfig)
    {
        Log.Info($"ChooseCountry {countryConfig.CountryIndex}");
        ShowCountryInfo(countryConfig);
    }

    public void StartNewSanboxGameAndSetStartData()
    {
        // Without a country no game starts: the list opens and a toast says what is missing.
        if (SelectedCountryConfig is { } country)
        {
            // The country is passed along as a value, so clearing the selection while the routine
            // waits does not change the game being started.
            StartRoutine(StartNewGame(country));
            return;
        }
        OpenCountrySelectWindow();
        UIPopupController.ShowToast(_chooseCountryString[_gameData.gameLanguage], 2);
    }

    private OptionButton Option(Action choose) => new(new AnimatedButton(this, choose));

    private IEnumerator<Wait> StartNewGame(CountryConfig country)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.StartSendBoxGAmeEvent);
        FirebaseInit.LogEvent(_gameData.selectedPeriodType switch
        {
            PeriodType.Period2025 => AnalyticsEvents.StartSendBoxPeriod2025Event,
            PeriodType.Period1990 => AnalyticsEvents.StartSendBoxGAmePeriod1990Event,
            _ => AnalyticsEvents.StartSendBoxGAmePeriod1960Event,
        });
        FirebaseInit.PlayerChooseCountry(country.CountryName);
        FirebaseInit.ComplicationLevelEvent(_gameData.GameComplicationData.gameComplication);
        // Lets the current frame finish before the game is started.
        yield return Wait.EndOfFrame;
        // Must come before the start, which takes no country as an argument.
        _gameData.PlayerCountryConfig = country;
        // The window stays open: if the game cannot start, the player is still at home.
        menuSceneController.StartSandBoxGame();
    }

    private void SelectPeriod(PeriodType period)
    {
        _seletedPeriodType = period;
        // Marks the one button and stores the same period in the game data, so that what is shown
        // and what is played agree.
        OptionButton.ChooseOnly(Periods, (int)period);
        _gameData.SetPeriodType(period);
        ShowCountryInfo(null);
        // The period has to have an entry in the static data; the result is used as not null.
        menuSceneController.Map.ShowPeriod(_staticDataService.GetPeriod(period)!);
    }

    private void ShowCountryInfo(CountryConfig? country)
    {
        SelectedCountryConfig = country;
        Flag = country is null ? null : _staticDataService.GetImage(SpriteCategory.Flag, country.FlagKey);
        // The selection, the flag and the map are changed together here so that they do not drift
        // apart. With no country the flag is null and the map gets index 0.
        menuSceneController.Map.ShowCountry(country?.CountryIndex ?? 0);
    }

    /// <summary>Shows what the profile says, without touching what the player has chosen here.</summary>
    private void UpdateGameStartCondition()
    {
        // Reaching the limit is enough: 299 hides the options, 300 shows them.
        HasStartOptions = _gameData.xP.Value >= ExperienceForStartOptions;
        StartArmy.IsChosen = _gameData.isStartArmy;
        Rebels.IsChosen = _gameData.isRebel;
        MarkComplication();
    }

    /// <summary>
    /// Anything but entry 0 counts as hard and marks the second button, which matches the two
    /// entries UpdateComplication can set.
    /// </summary>
    private void MarkComplication() =>
        OptionButton.ChooseOnly(Complications, _gameData.GameComplicationData == _staticDataService.GameComplicationDatas[0] ? 0 : 1);

    /// <summary>The profile may still be on its way when the menu opens.</summary>
    private IEnumerator<Wait> RefreshSoon()
    {
        // The second look after half a second leaves out SelectPeriod, since that would clear a
        // country chosen in the meantime.
        yield return Wait.Seconds(SecondsUntilRefresh);
        ShowGoldAndExperience();
        UpdateGameStartCondition();
    }
}
