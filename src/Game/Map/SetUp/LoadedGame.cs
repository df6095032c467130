using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>Sets a saved game up, in steps between which the curtain can move.</summary>
internal sealed class LoadedGame(MapGameController player, LoadingCurtain curtain)
{
    public IEnumerator<Wait> SetUp(MapData saved) => throw new NotImplementedException($"{player} {curtain}");
}
