/*
 * Gives a place the name an English map would print, by looking up its country and local name in a
 * table and, failing that, by a rule. The rule strips accents and some quote marks, but only for
 * countries listed as writing in another script. All other names come back unchanged, so a German
 * or Polish name needs a table entry to lose its marks. Naming calls it on a name already chosen
 * and passes the result on to FamiliarNames.
 */
using System.Globalization;
using System.Text;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// The English name of a province, where there is one, as countries have it: the sources mix Munich with Köln. What they
/// copy letter by letter from another script loses the marks that no English map prints.
/// </summary>
public static class EnglishNames
{
    /// <summary>Countries that write in a script of their own.</summary>
    private static readonly HashSet<string> _otherScript =
    [
        "AFG", "BGD", "BTN", "CHN", "EGY", "ERI", "ETH", "IND", "IRN", "IRQ", "JOR", "JPN", "KAZ", "MNG", "NPL", "OMN", "PAK",
        "PRK", "QAT", "RUS", "SAU", "SDN", "SYR", "TJK", "YEM",
    ];

    /// <summary>
    /// Keys must match letter for letter, curly quotes and accents included; a near miss raises no
    /// error and falls through to the rule. Entries are also needed where the rule would go too
    /// far: it would turn Xi’an into Xian.
    /// </summary>
    private static readonly Dictionary<(string Country, string Local), string> _names = new()
    {
        [("BGD", "Cox’s Bāzār")] = "Cox's Bazar",
        [("BLR", "Homyel'")] = "Gomel",
        [("CHE", "Genève")] = "Geneva",
        [("CHE", "Luzern")] = "Lucerne",
        [("CHE", "Zürich")] = "Zurich",
        [("CHN", "Xi’an")] = "Xi'an",
        [("CZE", "Central Bohemian")] = "Central Bohemia",
        [("CZE", "Plzeň")] = "Pilsen",
        [("CZE", "South Bohemian")] = "South Bohemia",
        [("DEU", "Frankfurt am Main")] = "Frankfurt",
        [("DEU", "Hannover")] = "Hanover",
        [("DEU", "Köln")] = "Cologne",
        [("DEU", "Nürnberg")] = "Nuremberg",
        [("DNK", "Århus")] = "Aarhus",
        [("EGY", "Al Bawīţī")] = "Bahariya Oasis",
        [("EGY", "Al Fayyūm")] = "Faiyum",
        [("EGY", "Al Khārijah")] = "Kharga",
        [("EGY", "Al Minyā")] = "Minya",
        [("EGY", "Al Quşayr")] = "Quseir",
        [("EGY", "Al ‘Alamayn")] = "El Alamein",
        [("EGY", "Nuwaybi‘a")] = "Nuweiba",
        [("EGY", "Qaşr al Farāfirah")] = "Farafra",
        [("FRA", "Haute-Corse")] = "Corsica",
        [("GRC", "Thessalia")] = "Thessaly",
        [("IRN", "Orūmīyeh")] = "Urmia",
        [("IRN", "Īstgāh-e Rāh Āhan-e Garmsār")] = "Garmsar",
        [("IRQ", "Abū Ghurayb")] = "Abu Ghraib",
        [("IRQ", "As Sulaymānīyah")] = "Sulaymaniyah",
        [("IRQ", "Basrah")] = "Basra",
        [("MAR", "Fès-méknas-boulmane")] = "Fez",
        [("PNG", "of Bougainville")] = "Bougainville",
        [("POL", "Kraków")] = "Krakow",
        [("POL", "Warmian-Masurian")] = "Warmia-Masuria",
        [("RUS", "Chechen")] = "Chechnya",
        [("RUS", "Nizhniy Novgorod")] = "Nizhny Novgorod",
        [("RUS", "Rostov-na-Donu")] = "Rostov-on-Don",
        [("RUS", "Velikiy Novgorod")] = "Veliky Novgorod",
        [("SYR", "Tadmur")] = "Palmyra",
        [("SYR", "Ālbū Kamāl")] = "Abu Kamal",
        [("UZB", "G‘azalkent")] = "Gazalkent",
        [("UZB", "Kattaqo’rg’on Shahri")] = "Kattakurgan",
        [("UZB", "Qo‘qon")] = "Kokand",
        [("YEM", "Al Ḩudaydah")] = "Hodeidah",
    };

    /// <summary>
    /// The table wins even in a country with its own script: Al Fayyūm in EGY becomes Faiyum, where
    /// the rule alone would give Al Fayyum.
    /// </summary>
    public static string Find(string country, string name) =>
        _names.GetValueOrDefault((country, name)) ?? (_otherScript.Contains(country) ? WithoutMarks(name) : name);

    /// <summary>
    /// Form D splits ā into a plain a and a combining mark, which is then dropped, so Ḩ ends up as
    /// H. Letters that have no such split, like ø, stay, and so does the straight apostrophe.
    /// </summary>
    private static string WithoutMarks(string name) => string.Concat(name.Normalize(NormalizationForm.FormD)
        .Where(letter => CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark && !"‘’`".Contains(letter)));
}
