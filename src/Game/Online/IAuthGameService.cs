using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>Whoever is signed in. The id names the player's records in the database.</summary>
public sealed record User(string UserId);

public interface IAuthGameService : IService
{
    /// <summary>Signs in the player of this machine and loads the profile; the first time, both are made.</summary>
    void AnonymousLogin();
}
