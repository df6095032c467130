using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A country in the list of those that can be led.</summary>
public sealed class CountrySelectSlotUI : Row, ICountryRow
{
    private const float HighestPrestige = 100;

    public CountryConfig countryConfig { get; private set; } = null!;

    public string CountryName => countryConfig.ShownName;

    public Sprite? Flag { get; private set; }

    /// <summary>The best prestige that the player has reached with this country, as a part of the highest.</summary>
    public float PrestigePart { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(CountrySelectionWindow window, IStaticDataService staticData, CountryConfig config, float prestige)
    {
        countryConfig = config;
        Flag = staticData.GetImage(SpriteCategory.Flag, config.FlagKey);
        PrestigePart = PartOf(prestige);
        SelectButton = new AnimatedButton(this, () => window.ChooseCountry(config));
    }

    internal static float PartOf(float prestige) => Math.Clamp(prestige / HighestPrestige, 0, 1);
}
