using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// Takes a new name for whatever the window that opens it wants to name. That window decides whether the name will do.
/// </summary>
public sealed partial class NameWindow : WindowBase
{
    private static readonly LocalizedText _countryTitle = new("name.country");
    private static readonly LocalizedText _provinceTitle = new("name.province");
    private static readonly LocalizedText _playerTitle = new("name.player");

    private Action<string>? _setName;

    public NameWindow() : base(WindowId.NameChange) => ChangeNameButton = new AnimatedButton(this, SaveChangedName);

    public AnimatedButton ChangeNameButton { get; }

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    /// <summary>What the player has typed.</summary>
    [ObservableProperty]
    public partial string InputName { get; set; } = "";

    public override void Open()
    {
        base.Open();
        InputName = "";
    }

    public void OpenFromPlayerCountryWindow()
    {
        if (Services.UIFactory.windowsGameHolder?.GetWindow<PlayerCountryWindow>() is { } caller)
            OpenFor(caller.SetPlayerCountryName, _countryTitle);
    }

    public void OpenFromProvinceWindow()
    {
        if (Services.UIFactory.windowsGameHolder?.GetWindow<ProvinceWindow>() is { } caller)
            OpenFor(caller.SetProvinceName, _provinceTitle);
    }

    public void OpenFromRankWindow() => OpenFor(Services.SaveLoad.SaveNewPLayerName, _playerTitle);

    /// <summary>Asks for the name of a country that is not there yet.</summary>
    public void OpenFor(Action<string> setName) => OpenFor(setName, _countryTitle);

    private void OpenFor(Action<string> setName, LocalizedText title)
    {
        _setName = setName;
        Title = title[Services.GameData.gameLanguage];
        Open();
    }

    private void SaveChangedName()
    {
        if (!string.IsNullOrWhiteSpace(InputName))
            _setName?.Invoke(InputName);
        Close();
    }
}
