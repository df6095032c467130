namespace Kestrava.Game.Speech;

/// <summary>The fixed places for pop-ups. Each holds one box, made once and filled anew whenever it is shown.</summary>
public enum PopUpSlot
{
    Small = 0,
    Image = 2,
    Battle = 3,
    Toast = 4,
    ResourceToast = 5,
    CenterImage = 6,
    HintImage = 7,
    LowSide = 8,
    VideoMini = 9,
    Side = 10,
    TextButton = 11,
    StarterPack = 12,
    SpecialPackOne = 13,
    BattleFinish = 15,
    Bankrupt = 16,
    AskChoice = 17,
    SpecialPackTwo = 18,
    Task = 20,
    MissionWon = 21,
    Medium = 22,
    Big = 23,
}
