using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>The whole world lies open to the player, so there is nothing to clear away.</summary>
public interface IFogOfWarService : IService
{
    /// <summary>The player has an embassy in the country now.</summary>
    void CleanFogOfWarInCountry(int countryIndex);
}

public sealed class FogOfWarService : IFogOfWarService
{
    public void CleanFogOfWarInCountry(int countryIndex)
    {
    }
}
