namespace Kestrava.Game.Country;

/// <summary>The research of a country as saves hold it.</summary>
public sealed class TechTreeData
{
    public float researchTechTimeCoef;
    public int researchedTechologiesCount;
    public List<int> researchedTechIds = [];

    public List<ResearchingTechData> researchingTechs = [];
}

/// <summary>A research under way.</summary>
public sealed class ResearchingTechData
{
    public int techId;

    /// <summary>The days that have passed, and those that it takes.</summary>
    public int day;
    public int days;
}
