using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>The player: name, rank, wallet and choices, kept across games.</summary>
public interface IGameData : IService
{
    /// <summary>The number of the language the player reads.</summary>
    int gameLanguage { get; }

    /// <summary>The period of the game that is played or being set up.</summary>
    PeriodType selectedPeriodType { get; set; }
}
