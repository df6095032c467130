using Kestrava.Desktop.Ui;
using Kestrava.Game.Core;
using Kestrava.Game.Tools;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class TextKeyTests
{
    [Fact]
    public void Every_text_that_a_view_names_exists()
    {
        var missing = CodeTexts.Find(typeof(App).Assembly, typeof(TextExtension)).Where(key => Texts.Find(key, Languages.English) == key);
        Assert.Empty(missing);
    }
}
