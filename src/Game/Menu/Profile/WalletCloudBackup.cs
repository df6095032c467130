using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Menu;

/// <summary>What the database holds of a wallet.</summary>
public sealed class WalletCloudData
{
    /// <summary>In hundredths.</summary>
    public long goldUnits;

    /// <summary>In seconds since 1970.</summary>
    public long updatedUtc;
}

public static class WalletCloudBackup
{
    /// <summary>Copies the amount to the player's place in the database; a guest has none.</summary>
    public static void Backup(WalletService wallet, ISaveLoadService? saveLoadService)
    {
        if (saveLoadService is { User: { } user })
            saveLoadService.dbReference.Write($"wallet/{user.UserId}", new WalletCloudData { goldUnits = wallet.GoldUnits, updatedUtc = Clock.UtcNow.ToUnixTimeSeconds() });
    }
}
