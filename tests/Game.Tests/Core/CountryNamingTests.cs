/*
 * Checks that each listed country has a name in all languages and that names, sentences, the map
 * and the selection window follow the player's language. That language is the static
 * Languages.OfPlayer, which the tests set directly and Dispose puts back. The first test reads the
 * texts and static data by itself, while the last one starts the menu, because it needs the
 * current map and a window.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;

namespace Kestrava.Game.Tests.Core;

public sealed class CountryNamingTests : GameTest
{
    private const int Ukrainian = 1;

    public override void Dispose()
    {
        // The language is static and outlives the test object, so a later test that expects
        // English would otherwise read Ukrainian.
        Languages.OfPlayer = Languages.English;
        base.Dispose();
    }

    [Fact]
    public void Every_country_of_every_period_has_its_own_name_in_every_language()
    {
        var data = StaticDataService.LoadAll();
        foreach (var language in Enumerable.Range(0, Languages.Codes.Count))
        {
            var texts = Texts.ReadAll(language);
            foreach (var period in Enum.GetValues<PeriodType>())
            {
                // A missing text becomes an empty string here, so the check for emptiness reports
                // it instead of a failed lookup.
                var names = data.GetPeriod(period)!.allCountriesConfigs.Where(country => country.CountryIndex > 0)
                    .Select(country => texts.GetValueOrDefault($"countryName.{country.CountryName}", "")).ToList();
                Assert.All(names, Assert.NotEmpty);
                Assert.Distinct(names);
            }
        }
    }

    /// <summary>
    /// The rebel part is translated while the unknown Kent and the number 12 stay; "The Rebellion"
    /// does not fit that pattern and comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("Norway", "Норвегія")]
    [InlineData("Kent Rebel", "Повстанський край Kent")]
    [InlineData("Kent Rebel 12", "Повстанський край Kent 12")]
    [InlineData("The Rebellion", "The Rebellion")]
    public void The_player_reads_names_in_his_language(string name, string expected)
    {
        Languages.OfPlayer = Ukrainian;
        Assert.Equal(expected, CountryNaming.Translate(name));
    }

    [Theory]
    [InlineData(Languages.English, "{0} attacks {1}. {0} wins.", "The Soviet Union attacks the Soviet Union. The Soviet Union wins.")]
    [InlineData(Ukrainian, "{0}", "Радянський Союз")]
    public void Names_have_their_article_inside_a_sentence(int language, string sentence, string expected)
    {
        Languages.OfPlayer = language;
        var name = Texts.Name(new CountryConfig { CountryName = "Soviet Union" });
        // Fill may wrap names in the invisible Unicode isolates U+2068 and U+2069, which would
        // make equal looking sentences differ.
        Assert.Equal(expected, Texts.Fill(sentence, name, name).Replace("\u2068", "").Replace("\u2069", ""));
    }

    [Fact]
    public void The_map_and_its_lists_follow_a_change_of_the_language()
    {
        StartToMenu();
        var map = WorldMap.Current!;
        Assert.Equal("Norway", map.Snapshot.CountryNames[Norway]);
        Languages.OfPlayer = Ukrainian;
        Assert.Equal("Норвегія", map.Snapshot.CountryNames[Norway]);

        var countries = Window<CountrySelectionWindow>();
        countries.Open();
        Run(2);
        // By bare code points Є (U+0404) comes before А (U+0410), and Ємен would then lead the
        // list.
        var names = countries.Slots.Select(slot => slot.CountryName).ToList();
        // Є stands behind Е, and І behind И.
        Assert.True(names.IndexOf("Ємен") > names.IndexOf("Ефіопія") && names.IndexOf("Ємен") < names.IndexOf("Замбія"));
        Assert.Equal("Австралія", names[0]);
    }
}
