/*
 * Checks that two workshop tools follow the country chosen in them, on a small map that the
 * constructor starts before either tool is made. One test changes the choice and reads the list of
 * provinces; the other updates, saves and loads, and compares the attributes with the notes on the
 * map.
 */
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Tests.Map;
using Kestrava.Workshop.Provinces;

namespace Kestrava.Ui.Tests.Workshop;

/// <summary>Countries of the small world stand in the lists as: none, Alpha, Beta, Gamma.</summary>
public sealed class CountryToolTests : GameTest
{
    private readonly WorldMap _map;

    public CountryToolTests() => _map = TinyMap.Start();

    [Fact]
    public void The_list_of_provinces_follows_the_chosen_country()
    {
        var tool = SceneObject.With<GameLogic>();
        tool.Country = 1;
        tool.Province = 1;
        tool.Country = 2;
        Assert.Equal(["c", "d"], tool.Provinces);
        Assert.Equal(-1, tool.Province);

        tool.Country = 0;
        Assert.Empty(tool.Provinces);
    }

    [Fact]
    public void An_attribute_is_marked_once_and_comes_back_from_its_file()
    {
        var tool = SceneObject.With<GameLogic2>();
        Press(tool.UpdateButton);
        Edit(1, "12");
        Press(tool.SaveButton);
        Edit(1, "13");
        Edit(2, "5");
        // Country 1 was updated twice, with 12 and then 13, yet has one marker, which shows the
        // later value.
        Assert.Equal(["$13", "$5"], Markers());

        Press(tool.LoadButton);
        Assert.Equal("12", _map.Countries[1].Attributes["Resources"]);
        Assert.Empty(_map.Countries[2].Attributes);
        // Country 2 was not yet in the saved file, so it loses its 5, but its marker stays active
        // without a value.
        Assert.Equal(["$12", "$"], Markers());

        // The null for country 2 makes the tool refuse the whole file, so the 99 for country 1 is
        // not taken either.
        File.WriteAllText(ToolFile.PathOf("CountriesAttributes"), """{ "1": { "Resources": "99" }, "2": null }""");
        Press(tool.LoadButton);
        Assert.Equal("12", _map.Countries[1].Attributes["Resources"]);

        void Edit(int country, string resource)
        {
            tool.Country = country;
            tool.Resource = resource;
            Press(tool.UpdateButton);
        }

        static IEnumerable<string> Markers() => Scenes.Roots.Select(root => root.GetComponent<MapNote>()).OfType<MapNote>().Where(note => note.IsActiveAndEnabled).Select(note => note.Text);
    }
}
