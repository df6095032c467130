using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>The premium gold, counted exactly, in hundredths.</summary>
public sealed class WalletService
{
    private const long MostUnits = 100_000_000_000;

    private WalletSaveData _data = new();

    public long GoldUnits
    {
        get => _data.goldUnits;
        private set => _data.goldUnits = value;
    }

    public float Gold => GoldUnits / 100f;

    /// <summary>The number for the next purchase that brings gold.</summary>
    public long NextPurchase => _data.lastPurchase + 1;

    /// <summary>
    /// All that was ever spent in games on the map, in hundredths. Each saved game notes it, and so tells which
    /// payments it holds the goods of.
    /// </summary>
    public long SpentUnits => _data.spentUnits;

    /// <summary>A game was broken off after payments. Saved games tell whether it was saved after them.</summary>
    public bool IsUnsettled => _data.spentUnits > _data.settledUnits;

    public static bool IsValid(long units) => units is >= 0 and <= MostUnits;

    /// <summary>Takes the amount from the file, else from its backup, else the given one.</summary>
    public void Init(float legacyGold)
    {
        if (WalletStorage.Load() is { } stored)
        {
            _data = stored;
            return;
        }
        _data = WalletStorage.LoadBackup() ?? new WalletSaveData { goldUnits = Clamp(ToUnits(legacyGold)) };
        SaveImmediate();
    }

    public void AddGold(float amount) => GoldUnits = Clamp(GoldUnits + ToUnits(amount));

    /// <summary>Adds the gold of a purchase, unless it is there already. A number below <see cref="NextPurchase"/> has been here.</summary>
    /// <param name="goods">What is worth so much gold and comes with it into the running game. It counts as spent there, and comes back as gold if it is lost.</param>
    /// <returns>Whether it was added now.</returns>
    public bool AddPurchase(long number, float amount, float goods = 0)
    {
        if (number < NextPurchase)
            return false;
        _data.lastPurchase = number;
        AddGold(amount);
        _data.spentUnits += ToUnits(goods);
        return true;
    }

    /// <summary>Spends the whole amount or nothing.</summary>
    /// <param name="isInGame">What it buys is lost with the running game, if that is broken off before it is saved.</param>
    public bool TrySpendGold(float amount, bool isInGame = false)
    {
        var units = ToUnits(amount);
        if (!float.IsFinite(amount) || units < 0 || units > GoldUnits)
            return false;
        GoldUnits -= units;
        if (isInGame)
            _data.spentUnits += units;
        return true;
    }

    /// <summary>The game was ended in order: what was spent in it is spent.</summary>
    public void Settle() => _data.settledUnits = _data.spentUnits;

    /// <summary>Gives back what was spent in a game that was broken off, if no saved game holds what it bought.</summary>
    /// <param name="savedUnits">The highest <see cref="SpentUnits"/> that a saved game has noted.</param>
    public void SettleAfterBreak(long savedUnits)
    {
        var lost = _data.spentUnits - Math.Max(savedUnits, _data.settledUnits);
        if (lost > 0)
        {
            GoldUnits = Clamp(GoldUnits + lost);
            Log.Info($"{lost / 100f} gold came back: what it had bought was not saved.");
        }
        Settle();
    }

    /// <summary>Writes the wallet. False when that fails; the amount stays in memory, and the next time tries again.</summary>
    public bool SaveImmediate()
    {
        try
        {
            _data.lastSaveUtc = Clock.UtcNow.ToUnixTimeSeconds();
            WalletStorage.Save(_data);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The wallet could not be written: {exception.Message}");
            return false;
        }
    }

    // Held to the bounds before anything is added, so that no sum can overflow; what is no number counts as nothing.
    private static long ToUnits(float amount) =>
        float.IsFinite(amount) ? (long)Math.Clamp((double)MathF.Round(amount * 100, MidpointRounding.ToEven), -MostUnits, MostUnits) : 0;

    private static long Clamp(long units) => Math.Clamp(units, 0, MostUnits);
}
