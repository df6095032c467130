/*
 * Changes the coins of a repository and saves after each change; Initialize registers the
 * interactor with Bank, which forwards its calls here.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>What can be done with what a repository holds.</summary>
public abstract class Interactor
{
    public virtual void Initialize()
    {
    }
}

public sealed class BankInteractor(BankRepository repository) : Interactor
{
    public int Coins => repository.coins;

    public override void Initialize() => Bank.Initialize(this);

    public void AddCoins(object sender, int value)
    {
        repository.coins += value;
        repository.Save();
        Log.Info($"{repository.coins}");
    }

    /// <summary>
    /// A negative payment, saved and logged likewise: 5 coins less 10 leaves -5.
    /// </summary>
    public void SpendCoins(object sender, int value) => AddCoins(sender, -value);
}
