using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;

namespace Kestrava.Game.Military;

/// <summary>Takes foreign provinces and frees those of its own country.</summary>
public sealed partial class LandArmy
{
    private static readonly LocalizedText _taken = new("province.taken");
    private static readonly LocalizedText _freed = new("province.freed");

    private Takeover? _takeover;

    protected override float Progress => _takeover is { } takeover ? takeover.Progress(DayCounter) : base.Progress;

    /// <summary>It takes only a province to which it was sent.</summary>
    internal override void GoOnAfterVictory()
    {
        if (Province?.Index == targetProvinceIndex)
        {
            StopMoving();
            return;
        }
        base.GoOnAfterVictory();
        if (!IsMoving)
            DownSpeedMove();
    }

    /// <summary>The army has come to its goal. It takes or frees the land on which it stands.</summary>
    public void StopMoving()
    {
        if (armyState is ArmyState.Construction or ArmyState.Dead)
            return;
        DownSpeedMove();
        if (Province is { } province && FindTask(province) is { } takeover)
        {
            _takeover = takeover;
            SetBehaviourSediment();
            if (!takeover.IsLiberation && !(isBot && province.isBot))
                ShowDays(takeover.LastDay - takeover.FirstDay);
        }
        else if (armyState is not ArmyState.Sediment)
        {
            SetBehaviourIdle();
        }
    }

    /// <summary>What there is to take or to free here; nothing in peace, with friends and where the own side holds the land already.</summary>
    private Takeover? FindTask(Province province)
    {
        var occupation = province.ProvinceOccupation;
        if (isBot && !Country.IsWar && !Country.isRebel)
            return null;
        if (province.countryIndex == CountryIndex)
            return occupation.isOccupied ? Takeover.ToFree(province, armyBaseUnits.Count, OccupationPeriod, DayCounter) : null;
        if (occupation.isOccupied && IsOwnSide(occupation.occupaitedByCountryIndex))
            return null;
        // The player may begin anywhere abroad during a war; a computer country knows whom it fights.
        var isOpen = isBot ? Country.isRebel || occupation.isOccupied || Country.diplomaticReletions.IsWarWith(province.countryIndex) : Country.IsWar;
        return isOpen ? Takeover.ToOccupy(province, armyBaseUnits.Count, OccupationPeriod, DayCounter, DefenceOf(province)) : null;
    }

    private int OccupationPeriod => (isBot ? null : World.Tutorial.DaysToOccupy) ?? World.GameData.GameComplicationData.occupationPeriod;

    private bool IsOwnSide(int country) => country == CountryIndex || Country.diplomaticReletions.IsAllianceWith(country);

    private float DefenceOf(Province province) => World.Countries.GetCountry(province.countryIndex)?.army.provinceDefenceKumulativeModificator ?? 1;

    private void CheckOccupation()
    {
        if (_takeover is not { } takeover)
        {
            // The province was taken while the army fought for it.
            if (armyState == ArmyState.Sediment)
                SetBehaviourIdle();
            return;
        }
        if (armyState is not (ArmyState.Fight or ArmyState.Sediment))
            _takeover = null;
        else if (DayCounter >= takeover.LastDay)
            Finish(takeover);
    }

    private void Finish(Takeover takeover)
    {
        var province = takeover.Province;
        if (takeover.IsLiberation)
        {
            World.Countries.GetCountry(province.ProvinceOccupation.occupaitedByCountryIndex)?.occupiedProvinces.GiveUp(province, World);
            if (!isBot)
                FirebaseInit.LogEvent(AnalyticsEvents.DeOccupiedProvinceEvent);
            TellPlayer(_freed, province);
        }
        else if (Country.isRebel || Country.diplomaticReletions.IsWarWith(province.countryIndex))
        {
            Country.occupiedProvinces.Take(province, World);
            TellPlayer(_taken, province);
        }
        else if (!isBot && Country.diplomaticReletions.GetWarsCount() > 0)
        {
            // At war, but not with this country: the player's army waits until it is, or is sent away.
            return;
        }
        _takeover = null;
        if (armyState == ArmyState.Sediment)
            SetBehaviourIdle();
    }

    private void TellPlayer(LocalizedText text, Province province)
    {
        // The log puts the country's name in.
        if (!isBot)
            World.Messeges.CreateMassege(MessegeType.Battle, CountryIndex, province.countryIndex, string.Format(text[World.GameData.gameLanguage], "{0}", Texts.Name(province.name)));
    }
}
