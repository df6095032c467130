using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

public sealed class GameData(IStaticDataService staticData) : IGameData
{
    public int gameLanguage { get; private set; }

    public PeriodType selectedPeriodType { get; set; }
}
