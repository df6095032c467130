/*
 * Feeds short JSON texts to DataFiles.Parse and checks the records or the error that come back.
 * The tests go through the local Parse, which passes the text as UTF-8 bytes under the name
 * data/test.json, so no file on disk is needed and the messages can be checked for that name.
 */
using System.Text;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Core;

public class DataFilesTests
{
    [Fact]
    public void Records_are_read_by_field_and_enum_names()
    {
        var government = Assert.Single(Parse<GovernmentConfig>("""
            [
              {
                "governmentType": "Theocracy",
                "typeNameArray": "government.Theocracy.name",
                "typeInfoArray": "government.Theocracy.info",
                "typeImg": "UI/Theocracy",
                "modificatorElements": [ { "modificatorType": "UpStability", "value": 0.1 } ]
              }
            ]
            """));

        Assert.Equal(GovernmentType.Theocracy, government.governmentType);
        Assert.Equal(new LocalizedText("government.Theocracy.name"), government.typeNameArray);
        Assert.Equal("UI/Theocracy", government.typeImg!.ToString());
        Assert.Equal(0.1f, government.modificatorElements[0].value);
    }

    [Fact]
    public void What_has_a_default_may_be_left_out()
    {
        var technology = Assert.Single(Parse<TechConfig>("""
            [
              {
                "icon": "UI/Admin", "techType": "Admin", "modificatorTechType": "MoneyIncomeUp", "doctrine": "West",
                "techId": 12, "techNameArray": "technology.12.name", "techDescriptionArray": "technology.12.info"
              }
            ]
            """));

        // The record above names none of these three, so the values are the defaults of
        // TechConfig; the list must be empty, not null.
        Assert.Equal(100, technology.moneyCost);
        Assert.Equal(CurrencyType.Money, technology.currencyType);
        Assert.Empty(technology.connectedTechSkills);
    }

    /// <summary>
    /// The cases are a missing field, an unknown one, a repeated one, an unknown enum name, a
    /// number in place of an enum name, a bad colour and a record that breaks off. For a wrong enum
    /// value the message has to list the names that are allowed.
    /// </summary>
    [Theory]
    [InlineData("""{ "PathLineId": "Ground" }""", "material")]
    [InlineData("""{ "PathLineId": "Ground", "material": "#102030", "width": 2 }""", "width")]
    [InlineData("""{ "PathLineId": "Ground", "PathLineId": "Ground", "material": "#102030" }""", "PathLineId")]
    [InlineData("""{ "PathLineId": "Water", "material": "#102030" }""", "Ground, Aerial")]
    [InlineData("""{ "PathLineId": 1, "material": "#102030" }""", "Ground, Aerial")]
    [InlineData("""{ "PathLineId": "Ground", "material": "red" }""", "a colour")]
    [InlineData("""{ "PathLineId": "Ground", "material" """, "line 4")]
    public void A_wrong_file_is_named_with_the_line_and_what_was_expected(string record, string expected)
    {
        var error = Assert.Throws<DataException>(() => Parse<PathLineConfig>($"[\n\n{record}\n]"));

        Assert.Contains("data/test.json, line ", error.Message);
        Assert.Contains(expected, error.Message);
    }

    private static List<T> Parse<T>(string text) => DataFiles.Parse<List<T>>("data/test.json", Encoding.UTF8.GetBytes(text));
}
