using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;
using Kestrava.Desktop.Ui;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class WordBreaksTests
{
    /// <summary>Where lines of a narrow text end, with letters 16 wide.</summary>
    [AvaloniaTheory]
    [InlineData(100, "군대도 돈도 없습니다.", "군대도 돈도 |없습니다.")]
    [InlineData(100, "誰かには助けが間に合いません。", "誰かには|助けが間に|合いません。")]
    [InlineData(100, "我が国はスウェーデンに", "我が国は|スウェーデン|に")]
    [InlineData(80, "ここでは本物のお金を使う", "ここでは|本物の|お金を使う")]
    [InlineData(100, "研究には資金、時間", "研究には|資金、時間")]
    [InlineData(160, "改良できるようになります。", "改良できるように|なります。")]
    [InlineData(100, "すべてひらがなでかかれている。", "すべてひらが|なでかかれ|ている。")]
    [InlineData(100, "No line changes here", "No line |changes |here")]
    public void LinesEndBetweenWords(double width, string text, string expected)
    {
        var block = new TextBlock { FontSize = 16, TextWrapping = TextWrapping.Wrap, Text = text };

        block.Measure(new Size(width, double.PositiveInfinity));

        var lines = block.TextLayout.TextLines.Select(line => string.Concat(line.TextRuns.OfType<ShapedTextRun>().Select(run => run.Text)));
        Assert.Equal(expected, string.Join('|', lines).Replace("\u2060", "").Replace("\u200b", ""));
    }

    [AvaloniaFact]
    public void NewTextReplacesTheMarkedOne()
    {
        var source = new TextBox { Text = "전쟁이 시작되었습니다" };
        var block = new TextBlock { TextWrapping = TextWrapping.Wrap };
        block.Bind(TextBlock.TextProperty, source.GetObservable(TextBox.TextProperty));

        source.Text = "Peace";

        Assert.Equal("Peace", block.Text);
    }
}
