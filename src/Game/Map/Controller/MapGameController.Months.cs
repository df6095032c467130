namespace Kestrava.Game.Map;

/// <summary>What the player's country does when a month or a year begins.</summary>
public sealed partial class MapGameController
{
    public int CurrentMonthCounter { get; private set; }

    public int YearCounter { get; private set; }

    private void NewMonthAction()
    {
        CurrentMonthCounter++;
        if (IsWar)
            WarMonthCounter++;
        if (countryEconomy.Stability.Value < FullStability && _gameData.isRebel)
            CalculateChanceToRevolt();
        UpdateAlarms();
    }

    /// <summary>Once a year every country forgets what no longer counts.</summary>
    private void NewYearAction()
    {
        YearCounter++;
        var month = timeService.GetMonthCountFromStartGame();
        diplomaticReletions.CleanMemoryLog(month);
        foreach (var country in _countryAIService.CountryAIList)
            country.diplomaticReletions.CleanMemoryLog(month);
    }
}
