using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Hud;

/// <summary>
/// The settings of a running game. Sounds switch at once; the look of the map and the character of the other countries
/// change only when the player applies them.
/// </summary>
public sealed class MapSettingUI : Component
{
    private readonly IGameSettingService _settingsService = AllServices.Container.Get<IGameSettingService>();
    private readonly IAISettingsService _aiSettingsService = AllServices.Container.Get<IAISettingsService>();
    private readonly Setting[] _settings;

    public MapSettingUI()
    {
        Sound = new StoredSwitch(this, GlobalSettingWindow.SoundString, ClientMusicPlayer.OnSound, ClientMusicPlayer.OffSound);
        Effects = new StoredSwitch(this, GlobalSettingWindow.SounfEffectString, ClientMusicPlayer.OnEffects, ClientMusicPlayer.OffEffects);
        Autosave = new StoredSwitch(this, GlobalSettingWindow.AutoSaveString);
        ApplyButton = new AnimatedButton(this, OnApply);
        ResetButton = new AnimatedButton(this, OnReset);
        ShowBuildings = new SwitchSetting(this, settings => ref settings.Map.showBuildings);
        ShowSwithArmyBtns = new SwitchSetting(this, settings => ref settings.Map.showSwithArmyBtns);
        ShowCountryNames = new SwitchSetting(this, settings => ref settings.Map.countryNameEnable);
        ShowProvinceNames = new SwitchSetting(this, settings => ref settings.Map.provinceNameEnable);
        _settings =
        [
            MapTransparent, GroundElevation, UnitScale, LightIntensity, LightColour, WaterColour, ShowBuildings, ShowSwithArmyBtns,
            PlayerCountryColour, PlayerBorder, PlayerBorderWidth, OtherFrontiersColour, OtherFrontiersWidth,
            ShowCountryNames, CountryNameSize, CountryNameColour,
            ProvinceBorderColour, ShowProvinceNames, ProvinceNameColour, ProvinceNameSize,
            Intelligence, WorldAggression, DiplomacyFriendliness, Chaos, WarThreshold,
        ];
        foreach (var setting in _settings)
            setting.PropertyChanged += (_, _) => ApplyButton.Interactable = true;
    }

    public StoredSwitch Sound { get; }

    public StoredSwitch Effects { get; }

    public StoredSwitch Autosave { get; }

    public AnimatedButton ApplyButton { get; }

    public AnimatedButton ResetButton { get; }

    public AmountSetting MapTransparent { get; } = new(settings => ref settings.Map.mapTransparent, 0, 250);

    public AmountSetting GroundElevation { get; } = new(settings => ref settings.Map.groundElevation, 0, 2);

    public AmountSetting UnitScale { get; } = new(settings => ref settings.Map.unitScale, 0.2f, 2);

    public AmountSetting LightIntensity { get; } = new(settings => ref settings.Map.lightIntensity, 0.5f, 2);

    public ColourSetting LightColour { get; } = new(settings => ref settings.Map.lightColor);

    public ColourSetting WaterColour { get; } = new(settings => ref settings.Map.waterColor);

    public SwitchSetting ShowBuildings { get; }

    public SwitchSetting ShowSwithArmyBtns { get; }

    public ColourSetting PlayerCountryColour { get; } = new(settings => ref settings.Map.playerCountryColor);

    public ColourSetting PlayerBorder { get; } = new(settings => ref settings.Map.playerCountryBorderColor);

    public AmountSetting PlayerBorderWidth { get; } = new(settings => ref settings.Map.playerCountryBorderWidth, 0, 1);

    public ColourSetting OtherFrontiersColour { get; } = new(settings => ref settings.Map.otherCountryFrontiersColor);

    public AmountSetting OtherFrontiersWidth { get; } = new(settings => ref settings.Map.otherCountryFrontiersWidth, 0.01f, 1);

    public SwitchSetting ShowCountryNames { get; }

    public AmountSetting CountryNameSize { get; } = new(settings => ref settings.Map.countryNameSize, 0.01f, 1);

    public ColourSetting CountryNameColour { get; } = new(settings => ref settings.Map.countryNameColor);

    public ColourSetting ProvinceBorderColour { get; } = new(settings => ref settings.Map.provinceBorderColor);

    public SwitchSetting ShowProvinceNames { get; }

    public ColourSetting ProvinceNameColour { get; } = new(settings => ref settings.Map.provinceNameColor);

    public AmountSetting ProvinceNameSize { get; } = new(settings => ref settings.Map.povinceNameSize, 0.01f, 1);

    public AmountSetting Intelligence { get; } = new(settings => ref settings.Countries.intelligence, 0, 2);

    public AmountSetting WorldAggression { get; } = new(settings => ref settings.Countries.worldAggression, 0, 1);

    public AmountSetting DiplomacyFriendliness { get; } = new(settings => ref settings.Countries.diplomacyFriendliness, 0, 1);

    public AmountSetting Chaos { get; } = new(settings => ref settings.Countries.chaos, 0, 1);

    public AmountSetting WarThreshold { get; } = new(settings => ref settings.Countries.warThreshold, 0, 1);

    /// <summary>Shows what holds now; what was not applied last time is forgotten.</summary>
    public void OpenWindow()
    {
        Sound.Refresh();
        Effects.Refresh();
        Autosave.Refresh();
        ShowCurrent();
    }

    private void OnApply()
    {
        // What the panel does not offer of the map stays as the game comes.
        var wanted = new GameSettings(_settingsService.DefaultMapSettings.Clone(), new AISettingsData());
        foreach (var setting in _settings)
            setting.StoreIn(wanted);
        _settingsService.SetMapSetting(wanted.Map, WorldMap.Current, recolore: true);
        _aiSettingsService.SetAISettings(wanted.Countries);
        ShowCurrent();
    }

    private void OnReset()
    {
        _settingsService.SetMapSetting(_settingsService.ResetToDefaults(), WorldMap.Current, recolore: true);
        _aiSettingsService.ResetToDefaults();
        ShowCurrent();
    }

    private void ShowCurrent()
    {
        var current = new GameSettings(_settingsService.CurrentMapSettings, _aiSettingsService.CurrentAISettings);
        foreach (var setting in _settings)
            setting.ShowFrom(current);
        ApplyButton.Interactable = false;
    }
}
