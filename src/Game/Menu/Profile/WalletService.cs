using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>The premium gold, counted exactly, in hundredths.</summary>
public sealed class WalletService
{
    private const long MostUnits = 100_000_000_000;

    public long GoldUnits { get; private set; }

    public float Gold => GoldUnits / 100f;

    public static bool IsValid(long units) => units is >= 0 and <= MostUnits;

    /// <summary>Takes the amount from the file, else from its backup, else the given one.</summary>
    public void Init(float legacyGold)
    {
        if (WalletStorage.Load() is { } stored)
        {
            GoldUnits = stored.goldUnits;
            return;
        }
        GoldUnits = WalletStorage.LoadBackup()?.goldUnits ?? Clamp(ToUnits(legacyGold));
        SaveImmediate();
    }

    public void AddGold(float amount) => GoldUnits = Clamp(GoldUnits + ToUnits(amount));

    /// <summary>Spends the whole amount or nothing.</summary>
    public bool TrySpendGold(float amount)
    {
        var units = ToUnits(amount);
        if (!float.IsFinite(amount) || units < 0 || units > GoldUnits)
            return false;
        GoldUnits -= units;
        return true;
    }

    public void SaveImmediate()
    {
        try
        {
            WalletStorage.Save(new WalletSaveData { goldUnits = GoldUnits, lastSaveUtc = Clock.UtcNow.ToUnixTimeSeconds() });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The wallet could not be written: {exception.Message}");
        }
    }

    // Held to the bounds before anything is added, so that no sum can overflow; what is no number counts as nothing.
    private static long ToUnits(float amount) =>
        float.IsFinite(amount) ? (long)Math.Clamp((double)MathF.Round(amount * 100, MidpointRounding.ToEven), -MostUnits, MostUnits) : 0;

    private static long Clamp(long units) => Math.Clamp(units, 0, MostUnits);
}
