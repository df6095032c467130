using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Military;

/// <summary>How the army marches, and what stands in its way.</summary>
public abstract partial class ArmyBase
{
    private const float HurryingPace = 2;
    private const float UsualPace = 4;
    private const int LengthPerDay = 8;
    private const int LengthPerHurriedDay = 18;

    private static readonly LocalizedText _warTitleQuastion = new("war.title");
    private static readonly LocalizedText _warQuastionString = new("war.question");
    private static readonly LocalizedText _tooFarCantRoute = new("army.tooFar");

    private MapPoint _destination;

    /// <summary>Seconds of map time for each step of its way.</summary>
    public float timeMoveSpeed { get; private set; } = 1;

    /// <summary>The player has sped the present march up.</summary>
    public bool isUpSpeed { get; private set; }

    /// <summary>The goal of the last march over land.</summary>
    public int targetProvinceIndex { get; private set; }

    /// <summary>Sends the army over land. Land of others bars the way of the player, who is then asked whether he wants war.</summary>
    /// <returns>Whether it has set out.</returns>
    public bool MoveTankWithPathFinding(int _targetProvinceIndex, MapPoint destination)
    {
        if (Map!.GetProvince(_targetProvinceIndex) is not { } target)
            return false;
        if (Map.ProvinceAt(destination)?.countryIndex is { } owner && owner != target.countryIndex)
            destination = target.RandomPointInside();
        targetProvinceIndex = _targetProvinceIndex;
        _destination = destination;
        if (FindRoute(destination) is not { } route)
        {
            SayTooFar(Position.KmTo(destination));
            return false;
        }
        if (!isBot && !IsAtWarBeyondBorder(target.countryIndex) && FindBarrier(route) is { } barrier)
        {
            AskForWar(barrier);
            return false;
        }
        if (!MoveAlong(route, timeMoveSpeed))
            return false;
        if (armyState != ArmyState.Escape)
            SetBehaviourMove();
        OnSetOut();
        return true;
    }

    /// <summary>The player's order to go to a province; each kind of army follows it in its own way.</summary>
    public abstract void MoveAtPlayer(int provinceIndex);

    public void StopUnit()
    {
        Stop();
        if (armyState == ArmyState.Move)
            SetBehaviourIdle();
    }

    /// <summary>Hurries on to the present goal.</summary>
    public void UpSpeedMove()
    {
        isUpSpeed = true;
        timeMoveSpeed = HurryingPace;
        MoveTankWithPathFinding(targetProvinceIndex, _destination);
    }

    /// <summary>A stop ends all hurry.</summary>
    public void DownSpeedMove()
    {
        if (World.Tutorial.IsTutorial)
            return;
        isUpSpeed = false;
        timeMoveSpeed = UsualPace;
    }

    /// <summary>How many days the present way takes, as the player is told.</summary>
    public int CalculateMoveDuration() => (int)(RouteLength / (isUpSpeed ? LengthPerHurriedDay : LengthPerDay));

    /// <summary>Waits as long as the map's time needs for so many seconds: it holds in a pause, as all movement does.</summary>
    internal Wait MapSeconds(float seconds) => Wait.Until(() => (seconds -= Map!.FrameTime) <= 0);

    internal void SayTooFar(float km)
    {
        if (!isBot)
            UIPopupController.ShowToast(string.Format(_tooFarCantRoute[World.GameData.gameLanguage], (int)km), 3);
    }

    /// <summary>Lets the player hear that the army sets out.</summary>
    protected void OnSetOut()
    {
        if (_otherHalf is { } other)
            _otherHalf = other._otherHalf = null;
        if (!isBot && Dominant is { } unit)
            ClientMusicPlayer.PlayMoveSound(unit.ArmyUnitType, unit.unitPeriod);
    }

    /// <summary>Into a neighbour that he is at war with, the player marches without a question.</summary>
    private bool IsAtWarBeyondBorder(int country) =>
        Country.diplomaticReletions.IsWarWith(country) && Map!.GetCountry(CountryIndex)!.neighbours.Contains(country);

    /// <summary>The first country on the way that the army may not enter.</summary>
    private MapCountry? FindBarrier(Route route)
    {
        var standsIn = Province?.countryIndex;
        foreach (var province in route.Provinces)
        {
            var country = Map!.Provinces[province].countryIndex;
            if (country != CountryIndex && country != standsIn && !MayEnter(country))
                return Map.GetCountry(country);
        }
        return null;
    }

    private bool MayEnter(int country) => Country.diplomaticReletions.IsAllianceWith(country) || Country.diplomaticReletions.IsWarWith(country);

    private void AskForWar(MapCountry country)
    {
        var language = World.GameData.gameLanguage;
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_warTitleQuastion[language], string.Format(_warQuastionString[language], Texts.Name(country.name)))
        {
            AcceptAction = () => World.Diplomacy.DeclareWar(CountryIndex, country.Index),
        });
    }

    /// <summary>To the first neighbouring province of its own, else to wherever the country still holds land.</summary>
    private void Escape()
    {
        if (isBot && Country.isRebel)
        {
            DestroyArmy();
            return;
        }
        var near = armyTypeId == ArmyTypeId.Land ? Province?.neighbours.Select(index => Map!.Provinces[index]).FirstOrDefault(IsOwn) : null;
        if ((near ?? Country.provinces.FirstOrDefault(province => !province.ProvinceOccupation.isOccupied)) is { } refuge)
            MoveTankWithPathFinding(refuge.Index, refuge.Centre);
        else if (isBot)
            DestroyArmy();
    }

    private bool IsOwn(Province province) => province.countryIndex == CountryIndex;
}
