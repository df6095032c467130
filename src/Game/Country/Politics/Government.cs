using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>
/// Who rules a country, in which form, and what follows from it. The player fills the four posts by hand; a computer
/// country only ever has a head of state, and always has one.
/// </summary>
public sealed partial class Government
{
    private const int StabilityLostByChange = 30;

    private GameWorld _world = null!;
    private ICountry _country = null!;

    public GovernmentType governmentType { get; private set; }

    /// <summary>How the present form of government leans.</summary>
    public GovernmentBehaviorProfile govBehaviorProfile { get; private set; }

    /// <summary>How the last head of state to take office decides.</summary>
    public LeaderBehaviorProfileType leaderTraits { get; private set; }

    private GameMonth Now => new(_world.Time.Year, _world.Time.Month);

    /// <summary>The government of a new game.</summary>
    public void Init(ICountry country, GameWorld world, GovernmentType governmentType)
    {
        Bind(country, world);
        UseGovernmentType(governmentType);
        CreateRealPoliticList();
        GenerateNewPersonList();
        politicalSystemState = new PoliticalSystemState();
        politicalSystemState.StartRule(Now);
        SyncElectionScheduleAfterGovernmentChange(Now);
        EnsureHeadOfStateExists();
        UpdateGovModificators();
    }

    /// <summary>The government of a saved game.</summary>
    public void InitFormSave(ICountry country, GameWorld world, GovernmentSaveData saved)
    {
        Bind(country, world);
        UseGovernmentType(saved.governmentType);

        // The ministers come before the list of those whom the player may still appoint, which leaves them out.
        RestoreMinisters(saved);
        CreateRealPoliticList();
        if (saved.candidates.Count == 0)
            GenerateNewPersonList();
        foreach (var candidate in saved.candidates)
            GetCandidates(candidate.ministryType).Add(ConvertSaveDataToPerson(candidate));
        politicalSystemState = saved.politicalSystem?.Clone() ?? new PoliticalSystemState();
        if (politicalSystemState.rulerStartYear < 1)
            politicalSystemState.StartRule(Now);
        SyncElectionScheduleAfterGovernmentChange(Now);
        EnsureHeadOfStateExists();
        UpdateGovModificators();
    }

    /// <summary>Whether the player may change to a form of government. Every province loses the stability that it costs, as far as it has any.</summary>
    public Permission CanChangeTo(GovernmentType type) => new(type != governmentType, [ResourceValueSimple.Of(ResourceType.Stability, StabilityLostByChange)]);

    /// <summary>Changes the form of government; who rules stays.</summary>
    /// <param name="isInit">The country is being founded, so that nobody abroad minds.</param>
    public void SetGovernmentType(GovernmentType selectedGovType, bool isInit)
    {
        var oldType = governmentType;
        UseGovernmentType(selectedGovType);
        SyncElectionScheduleAfterGovernmentChange(Now);
        if (!isInit && selectedGovType != oldType)
            _country.diplomaticReletions.ChangeGomernmentType(selectedGovType, oldType);
    }

    public PoliticalSystemState CreatePoliticalSystemSaveData() => politicalSystemState.Clone();

    private void Bind(ICountry country, GameWorld world) => (_country, _world) = (country, world);

    private void UseGovernmentType(GovernmentType type)
    {
        governmentType = type;
        govBehaviorProfile = GovernmentProfiles.Get(type);
        UpdateGovTypeModificators();
    }

    private void RestoreMinisters(GovernmentSaveData saved)
    {
        PastMinisters.UnionWith(saved.pastMinisters);
        MinistrySaveData?[] posts = [saved.headOfState, saved.defenceOfMinistry, saved.financeOfMinistry, saved.headOfIntelligence];
        for (var post = 0; post < posts.Length; post++)
        {
            if (posts[post]?.minister is not { IsValid: true } minister)
                continue;
            allMinistersList[post].Hire(ConvertSaveDataToPerson(minister));
            if (!minister.isGenerated)
                PastMinisters.Add(minister.id);
        }
        leaderTraits = headOfState.minister?.leaderTraits ?? leaderTraits;
    }

    /// <summary>Completes what older saves do not know about a person.</summary>
    private PoliticPerson ConvertSaveDataToPerson(PersonSaveData saved)
    {
        var person = saved.ToPerson();
        if (person.bio.birthYear == 0)
            person.bio.birthYear = Now.Year - Dice.Rules.Range(35, 65);
        CompleteLeaderTraits(person);
        return person;
    }
}
