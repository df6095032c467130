namespace Kestrava.Game.Country;

/// <summary>
/// How firmly a government sits. Saves hold the record as it is. Fields ending in 01 stay between 0 and 1; fields
/// ending in AbsMonth hold a <see cref="GameMonth.AbsMonth"/>, or -1 for none.
/// </summary>
public sealed class PoliticalSystemState
{
    public float legitimacy01 = 0.65f;
    public float publicSupport01 = 0.55f;
    public float eliteLoyalty01 = 0.6f;
    public float oppositionPower01 = 0.25f;

    /// <summary>Since when the present ruler leads; year 0 means that nobody has written it down yet.</summary>
    public int rulerStartYear;
    public int rulerStartMonth;
    public int nextElectionAbsMonth = -1;
    public int lastElectionAbsMonth = -1;

    /// <summary>The last change of leader or regime.</summary>
    public int lastTransitionAbsMonth = -1;
    public bool snapElectionQueued;
    public bool successionPending;

    // Without interruption up to now
    public int monthsAtWar;
    public int monthsAtPeace;

    /// <summary>No change of regime before this month.</summary>
    public int regimeChangeCooldownAbsMonth = -1;
    public int regimeChangesCount;

    public PoliticalSystemState Clone() => (PoliticalSystemState)MemberwiseClone();

    /// <summary>Moves the four indicators, each within its limits.</summary>
    public void Shift(float legitimacy = 0, float support = 0, float elite = 0, float opposition = 0)
    {
        legitimacy01 = Math.Clamp(legitimacy01 + legitimacy, 0, 1);
        publicSupport01 = Math.Clamp(publicSupport01 + support, 0, 1);
        eliteLoyalty01 = Math.Clamp(eliteLoyalty01 + elite, 0, 1);
        oppositionPower01 = Math.Clamp(oppositionPower01 + opposition, 0, 1);
    }

    public void StartRule(GameMonth month)
    {
        rulerStartYear = month.Year;
        rulerStartMonth = month.Month;
    }
}
