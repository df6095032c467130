/*
 * Decides religion and culture of a province from fixed tables. Both questions go first to a list
 * of exceptions, each an area within one country, which Find searches from the top; only when none
 * fits does the table by country answer. After that, religion falls back to Christianity and
 * culture to the continent. The tables are built once, when the class is first used, and do not
 * change, so the answer depends on nothing but the site and country passed in.
 */
using Kestrava.Game.Core;
using Kestrava.MapBuilder.Sources;
using static Kestrava.Game.Core.CultureType;
using static Kestrava.Game.Core.ReligionType;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>What most people of a province believe, and to which culture they belong: by country, with exceptions.</summary>
public static class Peoples
{
    /// <summary>All others are mainly Christian.</summary>
    private static readonly Dictionary<string, ReligionType> _religions = ByCountry(
        (Secular, "CZE EST NLD PRK KOR"),
        (Islam, "AFG ALB DZA AZE BHR BGD BRN TCD COM DJI EGY GMB GIN IDN IRN IRQ JOR KAZ KWT KGZ LBN LBY MYS MDV MLI MRT MAR NER OMN PAK PSX QAT SAU SEN SLE SOM SDN SYR TJK TUN TUR TKM ARE UZB SAH YEM KOS BIH BFA GNB"),
        (Hinduism, "IND NPL MUS"),
        (Buddhism, "BTN KHM LAO MMR MNG LKA THA JPN SGP TWN"),
        (Judaism, "ISR"),
        (Confucian, "CHN HKG MAC"),
        (FolkReligion, "VNM"));

    /// <summary>
    /// The first row that fits wins, so order matters where areas of one country overlap. The
    /// circles of 750 km around (82, 41) and (89, 31.5) in CHN do: their centres are about 1,230 km
    /// apart, and a province in both counts as Islam. Points are longitude, then latitude.
    /// </summary>
    private static readonly (string Country, Area<ReligionType> Area)[] _otherReligions =
    [
        ("BIH", new(Christianity, 60, (17.2, 44.9))),
        ("CHN", new(Islam, 750, (82, 41))),
        ("CHN", new(Islam, 110, (106, 37))),
        ("CHN", new(Buddhism, 750, (89, 31.5))),
        ("CIV", new(Christianity, 190, (-5, 6))),
        ("CMR", new(Islam, 270, (14, 10))),
        ("CYP", new(Islam, 18, (33.6, 35.33))),
        ("ERI", new(Islam, 150, (37, 16))),
        ("ETH", new(Islam, 350, (44, 7))),
        ("ETH", new(Islam, 140, (41, 11.7))),
        ("FRA", new(Islam, 100, (45.2, -12.8))),
        ("GHA", new(Islam, 110, (-1, 10))),
        ("IDN", new(Hinduism, 60, (115.2, -8.4))),
        ("IDN", new(Christianity, 230, (121, -9), (124.5, -9.5))),
        ("IDN", new(Christianity, 550, (137, -4))),
        ("IDN", new(Christianity, 130, (125, 1.3))),
        ("IND", new(Islam, 110, (74.8, 34.1))),
        ("IND", new(Buddhism, 170, (77.6, 34.3))),
        ("IND", new(Other, 110, (75.4, 31))),
        ("IND", new(Christianity, 130, (94, 25.8), (92.9, 23.3))),
        ("KEN", new(Islam, 210, (40, 2))),
        ("LBN", new(Christianity, 25, (35.8, 34.1))),
        ("LKA", new(Hinduism, 80, (80, 9.5))),
        ("MKD", new(Islam, 35, (20.9, 41.8))),
        ("MMR", new(Christianity, 90, (93.7, 22.7))),
        ("MOZ", new(Islam, 270, (40, -13))),
        ("MYS", new(Christianity, 260, (112.5, 2.3))),
        ("NGA", new(Islam, 430, (7, 12.5), (13, 12.5))),
        ("PHL", new(Islam, 130, (124, 7.2), (121, 6))),
        ("RUS", new(Islam, 170, (46, 43))),
        ("RUS", new(Islam, 270, (52, 55))),
        ("RUS", new(Buddhism, 130, (45.5, 46.2))),
        ("RUS", new(Buddhism, 260, (95, 51.5), (109, 52.5))),
        ("TCD", new(Christianity, 180, (17, 8.8))),
        ("THA", new(Islam, 100, (101.3, 6.3))),
        ("TZA", new(Islam, 90, (39.3, -6))),
    ];

    /// <summary>
    /// A country missing here gets the culture of its continent, so it needs a row if that would be
    /// wrong: one in North America would become LatinAmerican. A code may stand in one row only, or
    /// building the table fails and the class cannot be used.
    /// </summary>
    private static readonly Dictionary<string, CultureType> _cultures = ByCountry(
        (Western, "USA CAN AUS NZL CYP BMU"),
        (Slavic, "RUS UKR BLR POL CZE SVK BGR SRB HRV BIH MNE MKD SVN"),
        (Turkic, "TUR AZE KAZ UZB TKM KGZ"),
        (Caucasian, "GEO ARM"),
        (EastAsian, "CHN JPN KOR PRK TWN HKG MAC MNG"),
        (Nordic, "NOR SWE DNK ISL FRO ALD"),
        (MiddleEastern, "SAU IRQ IRN SYR JOR LBN ISR PSX KWT BHR QAT ARE OMN YEM AFG TJK"),
        (NorthAfrican, "MAR DZA TUN LBY EGY SAH MRT SDN"),
        (SouthAsian, "IND PAK BGD NPL BTN LKA MDV"),
        (SoutheastAsian, "MMR THA LAO KHM VNM MYS SGP IDN PHL BRN TLS"),
        (FinnoUgric, "FIN EST HUN"),
        (Indigenous, "GRL"));

    /// <summary>
    /// The keys must match the spelling of Country.Continent. A continent that is not here throws,
    /// but only for a country that has no row of its own and a site outside the exceptions.
    /// </summary>
    private static readonly Dictionary<string, CultureType> _culturesOfContinents = new()
    {
        ["Africa"] = African,
        ["Asia"] = SouthAsian,
        ["Europe"] = Western,
        ["North America"] = LatinAmerican,
        ["Oceania"] = Indigenous,
        ["South America"] = LatinAmerican,
    };

    /// <summary>
    /// Kept apart from the religious exceptions, since a province may differ in one and not the
    /// other. Two points make a strip: in PER it runs from (-74, -5) to (-71, -14) and reaches 330
    /// km from the line. Here too the first fitting row wins.
    /// </summary>
    private static readonly (string Country, Area<CultureType> Area)[] _otherCultures =
    [
        ("AUS", new(Indigenous, 330, (134, -13.5))),
        ("BOL", new(Indigenous, 300, (-66.5, -18))),
        ("BRA", new(Indigenous, 500, (-66, -3))),
        ("CAN", new(Indigenous, 900, (-95, 68), (-75, 66))),
        ("CHN", new(Turkic, 750, (82, 41))),
        ("CHN", new(Indigenous, 750, (89, 31.5))),
        ("FRA", new(LatinAmerican, 900, (-56, 9))),
        ("FRA", new(African, 1000, (50, -17))),
        ("IDN", new(Indigenous, 550, (137, -4))),
        ("IND", new(SoutheastAsian, 170, (94, 26), (93, 23.5))),
        ("IRN", new(Turkic, 130, (46.7, 38))),
        ("MLI", new(NorthAfrican, 450, (-1, 20))),
        ("NER", new(NorthAfrican, 400, (8, 19.5))),
        ("PER", new(Indigenous, 330, (-74, -5), (-71, -14))),
        ("RUS", new(Caucasian, 170, (46, 43))),
        ("RUS", new(Turkic, 270, (52, 55))),
        ("RUS", new(Turkic, 250, (91, 51.8), (95, 51.5))),
        ("RUS", new(Turkic, 850, (125, 65))),
        ("RUS", new(FinnoUgric, 170, (33, 64))),
        ("RUS", new(FinnoUgric, 300, (54, 63))),
        ("RUS", new(Indigenous, 800, (170, 66))),
        ("TCD", new(NorthAfrican, 450, (18, 19))),
        ("USA", new(Indigenous, 450, (-160, 66))),
        ("USA", new(Indigenous, 330, (-157, 20.8))),
    ];

    /// <summary>
    /// The exceptions go by the site's owner in 2025, the fallback by the country passed in, so the
    /// caller should pass that same owner.
    /// </summary>
    public static ReligionType ReligionOf(Site site, Country country) =>
        Find(_otherReligions, site) ?? _religions.GetValueOrDefault(country.Code, Christianity);

    /// <summary>
    /// The continent is looked up only when the country has no row, so countries with one need no
    /// known continent. A site in NGA has neither exception nor row and becomes African through its
    /// continent.
    /// </summary>
    public static CultureType CultureOf(Site site, Country country) =>
        Find(_otherCultures, site) ?? (_cultures.TryGetValue(country.Code, out var culture) ? culture : _culturesOfContinents[country.Continent]);

    /// <summary>
    /// The struct constraint makes the result a true nullable: null means that no exception fits
    /// and cannot be confused with the enum value that is 0.
    /// </summary>
    private static T? Find<T>((string Country, Area<T> Area)[] exceptions, Site site)
        where T : struct
    {
        foreach (var (country, area) in exceptions)
        {
            // Comparing the country first keeps an area from spilling over a border, however far
            // its radius reaches, and saves measuring distances for other countries. The province
            // counts as inside when its centre is, whatever its outline.
            if (country == site.Owners.In2025 && area.Covers(site.Centre))
                return area.Value;
        }
        return null;
    }

    /// <summary>
    /// Turns each row into one pair per code: "FIN EST HUN" gives three keys with the same value.
    /// Codes must be parted by exactly one space, since a double one would add an empty key, and
    /// ToDictionary throws on a repeated code.
    /// </summary>
    private static Dictionary<string, T> ByCountry<T>(params (T Value, string Countries)[] rows) =>
        rows.SelectMany(row => row.Countries.Split(' ').Select(country => (country, row.Value))).ToDictionary(pair => pair.country, pair => pair.Value);
}
