/*
 * Checks that the English texts contain each key that is asked for. Check loads them once and
 * compares three sources: LocalizedText values that RecordWalker finds in the data, keys that
 * CodeTexts finds in the given assemblies, and keys that OfValues builds from enum names. Other
 * languages are not read here.
 */
using System.Reflection;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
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
            // A null or empty key stands for no text and is passed over.
            if (!string.IsNullOrEmpty(text.Key))
                report.Require(english.ContainsKey(text.Key), $"{place}: there is no text {text.Key}.");
        }
        foreach (var key in speakers.SelectMany(speaker => CodeTexts.Find(speaker, typeof(LocalizedText))))
            report.Require(english.ContainsKey(key), $"The code names a text {key} that does not exist.");
        // The filter leaves only missing keys, so the condition handed to Require is false for
        // each of them.
        foreach (var key in OfValues().Where(key => !english.ContainsKey(key)))
            report.Require(false, $"texts: {key} is missing.");
    }

    /// <summary>Texts whose keys end with the name of a value: who adds an event, say, writes its story, too.</summary>
    private static IEnumerable<string> OfValues() =>
    [
        .. Keys(Enum.GetValues<GoodRandomGameEventType>(), "event.{0}", "event.{0}.story"),
        .. Keys(Enum.GetValues<BadRandomGameEventType>(), "event.{0}", "event.{0}.story"),
        .. Keys(Enum.GetValues<NeutralRandomGameEventType>(), "event.{0}", "event.{0}.accept", "event.{0}.refuse"),
        .. Keys(Enum.GetValues<UltimatumStatus>(), "ultimatum.status.{0}"),
        // What weighs nothing is not shown.
        .. Keys(Enum.GetValues<MemoryEventType>().Where(kind => DiplomacyMemory.Tuning.BaseImpact(kind) != 0), "memory.{0}"),
        .. Keys(Enum.GetValues<Doctrine>(), "doctrine.{0}"),
        .. Keys(Enum.GetValues<TechType>().Where(branch => branch != TechType.None), "techType.{0}"),
    ];

    /// <summary>
    /// Gives each value every pattern, so three values and two patterns make six keys. An enum is
    /// formatted by its name: "doctrine.{0}" with Doctrine.West becomes doctrine.West, and renaming
    /// a value therefore asks for a new key.
    /// </summary>
    private static IEnumerable<string> Keys<T>(IEnumerable<T> values, params string[] patterns) where T : struct, Enum =>
        values.SelectMany(value => patterns.Select(pattern => string.Format(pattern, value)));
}
