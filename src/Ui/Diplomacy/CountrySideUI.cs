/*
 * Presents one country in a talk and the countries bound to it. CountrySideUI.Show copies names,
 * pictures and standing into observable properties, then lets each BondListUI in Bonds find its
 * countries and fill its row of flags. The bond lists are built once and differ only in icon, name
 * and the function that turns a country into country indexes. Nothing here follows the country by
 * itself, so Show has to be called again after a change. The buttons work on whatever the last
 * Show left behind.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Diplomacy;

/// <summary>One side of a talk between countries: who leads it, where the country stands, and who is bound to it.</summary>
public sealed partial class CountrySideUI : ObservableObject
{
    private static readonly LocalizedText _warHintString = new("diplomacy.wars");
    private static readonly LocalizedText _allianceHintString = new("diplomacy.alliances");
    private static readonly LocalizedText _sattelitrHintString = new("diplomacy.satellites");
    private static readonly LocalizedText _rivalsHintString = new("diplomacy.rivals");
    private static readonly LocalizedText _partnersHintString = new("diplomacy.partners");
    private static readonly LocalizedText _satelliteOf = new("satellite.of");

    private readonly BondListUI[] _bonds;

    public CountrySideUI(Component window)
    {
        // The handlers read Country when pressed, so the same two buttons serve each country shown
        // later, and do nothing before the first Show.
        InfoButton = new AnimatedButton(window, OpenInfo);
        LeaderButton = new AnimatedButton(window, OpenLeader);
        // The order counts: Show cuts the last two entries by position for the player's country.
        // Rivals and partners must therefore stay at the end, and a bond meant for the player too
        // belongs before them.
        _bonds =
        [
            new BondListUI(window, "action_war", _warHintString, country => country.diplomaticReletions.GetWarList()),
            new BondListUI(window, "action_alliance", _allianceHintString, country => Indexes(country.diplomaticReletions.GetAllianceCountries())),
            new BondListUI(window, "action_satellite", _sattelitrHintString, country => Indexes(country.diplomaticReletions.GetSatelliteCountries())),
            new BondListUI(window, "action_insult", _rivalsHintString, country => Indexes(country, profile => profile.rivals)),
            new BondListUI(window, "action_respect", _partnersHintString, country => Indexes(country, profile => profile.preferredPartners)),
        ];
    }

    /// <summary>Opens the country's card with all its figures.</summary>
    public AnimatedButton InfoButton { get; }

    /// <summary>Shows the leader from near.</summary>
    public AnimatedButton LeaderButton { get; }

    public ICountry? Country { get; private set; }

    [ObservableProperty]
    public partial string Name { get; private set; } = "";

    [ObservableProperty]
    public partial string Leader { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? Portrait { get; private set; }

    [ObservableProperty]
    public partial Sprite? Flag { get; private set; }

    /// <summary>What the world thinks of it.</summary>
    [ObservableProperty]
    public partial string Status { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? StatusImage { get; private set; }

    /// <summary>Whom it follows; that explains what cannot be done with it, or by it. Empty for a free country.</summary>
    [ObservableProperty]
    public partial string Patron { get; private set; } = "";

    /// <summary>
    /// One computer country after another gets the same array, so this property raises no change
    /// then; the lists inside report their own new Count and Others.
    /// </summary>
    [ObservableProperty]
    public partial IReadOnlyList<BondListUI> Bonds { get; private set; } = [];

    public void Show(ICountry country, GameServices services)
    {
        Country = country;
        var language = services.GameData.gameLanguage;
        var leader = Speaker.LeaderOf(country);
        // An influence without a matching status is allowed for: the lookup may give null, and
        // then both the text and the image are replaced by their fallbacks instead of keeping
        // those of the country shown before.
        var status = services.StaticData.GetCountryInfluenceStatusByInfluence(country.countryEconomy.DiplomaticInfluence.Value);
        Name = country.countryConfig.ShownName;
        Leader = leader.Name;
        Portrait = leader.Portrait;
        Flag = leader.Flag;
        Status = status?.name[language] ?? "";
        StatusImage = status is null ? null : services.StaticData.GetImage(SpriteCategory.UI, status.imageId);
        // Set on both branches, so that a free country does not inherit the patron of the one
        // shown before it.
        Patron = country.diplomaticReletions.Patron is { } patron
            ? string.Format(_satelliteOf[language], patron.countryConfig.NameInSentence)
            : "";
        // Whom he likes best, the player knows himself.
        Bonds = country.IsPlayer ? _bonds[..^2] : _bonds;
        // Runs over Bonds, not _bonds: for the player only wars, alliances and satellites are
        // searched, and the two lists left out are not refilled.
        foreach (var bond in Bonds)
            bond.Show(country, services);
    }

    /// <summary>
    /// Brings relation records to the same form as the war list, which already consists of indexes,
    /// so that one finder type fits all bonds. The order of the records is kept and becomes the
    /// order of the flags.
    /// </summary>
    private static IReadOnlyList<int> Indexes(IReadOnlyList<Game.Diplomacy.CountryReletion> records) =>
        [.. records.Select(record => record.countryConfig.CountryIndex)];

    /// <summary>Only a computer country ranks others.</summary>
    private static IReadOnlyList<int> Indexes(ICountry country, Func<ForeignPolicyProfile, IReadOnlyList<ForeignPolicyTarget>> list) =>
        country is CountryAI computer ? [.. list(computer.foreignPolicyProfile).Select(target => target.countryIndex)] : [];

    private void OpenLeader()
    {
        // One pattern covers both gaps: no country shown yet, and a head of state without a
        // minister. In either case the press does nothing.
        if (Country?.government.headOfState.minister is { } leader)
            ShopPersonInfoWindow.Show(leader);
    }

    private void OpenInfo()
    {
        // Show does not keep its services, so the window holder is fetched from the container at
        // the press. Without a holder or the window, nothing opens.
        if (Country is { } country)
            AllServices.Container.Get<IUIFactory>().windowsGameHolder?.GetWindow<CountrySelectShortInfoWindow>()?.ShowInGameCountryInfo(country);
    }
}

/// <summary>The countries that share a war or a treaty with one, as a row of flags. Pressed, it lists them all.</summary>
public sealed partial class BondListUI : ObservableObject
{
    /// <summary>
    /// With nine countries the row shows six flags and Others reads "+3"; with exactly six there is
    /// no remainder to tell.
    /// </summary>
    private const int MostFlags = 6;
    private const float HintSeconds = 2;

    private readonly LocalizedText _name;
    private readonly Func<ICountry, IReadOnlyList<int>> _find;
    /// <summary>
    /// Kept from the last Show, so that the full list opened by ListAll matches the count and flags
    /// on screen.
    /// </summary>
    private IReadOnlyList<ICountry> _others = [];

    public BondListUI(Component window, string icon, LocalizedText name, Func<ICountry, IReadOnlyList<int>> find)
    {
        (_name, _find, Icon) = (name, find, new Sprite(SpriteCategory.UI, icon));
        Flags = new RowList<FlagSlotUI>(window);
        // The hint is a function, so its language is settled when the hint is asked for, not when
        // the button is built.
        ListButton = new AnimatedButton(window, ListAll) { Explanation = () => name[Languages.OfPlayer] };
    }

    public Sprite Icon { get; }

    public AnimatedButton ListButton { get; }

    /// <summary>All of them, also those without room for a flag.</summary>
    [ObservableProperty]
    public partial int Count { get; private set; }

    /// <summary>How many have no flag in the row, as the player reads it; empty if none.</summary>
    [ObservableProperty]
    public partial string Others { get; private set; } = "";

    public RowList<FlagSlotUI> Flags { get; }

    public void Show(ICountry country, GameServices services)
    {
        // Indexes for which no country is found are dropped here, before counting, so Count and
        // the remainder speak only of countries that can be listed.
        _others = [.. _find(country).Select(services.Countries.GetCountry).OfType<ICountry>()];
        Count = _others.Count;
        Others = Count > MostFlags ? $"+{Count - MostFlags}" : "";
        // A press on any single flag does the same as ListButton: it opens the whole list, not
        // that one country.
        Flags.Fill(_others.Take(MostFlags), (slot, other) => slot.Init(
            services.StaticData.GetImage(SpriteCategory.Flag, other.countryConfig.FlagKey), other.countryConfig.ShownName, ListAll));
    }

    /// <summary>
    /// The list opens only if it holds someone besides the player. A country at war with the player
    /// alone, or with nobody, gets a toast with the bond's name for two seconds; one more enemy is
    /// enough to open the list.
    /// </summary>
    private void ListAll()
    {
        // The player himself stands in no list of his.
        if (_others.Any(other => !other.IsPlayer))
            AllServices.Container.Get<IUIFactory>().windowsGameHolder?.GetWindow<CountryListWindow>()?.Open(_name, _others);
        else
            UIPopupController.ShowResourceToast(ListButton, _name[Languages.OfPlayer], HintSeconds);
    }
}
