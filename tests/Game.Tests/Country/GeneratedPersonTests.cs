/*
 * Checks the names, portraits and faces that are made up for persons in office. The first three
 * tests build small pools by hand, so that the few possible results are known, while the last one
 * starts the menu and draws from the game's static data. The pools hold blank entries on purpose,
 * since these must be skipped and not chosen.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Country;

public sealed class GeneratedPersonTests : GameTest
{
    /// <summary>
    /// With one first and one last name in the pool nothing is left to chance. A blank part is
    /// dropped together with its space, and if both are blank a fixed name takes their place.
    /// </summary>
    [Theory]
    [InlineData(true, "Kim", "Jiwoo", "Kim Jiwoo")]
    [InlineData(false, "Brown", "Emma", "Emma Brown")]
    [InlineData(false, "Brown", " ", "Brown")]
    [InlineData(true, "", "", "Unknown Person")]
    public void The_full_name_follows_the_custom_of_the_culture(bool familyNameFirst, string last, string first, string expected)
    {
        var pool = new PersonCultureWideNamePool { FamilyNameFirst = familyNameFirst, FirstNames = [first], LastNames = [last] };
        Assert.Equal(expected, PersonNameGenerator.GenerateIdentity(pool).fullName);
    }

    /// <summary>
    /// Nordic has a list for each case. Balkan has only blanks for the military and no lists for
    /// women, so its "civil" politician serves for both. Turkic with nothing but blanks and Korean
    /// without a pool end at "politic_0".
    /// </summary>
    [Theory]
    [InlineData(CultureWideListType.Nordic, MinistryType.HeadOfState, "civil")]
    [InlineData(CultureWideListType.Nordic, MinistryType.DefenceMinistry, "uniform")]
    [InlineData(CultureWideListType.Balkan, MinistryType.HeadOfIntelligence, "civil")]
    [InlineData(CultureWideListType.Turkic, MinistryType.HeadOfState, "politic_0")]
    [InlineData(CultureWideListType.Korean, MinistryType.HeadOfState, "politic_0")]
    [InlineData(CultureWideListType.Nordic, MinistryType.HeadOfState, "woman", true)]
    [InlineData(CultureWideListType.Nordic, MinistryType.DefenceMinistry, "officer", true)]
    [InlineData(CultureWideListType.Balkan, MinistryType.DefenceMinistry, "civil", true)]
    public void The_portrait_fits_the_post_as_far_as_the_culture_has_one(CultureWideListType culture, MinistryType post, string expected, bool isWoman = false)
    {
        var persons = new PersonStaticData
        {
            cultureWidePools =
            [
                new()
                {
                    cultureType = CultureWideListType.Nordic,
                    politicianImageIds = ["", " civil "],
                    militaryImageIds = ["uniform"],
                    womenImageIds = ["woman"],
                    womenInUniformImageIds = ["officer"],
                },
                new() { cultureType = CultureWideListType.Balkan, politicianImageIds = ["civil"], militaryImageIds = ["", " "] },
                new() { cultureType = CultureWideListType.Turkic, politicianImageIds = [" "] },
            ],
        };
        Assert.Equal(expected, persons.GetPortraitId(culture, post, isWoman));
    }

    [Fact]
    public void Faces_follow_name_and_age()
    {
        var pool = new PersonCultureWidePool { politicianImageIds = ["20", "30", "40", "50", "60", "70"] };
        string[] names = ["Lars", "Emil", "Henrik", "Olav", "Sindre", "Magnus"];
        // Age narrows six faces to two, the first pair at 36 and the last at 75, and the name
        // decides between them. Six names are enough here to bring up both.
        Assert.Equal(["20", "30"], names.Select(name => FaceOf(name, 36)).Distinct().Order());
        Assert.Equal(["60", "70"], names.Select(name => FaceOf(name, 75)).Distinct().Order());
        // The same name without an age must give the same face again, so the choice is not random.
        Assert.Equal(FaceOf("Lars", null), FaceOf("Lars", null));

        // Exactly one picture may remain for a person, otherwise Single fails.
        string FaceOf(string name, int? age) => Assert.Single(pool.For(name, age).politicianImageIds);
    }

    [Fact]
    public void Those_who_stand_for_a_post_share_no_name_and_no_face()
    {
        StartToMenu();
        var data = Get<IStaticDataService>();
        var kenya = new CountryConfig { CultureType = CultureWideListType.EastAfrican };
        // Persons are drawn at random, so one round without a clash would prove little.
        for (var round = 0; round < 20; round++)
        {
            var persons = Enumerable.Range(0, 4).Select(_ => data.GeneratePersonIdentity(kenya, MinistryType.HeadOfState)).ToList();
            Assert.Equal(4, persons.Select(person => person.imageId).Distinct().Count());
            // Four persons with two-word names give eight words, so not even a first name or a
            // family name may be shared.
            Assert.Equal(8, persons.SelectMany(person => person.fullName.Split(' ')).Distinct().Count());
        }
    }
}
