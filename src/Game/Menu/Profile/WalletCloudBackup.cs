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
    /// <returns>False if that failed and is worth another try.</returns>
    public static bool Backup(WalletService wallet, ISaveLoadService? saveLoadService)
    {
        if (WhatIsMissing(saveLoadService) is { } missing)
        {
            Log.Warning($"[WalletCloudBackup] {missing}");
            return true;
        }
        var record = new WalletCloudData { goldUnits = wallet.GoldUnits, updatedUtc = Clock.UtcNow.ToUnixTimeSeconds() };
        return saveLoadService!.dbReference.Write($"wallet/{saveLoadService.User!.UserId}", record);
    }

    private static string? WhatIsMissing(ISaveLoadService? saveLoadService) => saveLoadService switch
    {
        null => "SaveLoadService is NULL",
        { User: null } => "User is NULL (not authenticated)",
        { dbReference: null } => "dbReference is NULL",
        _ => null,
    };
}
