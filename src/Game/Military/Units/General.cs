using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>A commander who leads an army or waits in headquarters.</summary>
public sealed class General
{
    private const int MostStarsOfNewcomer = 3;
    private const int PricePerStar = 10;

    public PersonStatus genegalBehaviour { get; set; }

    public string name { get; init; } = "";

    public int price { get; init; } = 1;

    /// <summary>Its whole part is the number of stars.</summary>
    public float experience { get; set; } = 1;

    /// <summary>The key of the portrait.</summary>
    public string idImage { get; init; } = "";

    /// <summary>The army that he commands.</summary>
    public ArmyBase? generalArmy { get; private set; }

    /// <summary>Somebody new, who has one to three stars.</summary>
    public static General Recruit(IStaticDataService staticData, CountryConfig country)
    {
        var identity = staticData.GeneratePersonIdentity(country, MinistryType.DefenceMinistry);
        var stars = Dice.Rules.Range(1, MostStarsOfNewcomer + 1);
        return new General { name = identity.firstName, idImage = identity.imageId, price = PricePerStar * stars, experience = stars };
    }

    public void SetInArmy(ArmyBase armyBase)
    {
        generalArmy = armyBase;
        genegalBehaviour = PersonStatus.Assigned;
    }

    public void SendToHeadquater()
    {
        generalArmy?.Country.army.AddGeneral(this);
        SetEmpty();
    }

    public void SetEmpty()
    {
        generalArmy = null;
        genegalBehaviour = PersonStatus.Default;
    }

    public void AddExperiance(float addExperienceValue) => experience = Experience.Add(experience, addExperienceValue);

    public int GetStarsCount() => Experience.GetStars(experience);
}
