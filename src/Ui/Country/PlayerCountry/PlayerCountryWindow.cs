using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Country;

/// <summary>The player's own country: its flag and name, which he may change, and below them its tabs.</summary>
public sealed partial class PlayerCountryWindow : WindowBase
{
    private const int GovernmentTab = 1;
    private const int GovernmentTypeTab = 2;
    private const int StatisticsTab = 3;

    private int _selectedSlotNum;

    public PlayerCountryWindow() : base(WindowId.PlayerCountry)
    {
        ChangeFlagButton = new AnimatedButton(this, () => Editor<FlagSelectWindow>()?.OpenFromPlayerCountry());
        ChangeNameButton = new AnimatedButton(this, () => Editor<NameWindow>()?.OpenFromPlayerCountryWindow());
    }

    public AnimatedButton ChangeFlagButton { get; }

    public AnimatedButton ChangeNameButton { get; }

    [ObservableProperty]
    public partial Sprite? Flag { get; private set; }

    [ObservableProperty]
    public partial string CountryName { get; private set; } = "";

    /// <summary>The tab that is shown. It stays between openings.</summary>
    public int SelectedSlotNum
    {
        get => _selectedSlotNum;
        set
        {
            if (value != _selectedSlotNum)
                ActivateWindow(value);
        }
    }

    public PlayerCountryInfoWindow Info { get; private set; } = null!;

    public GovernmentWindow Government { get; private set; } = null!;

    public PlayerCountryStatWindow Statistics { get; private set; } = null!;

    private CountryConfig? Country => Services.GameFactory.MapGameController?.countryConfig;

    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        base.Open();
        if (Country is { } country)
        {
            CountryName = country.ShownName;
            Flag = Services.StaticData.GetImage(SpriteCategory.Flag, country.FlagKey);
        }
        ActivateWindow(_selectedSlotNum);
    }

    public override void Close()
    {
        CloseAllWindow();
        base.Close();
    }

    public void ActivateWindow(int number)
    {
        _selectedSlotNum = number;
        OnPropertyChanged(nameof(SelectedSlotNum));
        CloseAllWindow();
        if (Services.GameFactory.MapGameController is not { } country)
            return;
        switch (number)
        {
            case GovernmentTab:
                Government.Open();
                break;
            case GovernmentTypeTab:
                Editor<GovernmentTypeWindow>()?.OpenFromPlayerCountryWindow();
                break;
            case StatisticsTab:
                Statistics.Open(country, Services);
                break;
            default:
                Info.Open(country);
                break;
        }
    }

    /// <summary>Gives the country a flag: in its record, on the main screen and here.</summary>
    public void SetPlayerCountryFlag(string flagId)
    {
        if (Country is not { } country)
            return;
        country.FlagKey = flagId;
        Flag = Services.StaticData.GetImage(SpriteCategory.Flag, flagId);
        Services.UIFactory.HudUI?.SetFlag(Flag);
    }

    /// <summary>Gives the country a name that no other bears: in its record, on the map and here.</summary>
    public void SetPlayerCountryName(string text)
    {
        if (string.IsNullOrWhiteSpace(text) || Country is not { } country || !Services.Diplomacy.IsNameCountryUnique(text))
            return;
        country.CountryName = text;
        country.isCustomName = true;
        CountryName = text;
        if (WorldMap.Current?.GetCountry(country.CountryIndex) is { } onMap)
            onMap.customLabel = text;
    }

    protected override void OnAwake()
    {
        Info = AddPanel<PlayerCountryInfoWindow>();
        Government = AddPanel<GovernmentWindow>();
        Statistics = AddPanel<PlayerCountryStatWindow>();
    }

    private TPanel AddPanel<TPanel>() where TPanel : Component, new()
    {
        var panel = new SceneObject(typeof(TPanel).Name, Owner);
        panel.SetActive(false);
        return panel.AddComponent<TPanel>();
    }

    private TWindow? Editor<TWindow>() where TWindow : WindowBase => Services.UIFactory.windowsGameHolder?.GetWindow<TWindow>();

    private void CloseAllWindow()
    {
        Info.Owner.SetActive(false);
        Government.Close();
        Statistics.Owner.SetActive(false);
        Editor<GovernmentTypeWindow>()?.Close();
    }
}
