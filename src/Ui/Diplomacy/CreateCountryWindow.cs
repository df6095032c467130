/*
 * Collects the name, flag, government, provinces, money and allegiance of a new country and hands
 * them over as one NewCountry plan. Open resets the form apart from the satellite choice, and the
 * name and flag windows report back through SetCountryName and SetCustomFlag. Both create buttons
 * pass through CanCreate and end in Create; the one for gold also asks for the founding
 * permission, whose price Open has shown. Create closes this window and the diplomacy window
 * behind it.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Founds a country on some of the player's provinces.</summary>
public sealed partial class CreateCountryWindow : WindowBase
{
    private static readonly LocalizedText _needNewNameString = new("founding.needsName");
    private static readonly LocalizedText _needFlagString = new("founding.needsFlag");
    private static readonly LocalizedText _needProvincesString = new("founding.needsProvinces");
    private static readonly LocalizedText _playerNeedHaveProvincesString = new("founding.keepsProvince");

    /// <summary>
    /// Kept beside Flag because the plan and the flag window need the key, not the picture.
    /// SetCustomFlag sets the two together, and Open resets both.
    /// </summary>
    private string _selectedFlagId = "";

    public CreateCountryWindow() : base(WindowId.CreateCountry)
    {
        // The callback names the property that is just being assigned; that works because it reads
        // Provinces only when it runs. It mirrors the choice into ProvinceCount, which the view
        // can observe.
        Provinces = new ProvinceChoice(this, () => ProvinceCount = Provinces!.Chosen.Count);
        // Nothing has to react while the slider moves: the amount is read once, in Create.
        Money = new MoneySlider(_ => { });
        NameButton = new AnimatedButton(this, () => Editor<NameWindow>()?.OpenFor(SetCountryName));
        FlagButton = new AnimatedButton(this, () => Editor<FlagSelectWindow>()?.OpenToChoose(SetCustomFlag, _selectedFlagId));
        Governments = new GovernmentPicker(this);
        SatelliteButton = new AnimatedButton(this, () => IsSatellite = !IsSatellite);
        CreateButton = new AnimatedButton(this, CreateCountryForGold);
        CreateForAdsButton = new AnimatedButton(this, CreateCountryForAds);
    }

    /// <summary>Empty until the player has found one.</summary>
    [ObservableProperty]
    public partial string CountryName { get; private set; } = "";

    public AnimatedButton NameButton { get; }

    [ObservableProperty]
    public partial Sprite? Flag { get; private set; }

    public AnimatedButton FlagButton { get; }

    public GovernmentPicker Governments { get; }

    /// <summary>The new country will follow the player's. The choice stays between openings.</summary>
    [ObservableProperty]
    public partial bool IsSatellite { get; private set; } = true;

    public AnimatedButton SatelliteButton { get; }

    public ProvinceChoice Provinces { get; }

    [ObservableProperty]
    public partial int ProvinceCount { get; private set; }

    /// <summary>What the new country gets from the player's treasury.</summary>
    public MoneySlider Money { get; }

    public AnimatedButton CreateButton { get; }

    /// <summary>Takes a short break instead of gold.</summary>
    public AnimatedButton CreateForAdsButton { get; }

    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> CreatePrice { get; private set; } = [];

    private MapGameController Player => Services.GameFactory.MapGameController!;

    public override void Open()
    {
        base.Open();
        CountryName = "";
        _selectedFlagId = "";
        Flag = null;
        Governments.Offer(Services.StaticData, Player.government.governmentType);
        Provinces.Offer(Player.provinces.Where(IsOurs));
        Money.Offer(Player.countryEconomy.Money.Value);
        // Taken once per opening; the press on the gold button asks for the permission anew.
        CreatePrice = ResourceSlotUI.PriceOf(Services.Diplomacy.GetFoundingPermission());
    }

    /// <summary>
    /// Gives null when there is no window holder or no such window; callers use "?." and then
    /// simply skip the step.
    /// </summary>
    private TWindow? Editor<TWindow>() where TWindow : WindowBase => Services.UIFactory.windowsGameHolder?.GetWindow<TWindow>();

    private bool IsOurs(Province province) => ProvinceChoice.IsFree(province, Player);

    /// <summary>
    /// A name that is already taken is not accepted, and CountryName stays as it was.
    /// </summary>
    private void SetCountryName(string name)
    {
        if (Services.Diplomacy.IsNameCountryUnique(name))
            CountryName = name;
    }

    private void SetCustomFlag(string flagKey)
    {
        _selectedFlagId = flagKey;
        Flag = Services.StaticData.GetImage(SpriteCategory.Flag, flagKey);
        Editor<FlagSelectWindow>()?.Close();
    }

    /// <summary>
    /// Stops at the first thing missing, so the player hears of one gap at a time: name, then flag,
    /// then provinces.
    /// </summary>
    private Permission CanCreate()
    {
        if (CountryName.Length == 0)
            return Permission.Refused(_needNewNameString);
        if (_selectedFlagId.Length == 0)
            return Permission.Refused(_needFlagString);
        // Counts again with IsOurs instead of trusting the choice, so a province that has stopped
        // being free since it was chosen does not count. Of five provinces the player may give
        // four; all five are refused, since one must remain.
        var count = Provinces.Chosen.Count(IsOurs);
        if (count == 0)
            return Permission.Refused(_needProvincesString);
        return count == Player.provinces.Count ? Permission.Refused(_playerNeedHaveProvincesString) : Permission.Given();
    }

    private void CreateCountryForGold()
    {
        // The second check runs only if the first passes, so a single press brings up one message
        // at most.
        if (!IsGiven(CanCreate()) || !IsGiven(Services.Diplomacy.GetFoundingPermission()))
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.CreateCountryGoldEvent);
        Create(isForGold: true);
    }

    private void CreateCountryForAds()
    {
        if (!IsGiven(CanCreate()))
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.CreateCountryShowInterEvent);
        Create(isForGold: false);
        // Comes after Create, so the country is founded and the windows are closed before the
        // break, whatever becomes of it.
        CASAds.ShowInterstitial();
    }

    /// <summary>Tells the player what is missing, if it is not.</summary>
    private bool IsGiven(Permission permission)
    {
        if (!permission.IsGiven)
            UIPopupController.ShowLowSidePopUp(PopUpMessage.Info(permission.ReasonIn(Services.GameData.gameLanguage)));
        return permission.IsGiven;
    }

    private void Create(bool isForGold)
    {
        // Provinces are filtered once more, as in CanCreate. The money is held to the present
        // treasury and never falls below zero, then loses its fraction: a slider at 500 with 300.7
        // in the treasury gives 300, and with a debt of 50 gives 0.
        var plan = new NewCountry(
            CountryName,
            _selectedFlagId,
            Governments.Chosen!.Value,
            [.. Provinces.Chosen.Where(IsOurs)],
            IsSatellite,
            (int)MathF.Min(Money.Amount, MathF.Max(Player.countryEconomy.Money.Value, 0)));
        Services.Diplomacy.CreateNewCountry(plan, isForGold);
        Close();
        Editor<DiplomacyWindow>()?.Close();
    }
}
