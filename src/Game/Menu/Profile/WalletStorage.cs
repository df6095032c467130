using Kestrava.Engine;

namespace Kestrava.Game.Menu;

public sealed class WalletSaveData
{
    public int version = 1;

    /// <summary>In hundredths.</summary>
    public long goldUnits;

    /// <summary>In seconds since 1970.</summary>
    public long lastSaveUtc;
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
