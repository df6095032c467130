using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu.Profile;

namespace Kestrava.Game.Menu;

// The premium gold: its wallet, and what an empty one means for the government.
public sealed partial class GameData
{
    /// <summary>Holds the word under which an old version enciphered its gold; only players who come from there have one.</summary>
    private const string LegacyPassphraseKey = "LegacyPassphrase";

    private readonly WalletService _walletService = new();
    private readonly DebouncedSaveScheduler _saveScheduler;

    public float Gold => _walletService.Gold;

    public EventList<float> OnGoldChanged { get; } = new();

    public void ChangeGold(float count, bool addOrMinus)
    {
        var isAdded = count < 0 ? !addOrMinus : addOrMinus;
        var amount = Math.Abs(count);
        if (isAdded)
        {
            _walletService.AddGold(amount);
        }
        else if (!_walletService.TrySpendGold(amount))
        {
            Log.Warning("No gold");
            return;
        }
        OnGoldChanged.Raise(Gold);
        _saveScheduler.Schedule();
    }

    private static float ReadLegacyGold()
    {
        var word = Preferences.GetString(LegacyPassphraseKey);
        var amount = word.Length > 0 ? new SacureResourceValue(word).Value : 0;
        Log.Info($"legacyGold {amount}");
        return amount;
    }

    private void SaveWallet()
    {
        _walletService.SaveImmediate();
        WalletCloudBackup.Backup(_walletService, _saveLoadService);
    }
}
