using System.Text.Json;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every clip that the data name is made. A text of the tutorial may go without one.</summary>
internal static class SoundRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        var clips = JsonSerializer.Deserialize<HashSet<string>>(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "art", "sounds.json")))!;
        report.Count("sounds", clips.Count);
        foreach (var field in typeof(TutorialConfigData).GetFields().Where(field => field.FieldType == typeof(string)))
        {
            var clip = (string)field.GetValue(data.TutorialConfigData)!;
            report.Require(clip.Length == 0 || clips.Contains(clip), $"tutorial.json, {field.Name}: there is no sound {clip}.");
        }
    }
}
