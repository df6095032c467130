using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>Tells in which region the player is. The game asks nobody about him, so it does not know.</summary>
public static class GeolocationService
{
    /// <param name="callback">Is the player in the European Union, and is he in the United States?</param>
    public static IEnumerator<Wait> GetUserRegion(Action<bool, bool>? callback)
    {
        callback?.Invoke(false, false);
        yield break;
    }
}
