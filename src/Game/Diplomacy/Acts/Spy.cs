using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Diplomacy;

/// <param name="Days">How long the saboteurs need.</param>
/// <param name="Succeeds">Decided when they set out, and known to nobody.</param>
public sealed record SpyOrder(SpyActionType Action, int Days, bool Succeeds);

/// <summary>Saboteurs on the map. After some days they act, unless the player finds those of another country first.</summary>
public sealed class Spy : MovingObject
{
    private const int RelationLossOfDiscovery = 10;

    private static readonly LocalizedText _spyTitleString = new("spy.title");
    private static readonly LocalizedText _spyingString = new("spy.caughtTheirs");
    private static readonly LocalizedText _spyingOurString = new("spy.caughtOurs");

    private GameWorld _world = null!;
    private ICountry _from = null!;
    private ICountry _to = null!;
    private Province _province = null!;
    private SpyOrder _order = null!;
    private int _dayCounter;

    /// <summary>A computer country has sent them to the player.</summary>
    public bool isBot => _to.IsPlayer;

    /// <summary>Puts saboteurs into a province.</summary>
    public static void Send(GameWorld world, ICountry from, ICountry to, Province province, SpyOrder order)
    {
        var spy = new SceneObject("Spy").AddComponent<Spy>();
        (spy._world, spy._from, spy._to, spy._province, spy._order) = (world, from, to, province, order);
        spy.Picture = new Sprite(SpriteCategory.UI, "icon_spy");
        spy.PlaceAt(province.Centre);
        world.Time.NewDayEvent.Add(spy.CountTime);
    }

    public SpySaveData ToSaveData() => new()
    {
        fromCountryIndex = _from.CountryIndex,
        toCountryIndex = _to.CountryIndex,
        provinceIndex = _province.Index,
        action = _order.Action,
        daysLeft = _order.Days - _dayCounter,
        succeeds = _order.Succeeds,
    };

    /// <summary>The player has caught them before their time was up.</summary>
    public void FoundSpy()
    {
        _from.diplomaticReletions.ChangeRelationBothSides(_to.CountryIndex, RelationLossOfDiscovery, false);
        TellCaught();
        ClientMusicPlayer.PlayDiplomaticPropositionAcceptSound();
        Owner.Destroy();
    }

    protected override void OnDestroyed()
    {
        _world?.Time.NewDayEvent.Remove(CountTime);
        base.OnDestroyed();
    }

    private void CountTime()
    {
        if (++_dayCounter < _order.Days)
            return;
        if (_order.Succeeds)
        {
            _world.Diplomacy.DoSpyMission(_from, _to, _order.Action, _province);
        }
        else if (isBot)
        {
            TellCaught();
        }
        else
        {
            var text = string.Format(_spyingOurString[_world.GameData.gameLanguage], Texts.Name(_to.countryConfig));
            _world.Messeges.CreateMassege(MessegeType.Spy, _from.CountryIndex, _to.CountryIndex, text, noFromCountryName: true, noToCountryName: true);
            ClientMusicPlayer.PlaySpyPoliceDenaySound();
        }
        Owner.Destroy();
    }

    private void TellCaught()
    {
        var language = _world.GameData.gameLanguage;
        var text = string.Format(_spyingString[language], Texts.Name(_from.countryConfig));
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_spyTitleString[language], text)
        {
            Informative = true,
            MessegeType = MessegeType.Spy,
            Tone = NewsTone.Good,
        });
    }
}
