/*
 * Checks that LocalizedText falls back to English for an unknown language such as 99, to the key
 * itself where no text exists, and to an empty string for a null key.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Core;

public sealed class LocalizedTextTests : GameTest
{
    [Theory]
    [InlineData("resource.Gold", Languages.English, "Gold")]
    [InlineData("resource.Gold", 99, "Gold")]
    [InlineData("no.suchText", Languages.English, "no.suchText")]
    [InlineData(null, Languages.English, "")]
    public void A_text_is_shown_in_english_where_a_language_lacks_it(string? key, int language, string expected) =>
        Assert.Equal(expected, new LocalizedText(key!)[language]);
}
