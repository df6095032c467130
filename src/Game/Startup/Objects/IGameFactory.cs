using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>Builds what stands in the game's world: controllers, armies, markers.</summary>
public interface IGameFactory : IService
{
    /// <summary>The player's country and driver of the map scene.</summary>
    MapGameController? MapGameController { get; }

    GameStateMachine StateMachine { get; }

    MenuSceneController? MenuSceneController { get; }

    /// <summary>Forgets what belonged to the last scene.</summary>
    void Cleanup();

    MapGameController CreatePlayerCountry();

    MenuSceneController CreateMenuSceneController();

    /// <summary>Puts the sign of a building on the map. Only military buildings and effects have one.</summary>
    GameMarker? CreateMarker(Province? province, MapPoint mapPosition, BuildingConfig buildingConfig, bool isNew);

    /// <summary>Puts an army of one unit on the map. Warheads never become one.</summary>
    /// <param name="isNew">It is still being raised.</param>
    ArmyBase DropArmy(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew);

    /// <summary>Makes up a politician for a post; a premium one is better and paid in gold.</summary>
    PoliticPerson CreateRandomPoliticPerson(
        MinistryType specialization, bool isPremium, GovernmentType governmentType, int year, int month, CountryConfig country);
}
