/*
 * Holds a government in plain fields for saving. CollectData copies the form, the four posts, the
 * political state, the past ministers and the candidates out of a Government, turning each person
 * into a PersonSaveData. On loading, Government.InitFormSave reads the record back, with ToPerson
 * rebuilding the people. Lists and arrays are copied in both directions, so later changes to those
 * of the running game do not reach the record.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>A government as saves hold it.</summary>
public sealed class GovernmentSaveData
{
    public GovernmentType governmentType;
    public MinistrySaveData? headOfState;
    public MinistrySaveData? defenceOfMinistry;
    public MinistrySaveData? financeOfMinistry;
    public MinistrySaveData? headOfIntelligence;
    /// <summary>
    /// If it is null on loading, the government starts with a new political state, and the rule of
    /// its leader begins at the current month.
    /// </summary>
    public PoliticalSystemState? politicalSystem;
    /// <summary>
    /// Ids only. Loading adds to them the id of each restored minister who is not generated.
    /// </summary>
    public List<string> pastMinisters = [];

    /// <summary>Those among whom the player can choose. Other countries look for new people.</summary>
    public List<PersonSaveData> candidates = [];

    public void CollectData(Government? government)
    {
        // Without a government the record keeps what it holds, which for a new one is the field
        // defaults and empty lists.
        if (government is null)
            return;
        governmentType = government.governmentType;
        headOfState = MinistrySaveData.Create(government.headOfState);
        defenceOfMinistry = MinistrySaveData.Create(government.defenceOfMinistry);
        financeOfMinistry = MinistrySaveData.Create(government.financeOfMinistry);
        headOfIntelligence = MinistrySaveData.Create(government.headOfIntelligence);
        // A clone, so the months played after saving do not alter the record.
        politicalSystem = government.CreatePoliticalSystemSaveData();
        pastMinisters = [.. government.PastMinisters];
        candidates = [.. government.Choice.Select(person => new PersonSaveData(person))];
    }
}

public sealed class MinistrySaveData
{
    /// <summary>
    /// Loading fills the posts by which field of the government record they stand in, not by this
    /// value. For candidates it is different: the ministryType of the person picks the list they
    /// join.
    /// </summary>
    public MinistryType ministryType;
    public PersonSaveData? minister;

    /// <summary>Nothing for an empty post.</summary>
    public static MinistrySaveData? Create(Ministry ministry) =>
        ministry.IsMinister ? new() { ministryType = ministry.ministryType, minister = new PersonSaveData(ministry.minister) } : null;
}

/// <summary>A politician as saves hold them.</summary>
public sealed class PersonSaveData
{
    public int version = 2;
    public string id = "";
    public string countryName = "";
    public string name = "";
    public string idImage = "";
    public MinistryType ministryType;
    public PersonStatus personBehaviour;
    public PersonReputation politicReputation;
    public PeriodType periodType;
    /// <summary>
    /// A birth year of 0 stands for unknown; loading then draws one some decades before the current
    /// year.
    /// </summary>
    public PersonBio bio;
    public LeaderTraitType[] visibleTraits = [];
    public LeaderTraitType[] hiddenTraits = [];
    public LeaderBehaviorProfileType leaderTraits;
    public PersonTier personTier;
    public CurrencyType currenceMaintancePerMonth;
    public float maintancePerMonth;
    /// <summary>
    /// A minister for whom this is false is counted among the past ministers on loading.
    /// </summary>
    public bool isGenerated;
    public bool isPremium;
    public bool isShopPremium;
    public ModificatorElement[] modificatorElements = [];

    /// <summary>
    /// Leaves the id empty, so a record made this way is not valid until it is filled.
    /// </summary>
    public PersonSaveData()
    {
    }

    /// <summary>
    /// Has to match ToPerson field by field: a value left out of either one is lost between saving
    /// and loading. Three names differ from the person's: personBehaviour holds status, periodType
    /// holds period, and politicReputation keeps its name but has the type PersonReputation.
    /// </summary>
    public PersonSaveData(PoliticPerson person)
    {
        id = person.id;
        countryName = person.countryName;
        name = person.name;
        idImage = person.idImage;
        ministryType = person.ministryType;
        personBehaviour = person.status;
        politicReputation = person.politicReputation;
        periodType = person.period;
        bio = person.bio;
        // The spread makes a new array, so the record does not share its list of traits with the
        // living person.
        visibleTraits = [.. person.visibleTraits];
        hiddenTraits = [.. person.hiddenTraits];
        leaderTraits = person.leaderTraits;
        personTier = person.personTier;
        currenceMaintancePerMonth = person.currenceMaintancePerMonth;
        maintancePerMonth = person.maintancePerMonth;
        isGenerated = person.isGenerated;
        isPremium = person.isPremium;
        isShopPremium = person.isShopPremium;
        modificatorElements = [.. person.modificatorElements];
    }

    /// <summary>False for the empty record that stands for an empty post.</summary>
    public bool IsValid => id.Length > 0;

    /// <summary>
    /// Builds a new person at each call. The result may still lack a birth year, which
    /// Government.ConvertSaveDataToPerson completes along with the leader traits, so loading goes
    /// through that method.
    /// </summary>
    public PoliticPerson ToPerson() => new()
    {
        id = id,
        countryName = countryName,
        name = name,
        idImage = idImage,
        ministryType = ministryType,
        status = personBehaviour,
        politicReputation = politicReputation,
        period = periodType,
        bio = bio,
        visibleTraits = [.. visibleTraits],
        hiddenTraits = [.. hiddenTraits],
        leaderTraits = leaderTraits,
        personTier = personTier,
        currenceMaintancePerMonth = currenceMaintancePerMonth,
        maintancePerMonth = maintancePerMonth,
        isGenerated = isGenerated,
        isPremium = isPremium,
        isShopPremium = isShopPremium,
        modificatorElements = [.. modificatorElements],
    };
}
