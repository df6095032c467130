using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>Names each window.</summary>
public enum WindowId
{
    None = 0,
    CreateCountry = 1,
    CreateArmy = 2,
    ItemAction = 3,
    Time = 4,
    Shop = 5,
    CountrySelect = 6,
    PlayerCountryInfo = 7,
    OtherCountryInfo = 8,
    CountrySelectShortInfo = 9,
    ProposePiece = 10,
    TurnBaseGUI = 11,
    TurnBaseUnitInfo = 12,
    TurnBaseFinish = 13,
    PauseSetting = 14,
    TechTree = 15,
    ArmyInfo = 16,
    Messeges = 17,
    Diplomacy = 18,
    Province = 19,
    Task = 20,
    Scenario = 21,
    GameRegime = 22,
    GovernmentType = 23,
    Rank = 24,
    ShopMenu = 25,
    GameWiki = 26,
    LoadGame = 27,
    TurnBaseSelection = 28,
    DirectBattle = 29,
    Language = 30,
    Card = 31,
    DailyReward = 32,
    Government = 33,
    PlayerCountryStat = 34,
    PlayerCountry = 35,
    PersonInfo = 36,
    FlagSelection = 37,
    NameChange = 38,
    PlayerUltimatum = 39,
}
