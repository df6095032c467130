using System.Globalization;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>What the player reads about a technology. Days and prices are those of the moment.</summary>
public sealed class TechInfo
{
    private const int SmallPrice = 10;

    public TechInfo(TechConfig technology, ICountry player, IStaticDataService staticData)
    {
        var language = Languages.OfPlayer;
        Technology = technology;
        Title = technology.techNameArray[language];
        Description = technology.techDescriptionArray[language];
        Days = player.techTree.GetResearchDays(technology);
        MoneyPrice = Shorten(player.techTree.GetMoneyPrice(technology));
        BoosterPrice = player.techTree.GetBoosterPrice(technology);
        if (technology.diplomaticInfluenceStatus == DiplomaticInfluenceStatus.IsolatedState)
            return;
        RequiredStatus = staticData.GetCountryInfluenceStatus(technology.diplomaticInfluenceStatus);
        IsStatusReached = player.techTree.HasStatusFor(technology);
        Influence = (int)player.countryEconomy.DiplomaticInfluence.Value;
        // A status begins where the one below it ends.
        RequiredInfluence = staticData.GetCountryInfluenceStatus(technology.diplomaticInfluenceStatus - 1)?.requireDiplomaticInfluenceInfluence ?? 0;
    }

    public TechConfig Technology { get; }

    public string Title { get; }

    public string Description { get; }

    public Sprite? Picture => Technology.icon;

    public bool UnlocksUnit => Technology.UnlocksUnit;

    public int Days { get; }

    public string DaysText => Days.ToString(CultureInfo.InvariantCulture);

    public bool IsPaidInMoney => Technology.currencyType == CurrencyType.Money;

    /// <summary>Without the fraction that is not charged either, except for small prices.</summary>
    public float MoneyPrice { get; }

    public ResourceSlotUI Price =>
        IsPaidInMoney ? ResourceSlotUI.Of(CurrencyType.Money, MoneyPrice) : ResourceSlotUI.Of(CurrencyType.Gold, Technology.goldCost);

    /// <summary>The gold that finishes the research at once.</summary>
    public int BoosterPrice { get; }

    public ResourceSlotUI BoosterPriceText => ResourceSlotUI.Of(CurrencyType.Gold, BoosterPrice);

    /// <summary>How much the world must think of a country before it may research this; nothing if that does not matter.</summary>
    public CountryInfluenceStatus? RequiredStatus { get; }

    public string RequiredStatusName => RequiredStatus?.name[Languages.OfPlayer] ?? "";

    public Sprite? RequiredStatusPicture => RequiredStatus is { } status ? new Sprite(SpriteCategory.UI, status.imageId) : null;

    public bool IsStatusReached { get; } = true;

    public int Influence { get; }

    /// <summary>With how much influence the required status begins.</summary>
    public int RequiredInfluence { get; }

    public string InfluenceText => string.Create(CultureInfo.InvariantCulture, $"{Influence} / {RequiredInfluence}");

    private static float Shorten(float price) => price >= SmallPrice ? MathF.Truncate(price) : Figures.Round(price, 2);
}
