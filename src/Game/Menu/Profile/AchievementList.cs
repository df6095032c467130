namespace Kestrava.Game.Menu;

/// <summary>The best prestige reached with a country in a period.</summary>
public sealed class CountryAchievement
{
    public string countryName = "";

    /// <summary>The number of the <see cref="Core.PeriodType"/>.</summary>
    public int period;
    public float prestigeScore;
}

public sealed class AchievementList
{
    public List<CountryAchievement> countriesAchievementsList = [];

    public CountryAchievement? Find(string countryName, int period) =>
        countriesAchievementsList.Find(known => known.countryName == countryName && known.period == period);

    /// <summary>Takes the score if there is none or a lower one yet.</summary>
    public void Keep(string countryName, int period, float prestigeScore)
    {
        if (Find(countryName, period) is { } known)
            known.prestigeScore = Math.Max(known.prestigeScore, prestigeScore);
        else
            countriesAchievementsList.Add(new CountryAchievement { countryName = countryName, period = period, prestigeScore = prestigeScore });
    }
}
