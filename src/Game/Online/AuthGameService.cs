using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Online;

public sealed class AuthGameService(ISaveLoadService saveLoadService) : IAuthGameService
{
    private const string UserIdKey = "UserId";

    public void AnonymousLogin() => saveLoadService.LoadUserDataFromDB(new User(StoredUserId() ?? NewUserId()));

    private static string? StoredUserId() => Guid.TryParse(Preferences.GetString(UserIdKey), out var id) ? id.ToString("N") : null;

    private static string NewUserId()
    {
        var id = Guid.NewGuid().ToString("N");
        Preferences.SetString(UserIdKey, id);
        Preferences.Flush();
        Log.Info($"AuthGameService: Anonymous user created: {id}");
        return id;
    }
}
