using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Menu;

// The premium gold: its wallet, and what an empty one means for the government.
public sealed partial class GameData
{
    /// <summary>Holds the word under which an old version enciphered its gold; only players who come from there have one.</summary>
    private const string LegacyPassphraseKey = "LegacyPassphrase";

    private const float LowGold = 1;

    /// <summary>What is less comes without a show.</summary>
    private const float LeastGiftToShow = 10;

    private static readonly LocalizedText _lowGoldBudgetWarning = new("gold.lowBudget");
    private static readonly LocalizedText _officialsLeaveString = new("gold.officialsLeave");

    private readonly WalletService _walletService = new();
    private readonly DebouncedSaveScheduler _saveScheduler;
    private bool _isNeedFireGov;

    public float Gold => _walletService.Gold;

    public EventList<float> OnGoldChanged { get; } = new();

    public void ChangeGold(float count, bool addOrMinus)
    {
        var isAdded = count < 0 ? !addOrMinus : addOrMinus;
        var amount = Math.Abs(count);
        if (isAdded)
            _walletService.AddGold(amount);
        else if (!TrySpendGold(amount))
            return;
        if (isAdded && amount >= LeastGiftToShow)
            CoinCollector.SpawnCoin((int)amount);
        OnGoldChanged.Raise(Gold);
        _saveScheduler.Schedule();
    }

    public void SaveGold() => _saveScheduler.SaveNow();

    private static float ReadLegacyGold()
    {
        var word = Preferences.GetString(LegacyPassphraseKey);
        var amount = word.Length > 0 ? new SacureResourceValue(word).Value : 0;
        Log.Info($"legacyGold {amount}");
        return amount;
    }

    private bool TrySpendGold(float amount)
    {
        var isSpent = _walletService.TrySpendGold(amount);
        if (!isSpent)
            Log.Warning("No gold");
        WarnOfLowGold();
        return isSpent;
    }

    /// <summary>Ministers who are paid in gold leave at the second warning: the first only says so.</summary>
    private void WarnOfLowGold()
    {
        if (Gold > LowGold || _mapGameController?.government is not { } government || government.GetAllSalarySpend(CurrencyType.Gold) == 0)
            return;
        var (text, accept) = _isNeedFireGov ? (_officialsLeaveString, government.FireGoldMinisters) : (_lowGoldBudgetWarning, (Action?)null);
        _isNeedFireGov = !_isNeedFireGov;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info(text[gameLanguage]) with { AcceptAction = accept });
    }

    private void SaveWallet()
    {
        _walletService.SaveImmediate();
        WalletCloudBackup.Backup(_walletService, _saveLoadService);
    }
}
