using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>Lets gold and money that the player gets fly from the middle of the screen to its top.</summary>
public sealed class CoinCollector : Singletone<CoinCollector>
{
    private const int PoolSize = 20;

    /// <summary>Over this time the pieces of one gift leave.</summary>
    private const float TotalDelay = 0.6f;

    private const float MostOffset = 50;

    /// <summary>All pieces, whether they fly or wait.</summary>
    public IReadOnlyList<FlyingPiece> Coins { get; } = MakePool();

    public IReadOnlyList<FlyingPiece> Notes { get; } = MakePool();

    public static void SpawnCoin(int amount) => Spawn(Instance?.Coins, amount);

    public static void SpawnMoney(int amount) => Spawn(Instance?.Notes, amount);

    protected override void OnFrame()
    {
        foreach (var piece in Coins.Concat(Notes))
        {
            if (piece.IsFlying)
                piece.Move(Clock.RealFrameTime);
        }
    }

    private static FlyingPiece[] MakePool() => [.. Enumerable.Range(0, PoolSize).Select(_ => new FlyingPiece())];

    private static void Spawn(IReadOnlyList<FlyingPiece>? pool, int amount)
    {
        var leaving = pool?.Where(piece => !piece.IsFlying).Take(amount).ToList() ?? [];
        for (var i = 0; i < leaving.Count; i++)
            leaving[i].Leave((PickOffset(), PickOffset()), i * TotalDelay / leaving.Count);
    }

    private static float PickOffset() => Dice.Looks.Range(-MostOffset, MostOffset);
}
