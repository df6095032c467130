using System.Reflection;
using Kestrava.Engine.Geography;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>
/// Checks whether all data fits together, beyond what loading already refuses. Each subject has its own rules;
/// a new one needs its line here.
/// </summary>
public static class DataCheck
{
    private static readonly Action<StaticDataService, DataReport>[] _rules =
    [
        PictureRules.Check,
        SoundRules.Check,
        CountryRules.Check,
        WorldRules.Check,
        DifficultyRules.Check,
        CalendarRules.Check,
        UnitRules.Check,
        BattleRules.Check,
        BuildingRules.Check,
        TechnologyRules.Check,
        PersonRules.Check,
        DiplomacyRules.Check,
        CampaignRules.Check,
        ProfileRules.Check,
        CatalogueRules.Check,
    ];

    /// <param name="speakers">Programs beside the rules whose texts are looked up, too.</param>
    public static DataReport Run(StaticDataService data, params IReadOnlyList<Assembly> speakers)
    {
        var report = new DataReport();
        TextRules.Check(data, [typeof(DataCheck).Assembly, .. speakers], report);
        foreach (var check in _rules)
        {
            try
            {
                check(data, report);
            }
            catch (WorldFileException exception)
            {
                report.Require(false, exception.Message);
            }
        }
        return report;
    }
}
