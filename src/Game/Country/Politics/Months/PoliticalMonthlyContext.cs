namespace Kestrava.Game.Country;

/// <summary>
/// What a month brings to the politics of a country. A negative loyalty of the army, weariness or control by the
/// intelligence means that nobody knows: the government works it out.
/// </summary>
public record struct PoliticalMonthlyContext
{
    public int year;
    public int month;
    public float stability01;
    public float economyStress01;
    public float armyLoyalty01;
    public float warWeariness01;
    public float intelligenceControl01;
    public float corruption01;
    public float internalRisk01;
    public float externalThreat01;
    public bool isWar;
    public int warMonths;

    public readonly GameMonth Date => new(year, month);
}
