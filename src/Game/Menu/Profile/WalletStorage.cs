using Kestrava.Engine;

namespace Kestrava.Game.Menu;

public sealed class WalletSaveData
{
    public int version = 1;

    /// <summary>In hundredths.</summary>
    public long goldUnits;

    /// <summary>In seconds since 1970.</summary>
    public long lastSaveUtc;

    /// <summary>The number of the last purchase that has brought gold.</summary>
    public long lastPurchase;

    /// <summary>All that was ever spent in games on the map, in hundredths.</summary>
    public long spentUnits;

    /// <summary>As much of it is spent for good, whatever the saved games tell.</summary>
    public long settledUnits;
}

/// <summary>The file of the wallet, with the content before the last save as its backup.</summary>
public static class WalletStorage
{
    private static string Dir => Path.Combine(Folders.Persistent, "Wallet");

    private static string Main => Path.Combine(Dir, "wallet.json");

    private static string Bak => Path.Combine(Dir, "wallet.bak");

    public static WalletSaveData? Load() => LoadFrom(Main);

    public static WalletSaveData? LoadBackup() => LoadFrom(Bak);

    public static void Save(WalletSaveData data)
    {
        // A broken file must never take the place of the good backup.
        if (Load() is not null)
            File.Copy(Main, Bak, overwrite: true);
        else
            SafeFile.SetAside(Main);
        SafeFile.Write(Main, PlainJson.Write(data));
    }

    /// <summary>The record, or nothing when the file is missing, broken or holds an impossible amount.</summary>
    private static WalletSaveData? LoadFrom(string path) =>
        RecordFile.Read<WalletSaveData>(path) is { } data && WalletService.IsValid(data.goldUnits) ? data : null;
}
