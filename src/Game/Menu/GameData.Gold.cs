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

    // The wallet itself is written with every change, and again if that failed.
    private readonly DebouncedSaveScheduler _walletBackup;
    private readonly DebouncedSaveScheduler _walletRetry;
    private bool _isNeedFireGov;

    public float Gold => _walletService.Gold;

    public EventList<float> OnGoldChanged { get; } = new();

    public long SpentGoldUnits => _walletService.SpentUnits;

    public long NextPurchase => _walletService.NextPurchase;

    private bool IsInGame => _mapGameController is { isGamePlaying: true };

    public void ChangeGold(float count, bool addOrMinus)
    {
        var isAdded = count < 0 ? !addOrMinus : addOrMinus;
        var amount = Math.Abs(count);
        if (isAdded)
            _walletService.AddGold(amount);
        else if (!TrySpendGold(amount))
            return;
        TellOfGold(isAdded ? amount : 0);
        SaveWallet();
        // The salaries of a month come as a negative income. They buy nothing.
        if (!isAdded && count > 0 && IsInGame)
            _mapGameController!.SavePurchase();
    }

    public bool ReceivePurchase(long number, float amount, float goods = 0)
    {
        if (_walletService.AddPurchase(number, amount, goods))
            TellOfGold(amount);
        return SaveWallet();
    }

    /// <summary>Lets the player see the gold, and more so if he is given much.</summary>
    private void TellOfGold(float gift)
    {
        if (gift >= LeastGiftToShow)
            CoinCollector.SpawnCoin((int)gift);
        OnGoldChanged.Raise(Gold);
    }

    private void OpenWallet()
    {
        _walletService.Init(ReadLegacyGold());
        if (!_walletService.IsUnsettled)
            return;
        _walletService.SettleAfterBreak(SaveFile.FindMostSpentGold());
        _walletService.SaveImmediate();
    }

    /// <summary>Nobody gives back what was spent in a game that was left in order.</summary>
    private void SettleGold()
    {
        if (!_walletService.IsUnsettled)
            return;
        _walletService.Settle();
        SaveWallet();
    }

    private static float ReadLegacyGold()
    {
        var word = Preferences.GetString(LegacyPassphraseKey);
        var amount = word.Length > 0 ? new SacureResourceValue(word).Value : 0;
        Log.Info($"legacyGold {amount}");
        return amount;
    }

    private bool TrySpendGold(float amount)
    {
        var isSpent = _walletService.TrySpendGold(amount, IsInGame);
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

    private bool SaveWallet()
    {
        _walletBackup.Schedule();
        var isWritten = _walletService.SaveImmediate();
        if (!isWritten)
            _walletRetry.Schedule();
        return isWritten;
    }
}
