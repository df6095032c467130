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
    }

    private void NewYearAction() => YearCounter++;
}
