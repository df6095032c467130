/*
 * Loads the saved coins, opens the static Bank over them, and then turns key presses into payments
 * through it.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Opens the bank: the A key pays in, the S key draws out.</summary>
public sealed class ArchTester : Behaviour
{
    private const int Income = 5;
    private const int Expense = 10;

    protected override void OnStarted()
    {
        var repository = new BankRepository();
        repository.Initialize();
        // This must come before any use of Bank, which throws until an interactor has registered,
        // and after the load, so that the saved sum counts.
        new BankInteractor(repository).Initialize();
    }

    protected override void EachFrame()
    {
        if (Field.Current.IsKeyPressed('A'))
        {
            Bank.AddCoins(this, Income);
            Log.Info($"{Bank.coins}");
        }
        if (Field.Current.IsKeyPressed('S'))
        {
            Bank.SpendCoins(this, Expense);
            Log.Info($"{Bank.coins}");
        }
    }
}
