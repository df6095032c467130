using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>The way to the coins for everybody. It opens with the first interactor and stays open; the latest one counts.</summary>
public static class Bank
{
    private static BankInteractor? _interactor;

    public static EventList OnBankInitilizedEvent { get; } = new();

    public static bool IsInitialized => _interactor is not null;

    /// <exception cref="InvalidOperationException">The bank is not open yet.</exception>
    public static int coins => Interactor.Coins;

    private static BankInteractor Interactor => _interactor ?? throw new InvalidOperationException("Bank is not initialized yet");

    public static void Initialize(BankInteractor interactor)
    {
        _interactor = interactor;
        OnBankInitilizedEvent.Raise();
    }

    /// <exception cref="InvalidOperationException">The bank is not open yet.</exception>
    public static void AddCoins(object sender, int value) => Interactor.AddCoins(sender, value);

    /// <summary>Spends coins, also those that nobody has.</summary>
    /// <exception cref="InvalidOperationException">The bank is not open yet.</exception>
    public static void SpendCoins(object sender, int value) => Interactor.SpendCoins(sender, value);
}
