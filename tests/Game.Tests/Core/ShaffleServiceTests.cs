/*
 * Shuffles three letters 6000 times and counts the resulting orders, to catch a shuffle that
 * favours some.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Core;

public sealed class ShaffleServiceTests : GameTest
{
    [Fact]
    public void Every_order_comes_up_about_equally_often()
    {
        const int Shuffles = 6000;
        var orders = Enumerable.Range(0, Shuffles)
            .Select(_ =>
            {
                var list = new List<char> { 'a', 'b', 'c' };
                ShaffleService.Shuffle(list);
                return string.Concat(list);
            })
            .CountBy(order => order)
            .ToDictionary();

        Assert.Equal(6, orders.Count);
        // Six orders share 6000 shuffles, about 1000 each; 850 to 1150 is some five standard
        // deviations either way, so chance hardly ever fails this.
        Assert.All(orders.Values, count => Assert.InRange(count, Shuffles / 6 * 0.85, Shuffles / 6 * 1.15));
    }
}
