/*
 * Accepts only real calendar dates, testing ranges first because DaysInMonth throws outside them.
 */
namespace Kestrava.Game.Tools;

internal static class DateRules
{
    public static bool IsDate(int day, int month, int year) =>
        year is > 0 and < 10000 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month);
}
