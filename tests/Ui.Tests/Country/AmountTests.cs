/*
 * Pins how figures become text: budget amounts, parts of a total, unit upkeep and people. Ties go
 * to the even digit, so 2.25 gives 2.2.
 */
using Kestrava.Game.Core;
using Kestrava.Ui.Country;

namespace Kestrava.Ui.Tests.Country;

public sealed class AmountTests
{
    [Theory]
    [InlineData(9.96f, "10")]
    [InlineData(10.96f, "10")]
    [InlineData(2.25f, "2.2")]
    [InlineData(0.1f, "0.1")]
    [InlineData(-3.456f, "-3.46")]
    [InlineData(float.NaN, "0")]
    public void The_smaller_an_amount_the_more_of_it_is_shown(float amount, string text) =>
        Assert.Equal(text, new BudgetLine(Figures.Budget(amount), 0).Text);

    /// <summary>
    /// The parts as shown must give the total as shown: 20.5 + 8 - 4.5 = 24. Three times 0.04 would
    /// each round to 0, so the first part takes the missing 0.1.
    /// </summary>
    [Theory]
    [InlineData(24.0f, 20.55f, 7.95f, -4.5f, "20.5 8 -4.5")]
    [InlineData(0.1f, 0.04f, 0.04f, 0.04f, "0.1 0 0")]
    public void Parts_add_up_to_their_total_as_they_are_read(float total, float first, float second, float third, string texts) =>
        Assert.Equal(texts, string.Join(' ', Figures.RoundTogether(total, [first, second, third], 1).Select(Figures.Short)));

    /// <summary>
    /// 0.0084 would read 0.01 with two decimals; larger amounts keep two, with 1.255 and 1.245 both
    /// going to the even digit.
    /// </summary>
    [Theory]
    [InlineData(0.0084f, "0.008")]
    [InlineData(1.255f, "1.26")]
    [InlineData(1.245f, "1.24")]
    public void Small_upkeep_keeps_a_third_decimal(float maintenance, string text) => Assert.Equal(text, UnitFigures.WriteMaintenance(maintenance));

    /// <summary>
    /// The input is in thousands: 2500 is 2.5 million, and zeros at the end are dropped.
    /// </summary>
    [Theory]
    [InlineData(12345.678f, "12.346m")]
    [InlineData(2500, "2.5m")]
    [InlineData(1234.5f, "1.234m")]
    public void People_of_a_province_are_counted_in_millions(float thousands, string text) => Assert.Equal(text, Figures.People(thousands));
}
