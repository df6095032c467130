/*
 * Settles which local user is playing and loads his data: by the id in the preferences, else by
 * that of a lone record, else by a new one.
 */
using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

public sealed class AuthGameService(GameServices services) : IAuthGameService
{
    private const string UserIdKey = "UserId";

    /// <summary>
    /// The lookups stop at the first id found, so a new user is made only when both give null, for
    /// instance with two records and no readable id.
    /// </summary>
    public void AnonymousLogin() => services.SaveLoad.LoadUserDataFromDB(new User(StoredUserId() ?? OnlyKnownUserId() ?? NewUserId()));

    /// <summary>
    /// Text that is no Guid gives null; any accepted form becomes 32 digits without hyphens, as
    /// NewUserId stores it.
    /// </summary>
    private static string? StoredUserId() => Guid.TryParse(Preferences.GetString(UserIdKey), out var id) ? id.ToString("N") : null;

    /// <summary>Damaged preferences cost nobody his name and rank, as long as his record is the only one here.</summary>
    private string? OnlyKnownUserId() => services.SaveLoad.dbReference.List("users") is [var id] && Guid.TryParse(id, out _) ? Remember(id) : null;

    private static string NewUserId()
    {
        var id = Remember(Guid.NewGuid().ToString("N"));
        Log.Info($"AuthGameService: Anonymous user created: {id}");
        return id;
    }

    private static string Remember(string id)
    {
        Preferences.SetString(UserIdKey, id);
        Preferences.Flush();
        return id;
    }
}
