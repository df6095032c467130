using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>The small card of a foreign country that the player has clicked on the map.</summary>
public sealed partial class OtherCountryInfoWindow : WindowBase
{
    public OtherCountryInfoWindow() : base(WindowId.OtherCountryInfo)
    {
        OpenEmbassyButton = new AnimatedButton(this, OpenEmbassy);
        OpenDiplomacyButton = new AnimatedButton(this, OpenDiplomacy);
        Side = new CountrySideUI(this);
    }

    public CountrySideUI Side { get; }

    [ObservableProperty]
    public partial float Relation { get; private set; }

    /// <summary>Offered as long as the two do not know each other, and the player can pay for it.</summary>
    public AnimatedButton OpenEmbassyButton { get; }

    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> OpenEmbassyPrice { get; private set; } = [];

    public AnimatedButton OpenDiplomacyButton { get; }

    private MapGameController Player => Services.GameFactory.MapGameController!;

    /// <summary>Shows whose province it is. Nobody's opens nothing.</summary>
    public void ShowOtherCountryInfo(int provinceIndex)
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        if (Services.Countries.GetCountryAI(Player.map.Provinces[provinceIndex].countryIndex) is not { } country)
            return;
        Open();
        Side.Show(country, Services);
        ShowState(country);
    }

    private void ShowState(ICountry country)
    {
        var permission = Services.Diplomacy.GetPlayerPermission(DiplomacyActionType.Diplomacy);
        var needsEmbassy = !Player.diplomaticReletions.IsEmbessyWithCountry(country.CountryIndex) && permission.IsGiven;
        OpenEmbassyPrice = ResourceSlotUI.PriceOf(permission);
        OpenEmbassyButton.IsVisible = needsEmbassy;
        OpenDiplomacyButton.IsVisible = !needsEmbassy;
        Relation = Player.diplomaticReletions.GetCountryRelationIndex(country.CountryIndex);
    }

    private void OpenEmbassy()
    {
        if (Side.Country is not { } country)
            return;
        Services.Diplomacy.OpenEmbassy(Player.CountryIndex, country.CountryIndex);
        ShowState(country);
    }

    private void OpenDiplomacy()
    {
        if (Side.Country is not { } country || Services.UIFactory.windowsGameHolder?.GetWindow<DiplomacyWindow>() is not { } window)
            return;
        window.Open();
        window.SelectedOtherCountry(country);
    }
}
