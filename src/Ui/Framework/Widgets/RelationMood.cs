namespace Kestrava.Ui.Framework;

/// <summary>What the relation of two countries comes to, as the colour of its badge tells.</summary>
public enum RelationMood
{
    Bad,
    Fair,
    Good,
}

public static class RelationMoods
{
    private const float Fair = 100;
    private const float Good = 151;

    public static RelationMood Of(float relationIndex) => relationIndex switch
    {
        >= Good => RelationMood.Good,
        >= Fair => RelationMood.Fair,
        _ => RelationMood.Bad,
    };
}
