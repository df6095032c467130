namespace Kestrava.Game.Diplomacy;

public enum OrganizationType
{
    MilitaryDefensive,
    PoliticalForum,
    RegionalUnion,
    IdeologicalBloc,
}

public enum OrganizationMemberRole
{
    Leader,
    MajorMember,
    Member,
    Candidate,
    Suspended,
}

/// <summary>What members vote on. Saves hold the numbers.</summary>
public enum OrganizationResolutionType
{
    None = 0,
    InviteMember = 1,
    AcceptCandidate = 2,
    SuspendMember = 3,
    ExpelMember = 4,
    ChangeLeader = 5,
    DefensiveWarSupport = 20,
    MilitaryAid = 21,
    JointDefenseDeclaration = 22,
    CondemnAggressor = 40,
    Sanctions = 41,
    PeaceConference = 42,
    PeacekeepingMission = 43,
    FinancialAid = 60,
    HumanitarianAid = 61,
    IncreaseIntegration = 80,
    OrganizationReform = 81,
}

/// <summary>All international organisations as saves keep them.</summary>
public sealed class OrganizationData
{
    public int nextOrganizationId = 1;
    public int nextResolutionId = 1;
    public List<InternationalOrganizationData>? organizations = [];
}

public sealed class InternationalOrganizationData
{
    public int id;
    public string? name;
    public OrganizationType type;
    public int leaderCountryIndex;
    public float cohesion01 = 0.6f;
    public float legitimacy01 = 0.6f;
    public float treasuryMoney;
    public float treasuryGold;
    public int createdMonth;
    public List<OrganizationMemberData>? members = [];
    public List<OrganizationResolutionData>? activeResolutions = [];
    public List<OrganizationMemoryEventData>? memoryEvents = [];
}

public sealed class OrganizationMemberData
{
    public int countryIndex;
    public OrganizationMemberRole role;
    public float influence01 = 0.1f;
    public float loyalty01 = 0.5f;
    public float contribution01 = 0.5f;
    public int joinedMonth;
    public int lastFeePaidMonth;
    public int lastRewardMonth;
}

public sealed class OrganizationResolutionData
{
    public int id;
    public OrganizationResolutionType type;
    public int initiatorCountryIndex;
    public int targetCountryIndex;
    public int startMonth;
    public int endMonth;
    public float votesFor;
    public float votesAgainst;
    public bool isFinished;
    public bool isAccepted;
    public float diplomaticInfluenceSpentByInitiator;
}

public sealed class OrganizationMemoryEventData
{
    public int month;
    public int countryIndex;
    public OrganizationResolutionType resolutionType;
    public float impactOnCohesion;
    public float impactOnLegitimacy;
    public string? description;
}

/// <summary>A membership as the country itself knows it. Not saved: it follows from the organisations.</summary>
public sealed class CountryOrganizationMembershipData
{
    public int organizationId;
    public OrganizationMemberRole role;
    public float loyalty01;
    public float influence01;
    public int joinedMonth;
}
