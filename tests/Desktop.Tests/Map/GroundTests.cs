using Kestrava.Desktop.Map;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests;

namespace Kestrava.Desktop.Tests.Map;

public sealed class GroundTests : EngineTest
{
    [Fact]
    public async Task Mountains_lie_where_they_are_on_earth()
    {
        var ground = (await Ground.Shipped)!;

        Assert.True(At(MapPoint.FromDegrees(86.9, 28)).Ruggedness > 200); // the Himalayas
        Assert.True(At(MapPoint.FromDegrees(60, 60.5)).Ruggedness < 60); // the plains east of the Urals
        Assert.True(At(MapPoint.FromDegrees(-62, -5)).Woods > At(MapPoint.FromDegrees(10, 25)).Woods + 200); // the Amazon and the Sahara
        Assert.True(At(MapPoint.FromDegrees(-40, 72)).Ice > 200); // Greenland

        Spot At(MapPoint place)
        {
            var point = Ground.Locate(place);
            return ground.SpotAt((int)MathF.Round(point.X), (int)MathF.Round(point.Y));
        }
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut off")]
    [InlineData("no picture")]
    public void Without_whole_files_the_map_stays_flat_and_says_so(string fault)
    {
        var folder = Directory.CreateTempSubdirectory("ground").FullName;
        foreach (var name in new[] { "heights.webp", "cover.webp" })
            File.Copy(Path.Combine(Folders.Data, "world", name), Path.Combine(folder, name));
        var heights = Path.Combine(folder, "heights.webp");
        switch (fault)
        {
            case "missing":
                File.Delete(heights);
                break;
            case "cut off":
                File.WriteAllBytes(heights, File.ReadAllBytes(heights)[..5000]);
                break;
            default:
                File.WriteAllText(heights, "Mountains");
                break;
        }
        var lines = new List<string>();
        Log.Written += (_, line) => lines.Add(line);

        Assert.Null(Ground.TryRead(folder));
        Assert.Contains(lines, line => line.Contains(heights, StringComparison.Ordinal));
    }
}
