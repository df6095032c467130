using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Country;

/// <summary>Research from its start to its end.</summary>
public sealed partial class TechTree
{
    private static readonly LocalizedText _needPreviousTech = new("research.needPreviousTech");
    private static readonly LocalizedText _needSlot = new("research.needSlot");
    private static readonly LocalizedText _needGoldString = new("research.needGold");
    private static readonly LocalizedText _statusRequired = new("research.statusRequired");

    /// <summary>
    /// Whether the player may start a research, and what it takes. Gold must be there; for money the treasury may go into
    /// debt. A computer country chooses by <see cref="FindNextTech"/>.
    /// </summary>
    /// <param name="premium">In gold, to have it done at once.</param>
    public Permission CanResearch(TechConfig techConfig, bool premium)
    {
        var price = GetPrice(techConfig, premium);
        if (IsTechResearched(techConfig.techId) || IsTechResearching(techConfig.techId))
            return new Permission(IsGiven: false, [price]);
        if (!ArePrerequisitesResearched(techConfig))
            return Permission.Refused(_needPreviousTech, price);
        if (freeResearchSlots < 1)
            return Permission.Refused(_needSlot, price);
        if (!HasStatusFor(techConfig))
            return Permission.Refused(_statusRequired, price) with { About = _world.StaticData.GetCountryInfluenceStatus(techConfig.diplomaticInfluenceStatus)!.name[_world.GameData.gameLanguage] };
        return price.resourceType == ResourceType.Money || _world.Tutorial.IsTutorial || _country.countryEconomy.MayPay(price).IsGiven
            ? Permission.Given(price)
            : Permission.Short(price.resourceType, price) with { Reason = _needGoldString };
    }

    /// <summary>How many researches could begin now. Where little is left to learn, that is less than there are free slots.</summary>
    public int CountOpenResearches() => _world.StaticData.TechTreeConfigList
        .Where(tech => tech.IsFor(Doctrine) && !IsAheadOfItsTime(tech) && CanResearch(tech, premium: false) is { IsGiven: true } or { Missing: not null })
        .Take(Math.Max(freeResearchSlots, 0))
        .Count();

    /// <summary>The world thinks enough of the country to let it research this.</summary>
    public bool HasStatusFor(TechConfig techConfig) =>
        techConfig.diplomaticInfluenceStatus == DiplomaticInfluenceStatus.IsolatedState
        || _world.StaticData.GetCountryInfluenceStatusByInfluence(_country.countryEconomy.DiplomaticInfluence.Value)?.type >= techConfig.diplomaticInfluenceStatus;

    /// <summary>Starts and pays a research. Whether it may start is the caller's to ask.</summary>
    /// <param name="premium">The player pays in gold to have it done at once.</param>
    public ResearchingTech StartResearchTech(TechConfig techConfig, bool premium)
    {
        var research = new ResearchingTech(this, techConfig, _world.Time, GetResearchDays(techConfig));
        researchingTeches.Add(research);
        OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        _country.countryEconomy.Pay([GetPrice(techConfig, premium)]);
        if (premium)
            FinishReseache(research, techConfig);
        else
            research.Start();
        return research;
    }

    /// <summary>A computer country goes on in a branch, if it has a free slot.</summary>
    public void CountryAIStartResearchTech(TechType techType)
    {
        if (freeResearchSlots > 0 && FindNextTech(techType) is { } tech)
            StartResearchTech(tech, premium: false);
    }

    /// <summary>The first technology of a branch that the country could begin and pay now without gold; nothing if there is none.</summary>
    public TechConfig? FindNextTech(TechType techType)
    {
        foreach (var tech in _world.StaticData.TechTypesList[(int)techType])
        {
            if (tech.IsFor(Doctrine) && !IsTechResearched(tech.techId) && !IsTechResearching(tech.techId)
                && ArePrerequisitesResearched(tech) && !IsAheadOfItsTime(tech) && GetMoneyPrice(tech) <= _country.countryEconomy.Money.Value)
                return tech;
        }
        return null;
    }

    public void FinishReseache(ResearchingTech researchedTech, TechConfig techConfig)
    {
        researchedTech.Stop();
        researchingTeches.Remove(researchedTech);
        DoTechAbility(techConfig);
        OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        if (!_country.IsPlayer)
            return;
        ClientMusicPlayer.PlayTechFinishedSound();
        var language = _world.GameData.gameLanguage;
        var news = $"{_techFinishedMessegeTxt[language]}: {techConfig.techNameArray[language]}";
        _world.Messeges.CreateMassege(MessegeType.Info, _country.CountryIndex, 0, news, noFromCountryName: true);
    }

    /// <summary>The days that a research takes if it starts now.</summary>
    public int GetResearchDays(TechConfig techConfig)
    {
        var days = techConfig.useSetResearchConditions ? techConfig.researchPeriodDays : _world.GameData.GameComplicationData.startResearchTechDefaultDays;
        return (int)(ResearchTechTimeCoef.Value * days);
    }

    /// <summary>What a research costs now if it is paid in money; only the whole part is taken.</summary>
    public float GetMoneyPrice(TechConfig techConfig)
    {
        var price = techConfig.useSetResearchConditions ? techConfig.moneyCost : _world.GameData.GameComplicationData.startResearchTechDefaultCost;
        return _country.countryEconomy.Inflation.Value * price;
    }

    /// <summary>The gold that finishes a research at once. Whoever still learns the game pays none.</summary>
    public int GetBoosterPrice(TechConfig techConfig) =>
        _world.Tutorial.IsTutorial ? 0 : techConfig.goldBoosterCost == 0 ? DefaultBoosterCost : techConfig.goldBoosterCost;

    private ResourceValueSimple GetPrice(TechConfig techConfig, bool premium)
    {
        if (premium)
            return ResourceValueSimple.Of(ResourceType.Gold, GetBoosterPrice(techConfig));
        // Computer countries have no gold.
        return !_country.IsPlayer || techConfig.currencyType == CurrencyType.Money
            ? ResourceValueSimple.Of(ResourceType.Money, (int)GetMoneyPrice(techConfig))
            : ResourceValueSimple.Of(ResourceType.Gold, techConfig.goldCost);
    }

    /// <summary>Its unit enters service in a later year; until then only gold can hurry it.</summary>
    private bool IsAheadOfItsTime(TechConfig techConfig) =>
        techConfig.UnlocksUnit
        && _world.StaticData.GetUnitConfigByType(techConfig.unlockArmyUnit) is { } unit
        && unit.armyBaseUnit.unitPeriodYear > _world.Time.Year;
}
