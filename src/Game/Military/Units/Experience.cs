namespace Kestrava.Game.Military;

/// <summary>What armies and generals learn. The whole part is the number of their stars.</summary>
public static class Experience
{
    public const int MaxStars = 5;

    // Gained with each point of merit, below and from two stars on
    private const float BigXPCoef = 0.001f;
    private const float SmallXPCoef = 0.0005f;
    private const float StarsOfSmallSteps = 2;

    public static int GetStars(float experience) => Math.Min((int)experience, MaxStars);

    /// <summary>The experience after a success.</summary>
    public static float Add(float experience, float merit) =>
        experience + merit * (experience < StarsOfSmallSteps ? BigXPCoef : SmallXPCoef);
}
