using System.Reflection;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every text that data or code name exists.</summary>
internal static class TextRules
{
    public static void Check(StaticDataService data, IEnumerable<Assembly> speakers, DataReport report)
    {
        var english = Texts.ReadAll(Languages.English);
        report.Count("texts", english.Count);
        foreach (var (place, text) in RecordWalker.Find<LocalizedText>(data))
        {
            if (!string.IsNullOrEmpty(text.Key))
                report.Require(english.ContainsKey(text.Key), $"{place}: there is no text {text.Key}.");
        }
        foreach (var key in speakers.SelectMany(speaker => CodeTexts.Find(speaker, typeof(LocalizedText))))
            report.Require(english.ContainsKey(key), $"The code names a text {key} that does not exist.");
    }
}
