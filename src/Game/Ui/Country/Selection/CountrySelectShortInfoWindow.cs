/*
 * Turns a country's config into a card of ready-made texts for the country selection in the menu.
 * ShowInMenuCountryInfo opens the window and puts a new card in place of the old one; the prestige
 * comes from the caller, all else from the config and the static data.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Country;

/// <summary>What awaits the player in a country, in short.</summary>
public sealed partial class CountrySelectShortInfoWindow() : WindowBase(WindowId.CountrySelectShortInfo)
{
    /// <summary>
    /// Shown for the West doctrine; any other doctrine gets the east text.
    /// </summary>
    private static readonly LocalizedText _west = new("countryCard.west");
    private static readonly LocalizedText _east = new("countryCard.east");

    [ObservableProperty]
    public partial CountryCard? Card { get; private set; }

    public void ShowInMenuCountryInfo(CountryConfig selectedCountryConfig, float prestige)
    {
        Open();
        // The card can't be changed once built, so new figures or another language need a new
        // call. Population is divided by 1000 before the "m" is added, so a config value of 45000
        // stands for 45 million, while GDP gets its "b" undivided. A card equal to the current one
        // raises no change notification, since records compare by value.
        Card = new CountryCard
        {
            Name = selectedCountryConfig.CountryName,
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

    /// <summary>
    /// Derived from the number on each read, so text and bar rest on the same prestige.
    /// </summary>
    public string PrestigeText => Figures.Trimmed(Prestige, 1);

    public float PrestigePart => CountrySelectSlotUI.PartOf(Prestige);

    public required string GovernmentType { get; init; }

    public required string Population { get; init; }

    public required string GDP { get; init; }

    public required string ArmyDoctrine { get; init; }

    public required string Army { get; init; }

    public required string Aviation { get; init; }

    public required string Fleet { get; init; }
}
