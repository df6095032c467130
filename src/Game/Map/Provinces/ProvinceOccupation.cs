namespace Kestrava.Game.Map;

/// <summary>Whether a foreign army holds the province, and whose.</summary>
public sealed class ProvinceOccupation(Province province)
{
    private const float StabilityLoss = 10;
    private const float StabilityGain = 5;

    public bool isOccupied { get; private set; }

    /// <summary>-1 once the province is free again.</summary>
    public int occupaitedByCountryIndex { get; private set; }

    public void Occupated(int occupatedByCountryIndex)
    {
        occupaitedByCountryIndex = occupatedByCountryIndex;
        isOccupied = true;
        province.ChangeStability(StabilityLoss, false);
        province.ChackBuildingsAndDestroy();
    }

    /// <summary>The province was held already when the game was saved.</summary>
    public void Restore(int occupatedByCountryIndex) => (isOccupied, occupaitedByCountryIndex) = (true, occupatedByCountryIndex);

    public void UnOccupation()
    {
        isOccupied = false;
        occupaitedByCountryIndex = -1;
        province.ChangeStability(StabilityGain, true);
    }
}
