/*
 * Fills the short card of one country, by two ways in. ShowInMenuCountryInfo turns a CountryConfig
 * and a prestige value into a CountryCard, while ShowInGameCountryInfo wraps a running ICountry in
 * a LiveCountryCard. Both open the window first and then set the card property, whose change the
 * view can observe. A LiveCountryCard mixes figures worked out once at its creation with a few
 * read from the country at each access, so fresh figures need another call.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>What awaits the player in a country, in short.</summary>
public sealed partial class CountrySelectShortInfoWindow() : WindowBase(WindowId.CountrySelectShortInfo)
{
    private static readonly LocalizedText _west = new("countryCard.west");
    private static readonly LocalizedText _east = new("countryCard.east");

    [ObservableProperty]
    public partial CountryCard? Card { get; private set; }

    /// <summary>How the country stands now; nothing in the menu.</summary>
    [ObservableProperty]
    public partial LiveCountryCard? LiveCard { get; private set; }

    public void ShowInGameCountryInfo(ICountry country)
    {
        Open();
        // Doctrine has two names here: West gets its own, and whatever else the config holds is
        // shown as the eastern one. The text is resolved now, so the card keeps the language of
        // this moment.
        LiveCard = new LiveCountryCard(country, Services, (country.countryConfig.doctrine == Doctrine.West ? _west : _east)[Services.GameData.gameLanguage]);
    }

    /// <summary>
    /// The window does not look prestige up; the caller passes it. CountrySelectionWindow takes it
    /// from the player's achievements and passes 0 where there is no record.
    /// </summary>
    public void ShowInMenuCountryInfo(CountryConfig selectedCountryConfig, float prestige)
    {
        Open();
        // Units differ by figure: population is divided by 1000 before the "m", so 4000 reads as
        // 4m, while GDP and the land army only gain a suffix, so an army of 120 reads "120k". The
        // government type must exist in the static data, as its lookup is used without a null
        // check.
        Card = new CountryCard
        {
            Name = selectedCountryConfig.ShownName,
            Flag = Services.StaticData.GetImage(SpriteCategory.Flag, selectedCountryConfig.FlagKey),
            Stars = selectedCountryConfig.Stars,
            Prestige = prestige,
            GovernmentType = Services.StaticData.GetGovernmentConfig(selectedCountryConfig.GovernmentType)!.typeNameArray[Services.GameData.gameLanguage],
            Population = Figures.Rounded(selectedCountryConfig.CountryPopulation / 1000, 2) + "m",
            GDP = Figures.Rounded(selectedCountryConfig.GDP, 1) + "b",
            ArmyDoctrine = (selectedCountryConfig.doctrine == Doctrine.West ? _west : _east)[Services.GameData.gameLanguage],
            Army = $"{selectedCountryConfig.landArmyCount}k",
            Aviation = $"{selectedCountryConfig.aviationCount}",
            Fleet = $"{selectedCountryConfig.fleetCount}",
        };
    }
}

/// <summary>The figures of a country at the start of a period.</summary>
public sealed record CountryCard
{
    public required string Name { get; init; }

    public required Sprite? Flag { get; init; }

    public required int Stars { get; init; }

    public required float Prestige { get; init; }

    public string PrestigeText => Figures.Trimmed(Prestige, 1);

    /// <summary>
    /// Uses the same scale as the rows of the selection list: 37.5 gives 0.375, and 120 is held at
    /// 1 although PrestigeText still starts from 120.
    /// </summary>
    public float PrestigePart => CountrySelectSlotUI.PartOf(Prestige);

    public required string GovernmentType { get; init; }

    public required string Population { get; init; }

    public required string GDP { get; init; }

    public required string ArmyDoctrine { get; init; }

    public required string Army { get; init; }

    public required string Aviation { get; init; }

    public required string Fleet { get; init; }
}

/// <summary>The figures of a country in the running game.</summary>
public sealed class LiveCountryCard(ICountry country, GameServices services, string doctrine)
{
    private readonly int _language = services.GameData.gameLanguage;

    public string Name => country.countryConfig.ShownName;

    public Sprite? Flag { get; } = services.StaticData.GetImage(SpriteCategory.Flag, country.countryConfig.FlagKey);

    /// <summary>How it is governed, and what most of its people believe and live by.</summary>
    public string Character => string.Join(" · ", new[]
    {
        services.StaticData.GetGovernmentConfig(country.government.governmentType)!.typeNameArray[_language],
        services.StaticData.GetReligion(country.countryEconomy.dominantReligion)?.name[_language],
        services.StaticData.GetCulture(country.countryEconomy.dominantCulture)?.name[_language],
    }.OfType<string>());

    /// <summary>
    /// An initialiser, run once: this figure stays as it was when the card was made, unlike Name,
    /// which asks the country each time.
    /// </summary>
    public string Population { get; } = Figures.Rounded(services.ResourceCalculator.GetCountryPopulation(country.CountryIndex) / 1000, 2) + "m";

    public string Provinces { get; } = Figures.Whole(country.provinces.Count);

    public string Money { get; } = Figures.Money(country.countryEconomy.Money.Value);

    public string ArmyDoctrine { get; } = doctrine;

    /// <summary>Units, to compare with the own, and soldiers.</summary>
    public string Army { get; } = country.army.GetAllLandDevisionCount(ArmyTypeId.Land) is var units and > 0 ? $"{units} ({units * 10}k)" : "0";

    public string Aviation { get; } = Figures.Whole(country.army.GetAllLandDevisionCount(ArmyTypeId.Plane));

    public string Fleet { get; } = Figures.Whole(country.army.GetAllLandDevisionCount(ArmyTypeId.Ship));
}
