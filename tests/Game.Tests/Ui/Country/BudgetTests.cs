/*
 * Pins how budget amounts are rounded before a BudgetLine writes them.
 */
using Kestrava.Game.Ui.Country.PlayerCountry;

namespace Kestrava.Game.Tests.Ui.Country;

public sealed class BudgetTests
{
    /// <summary>
    /// 9.96 rounds up to 10 while 10.96 is cut to 10, and NaN reads as 0.
    /// </summary>
    [Theory]
    [InlineData(9.96f, "10")]
    [InlineData(10.96f, "10")]
    [InlineData(2.25f, "2.2")]
    [InlineData(0.1f, "0.1")]
    [InlineData(-3.456f, "-3.46")]
    [InlineData(float.NaN, "0")]
    public void The_smaller_an_amount_the_more_of_it_is_shown(float amount, string text) =>
        Assert.Equal(text, new BudgetLine(BudgetFigures.Shown(amount), 0).Text);
}
