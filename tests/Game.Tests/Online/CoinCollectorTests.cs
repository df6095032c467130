using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Online;

public sealed class CoinCollectorTests : GameTest
{
    private static CoinCollector Purse => CoinCollector.Instance!;

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-4, 0)]
    [InlineData(9.99f, 0)]
    [InlineData(10, 10)]
    [InlineData(1000, 20)]
    public void Gold_that_comes_flies_up_and_frees_its_pieces_for_the_next(float gold, int pieces)
    {
        StartToMenu();
        SetGold(10);
        Run(2);
        Get<IGameData>().ChangeGold(gold, addOrMinus: true);
        Assert.Equal(pieces, Purse.Coins.Count(piece => piece.IsFlying));

        // What still flies cannot be sent again, and money waits for no gold.
        CoinCollector.SpawnCoin(15);
        CoinCollector.SpawnMoney(3);
        Assert.Equal(Math.Min(pieces + 15, 20), Purse.Coins.Count(piece => piece.IsFlying));
        Assert.Equal(3, Purse.Notes.Count(piece => piece.IsFlying));
        Run(2);
        Assert.DoesNotContain(Purse.Coins.Concat(Purse.Notes), piece => piece.IsFlying);
    }
}
