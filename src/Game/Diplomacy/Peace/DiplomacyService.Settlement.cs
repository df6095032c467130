using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;

namespace Kestrava.Game.Diplomacy;

/// <summary>How land changes hands, and what else a peace settles.</summary>
public sealed partial class DiplomacyService
{
    private const int RelationsForPeace = 20;
    private const float StabilityGainOfPeace = 10;

    private static readonly LocalizedText _joinedCountryNews = new("accession.news");

    public IReadOnlyList<int>? GetCountryDiplomacyWarList(int selectedCountryIndex)
    {
        if (selectedCountryIndex < 0)
            return null;
        return _world?.Countries.GetCountry(selectedCountryIndex)?.diplomaticReletions.GetWarList() is { Count: > 0 } wars ? wars : null;
    }

    public IReadOnlyList<Province> GetOccupatedByEnemyProvincesList(int countryIndex, int enemyCountryIndex) =>
        TryFind(countryIndex, enemyCountryIndex, out var owner, out var enemy) ? PeaceBalance.GetOccupied(owner, enemy) : [];

    public IReadOnlyList<ICountry> GetEnemiesAfterPeace(ICountry enemy) =>
        [.. _world!.Player.diplomaticReletions.Enemies.Except(PeaceBalance.GetFollowers(enemy, _world.Player)).Where(other => other != enemy)];

    /// <summary>Carries out the terms of a peace. A country that joins another as a whole comes this way too.</summary>
    private void RedrawMultiplePeace(ICountry from, ICountry to, PeaceProposition terms)
    {
        // Each computer country remembers it on both sides.
        foreach (var (country, other) in new[] { (from, to), (to, from) })
        {
            if (country is CountryAI)
                RememberBoth(country, other, MemoryEventType.PeaceSigned);
        }
        terms = LeaveLand(terms, from, to);
        Conquer(to, terms.provincesToPropose);
        Conquer(from, terms.provincesToDemand);
        EndOccupation(from, to);
        PayTribute(terms.moneyToPropose, to, from);
        PayTribute(terms.moneyToDemand, from, to);
        GainFromPeace(from, to);
        if (to.IsWar)
            GainFromPeace(to, from);
        var (friendsOfFrom, friendsOfTo) = (PeaceBalance.GetFollowers(from, to), PeaceBalance.GetFollowers(to, from));
        SignPeace(from, to);
        LetGoHome(friendsOfFrom, to);
        LetGoHome(friendsOfTo, from);
        if (terms.MovesBorders)
        {
            DissolveIfLandless(from, to);
            DissolveIfLandless(to, from);
            UpdateCountryStatus(from);
            UpdateCountryStatus(to);
            _world!.Player.WaitOneFrameToColoredCountries();
        }
        OnAnyPeaceSign.Raise();
    }

    private void EndOccupation(ICountry one, ICountry other)
    {
        one.occupiedProvinces.GiveBack(other.CountryIndex, _world!);
        other.occupiedProvinces.GiveBack(one.CountryIndex, _world!);
    }

    private static void SignPeace(ICountry one, ICountry other)
    {
        one.diplomaticReletions.SignPeace(other.CountryIndex);
        other.diplomaticReletions.SignPeace(one.CountryIndex);
    }

    private void LetGoHome(List<ICountry> followers, ICountry enemy)
    {
        foreach (var friend in followers)
        {
            EndOccupation(friend, enemy);
            SignPeace(friend, enemy);
            if (friend.IsPlayer || enemy.IsPlayer)
                Announce(friend, enemy, _peaceNews, MessegeType.SingPiece);
        }
    }

    private void Conquer(ICountry country, IReadOnlyList<Province> provinces)
    {
        foreach (var province in provinces)
        {
            if (!HandOver(province, country))
                continue;
            country.countryEconomy.AddDiplomaticInfluence(DiplomaticInfluenceEventType.ExpansionProvince, 1);
            if (!country.IsPlayer)
                continue;
            _world!.GameData.RegisterConquireProvinces();
            _world.GameData.AddGameSessionXP(XPType.ExpansionRegion);
            FirebaseInit.ConquerProvinceEvent();
        }
    }

    /// <summary>Gives a province to another country. Whoever occupies it goes, unless he is an enemy of the new owner as well.</summary>
    private bool HandOver(Province province, ICountry receiver)
    {
        if (!_world!.Map.TransferProvince(province.Index, receiver.CountryIndex))
            return false;
        if (province.ProvinceOccupation is not { isOccupied: true } occupation)
            return true;
        var occupier = _world.Countries.GetCountry(occupation.occupaitedByCountryIndex);
        if (occupier is not null && occupier.diplomaticReletions.IsWarWith(receiver.CountryIndex))
            occupier.occupiedProvinces.ChangeOwner(province);
        else if (occupier is not null)
            occupier.occupiedProvinces.GiveUp(province, _world);
        else
            occupation.UnOccupation();
        return true;
    }

    private void GainFromPeace(ICountry country, ICountry other)
    {
        country.countryEconomy.ChangeCountryStability(StabilityGainOfPeace, true);
        country.diplomaticReletions.ChangeRelation(other.CountryIndex, RelationsForPeace, true);
    }

    /// <summary>A country without land is no more; only rebels have none from the start.</summary>
    private void DissolveIfLandless(ICountry country, ICountry conqueror)
    {
        if (country is not CountryAI { isRebel: false, provinces.Count: 0 })
            return;
        // Its treaties end with it, and its name is lost once it is gone.
        Announce(country, conqueror, _joinedCountryNews);
        _world!.Countries.DeleteCountryAI(country.CountryIndex);
        if (!conqueror.IsPlayer)
            return;
        _world.GameData.RegisterConquireCountries();
        FirebaseInit.DestroyedCountryEvent();
    }
}
