using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>All that the rules ask of what the player sees. What merely has changed, they tell by events instead.</summary>
public interface IScreen : IService
{
    /// <summary>Makes the ground for the windows of a scene. They go with it.</summary>
    void CreateRoot(LoadingCurtain curtain, bool isMenu = false);

    /// <param name="isAfterBattle">The player comes from a battle, and finds himself where he has begun it.</param>
    void CreateMenuWindows(bool isAfterBattle);

    void CreateMapWindows();

    void CreateBattleWindows();

    /// <summary>Gives the player the main screen and the map to click on.</summary>
    void Begin(MapGameController player);

    void End();

    /// <summary>Hides what belongs to the map during a battle.</summary>
    void ShowMap(bool isShown);

    /// <summary>The calendar advances only while its clock is open.</summary>
    void OpenClock();

    void CloseClock();

    /// <summary>Holds time until the player has dealt with something.</summary>
    void Pause();

    /// <summary>Lets time go on, unless the player himself has stopped it.</summary>
    void TimeOn();

    /// <param name="isForMoney">The player lacks money, which the store of a running game gives for gold.</param>
    void OpenShop(bool isForMoney = false);

    /// <summary>Leads whoever lacks gold to the store, or to a break if he has no badges for it.</summary>
    void OfferGold();

    /// <summary>From the store of the menu to the battles that bring badges.</summary>
    void OpenBattles();

    /// <summary>Asks a new player which language he reads.</summary>
    void AskForLanguage();

    /// <summary>Shows a new player the countries that he could lead.</summary>
    void OpenCountryList();

    /// <summary>Lets the army wait for the player's order.</summary>
    void Select(ArmyBase army);

    /// <summary>Opens the diplomacy with another country.</summary>
    void MeetWith(ICountry country);
}
