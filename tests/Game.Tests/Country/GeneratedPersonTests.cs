using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Country.Persons;

namespace Kestrava.Game.Tests.Country;

public sealed class GeneratedPersonTests : GameTest
{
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

    [Theory]
    [InlineData(CultureWideListType.Nordic, MinistryType.HeadOfState, "civil")]
    [InlineData(CultureWideListType.Nordic, MinistryType.DefenceMinistry, "uniform")]
    [InlineData(CultureWideListType.Balkan, MinistryType.HeadOfIntelligence, "civil")]
    [InlineData(CultureWideListType.Turkic, MinistryType.HeadOfState, "politic_0")]
    [InlineData(CultureWideListType.Korean, MinistryType.HeadOfState, "politic_0")]
    [InlineData(CultureWideListType.Nordic, MinistryType.DefenceMinistry, "woman", true)]
    [InlineData(CultureWideListType.Balkan, MinistryType.DefenceMinistry, "civil", true)]
    public void The_portrait_fits_the_post_as_far_as_the_culture_has_one(CultureWideListType culture, MinistryType post, string expected, bool isWoman = false)
    {
        var persons = new PersonStaticData
        {
            cultureWidePools =
            [
                new() { cultureType = CultureWideListType.Nordic, politicianImageIds = ["", " civil "], militaryImageIds = ["uniform"], womenImageIds = ["woman"] },
                new() { cultureType = CultureWideListType.Balkan, politicianImageIds = ["civil"], militaryImageIds = ["", " "] },
                new() { cultureType = CultureWideListType.Turkic, politicianImageIds = [" "] },
            ],
        };
        Assert.Equal(expected, persons.GetPortraitId(culture, post, isWoman));
    }
}
