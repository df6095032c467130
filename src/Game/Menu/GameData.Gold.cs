using Kestrava.Engine;
using Kestrava.Game.Menu.Profile;

namespace Kestrava.Game.Menu;

// The premium gold: its wallet, and what an empty one means for the government.
public sealed partial class GameData
{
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

    private void SaveWallet() => _walletService.SaveImmediate();

    private static float ReadLegacyGold() => 0;

    private static void KeepLegacyGold()
    {
    }
}
