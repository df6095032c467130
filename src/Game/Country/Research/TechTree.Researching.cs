using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Country.Research;

/// <summary>Research from its start to its end.</summary>
public sealed partial class TechTree
{
    /// <summary>
    /// Starts and pays a research. Whether it may start is the caller's to ask: slots, what must come first, the price.
    /// </summary>
    /// <param name="premium">The player pays in gold to have it done at once.</param>
    public ResearchingTech StartResearchTech(TechConfig techConfig, bool premium)
    {
        var research = new ResearchingTech(this, techConfig, _timeService, GetResearchDays(techConfig));
        researchingTeches.Add(research);
        OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        if (premium)
        {
            PayBooster(techConfig);
            FinishReseache(research, techConfig);
        }
        else
        {
            Pay(techConfig);
            research.Start();
        }
        return research;
    }

    /// <summary>A computer country opens a branch.</summary>
    public void CountryAIStartResearchTech(TechType techType)
    {
        if (FindFirstTech(techType) is { } tech)
            StartResearchTech(tech, premium: false);
    }

    public void FinishReseache(ResearchingTech researchedTech, TechConfig techConfig)
    {
        researchedTech.Stop();
        researchingTeches.Remove(researchedTech);
        DoTechAbility(techConfig);
        OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        if (_isBot)
            return;
        ClientMusicPlayer.PlayTechFinishedSound();
        _messegesService.CreateMassege(MessegeType.Info, _country.CountryIndex, 0, _techFinishedMessegeTxt[_gameData.gameLanguage]);
    }

    private int GetResearchDays(TechConfig techConfig)
    {
        var days = techConfig.useSetResearchConditions ? techConfig.researchPeriodDays : _gameData.GameComplicationData.startResearchTechDefaultDays;
        return (int)(ResearchTechTimeCoef.Value * days);
    }

    private void Pay(TechConfig techConfig)
    {
        if (!_isBot && techConfig.currencyType != CurrencyType.Money)
        {
            _gameData.ChangeGold(techConfig.goldCost, false);
            return;
        }
        var price = techConfig.useSetResearchConditions ? techConfig.moneyCost : _gameData.GameComplicationData.startResearchTechDefaultCost;
        _country.countryEconomy.ChangeMoney((int)(_country.countryEconomy.Inflation.Value * price), false);
    }

    private void PayBooster(TechConfig techConfig)
    {
        if (!_tutorialService.IsTutorial)
            _gameData.ChangeGold(techConfig.goldBoosterCost == 0 ? DefaultBoosterCost : techConfig.goldBoosterCost, false);
    }
}
