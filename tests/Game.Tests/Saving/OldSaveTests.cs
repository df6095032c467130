using System.IO.Compression;
using System.Runtime.CompilerServices;
using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Saving;

/// <summary>
/// The files beside this one were saved by players' versions of the game. They are never renewed: whoever breaks one of
/// them takes somebody's game away.
/// </summary>
public sealed class OldSaveTests : GameTest
{
    [Fact]
    public void A_game_saved_by_the_first_version_goes_on()
    {
        var player = Playthrough.GoOn(Read("Save-1.0.0.json.gz"), seed: 1).Player;

        Assert.Equal(("Norway", 13, 11), (player.countryConfig.CountryName, player.provinces.Count, player.techTree.researchedTechsId.Count));
        Assert.Equal((1960, 9, 2), (player.Services.Time.Year, player.Services.Time.Month, player.Services.Time.Day));
        Assert.Equal(103.9f, player.countryEconomy.Money.Value, 0.1f);
        Assert.Equal([73, 186], player.diplomaticReletions.GetWarList());
        Assert.Single(player.occupiedProvinces.Entries);
        Assert.Equal((2, 2, 2), (player.army.LandArmy.Count, player.army.Airplanes.Count, player.army.Ships.Count));
        Assert.Single(player.army.Ships, fleet => fleet.isHasDesant);
        Assert.Equal(188, player.Services.Countries.CountryAIList.Count);
        Assert.Single(player.Services.Diplomacy.ActiveUltimatums);

        PassDays(player, 31);
    }

    private MapData Read(string name)
    {
        var path = Path.Combine(Folder, "carried-over.json");
        using (var packed = new GZipStream(File.OpenRead(Path.Combine(GetFolder(), name)), CompressionMode.Decompress))
        using (var file = File.Create(path))
            packed.CopyTo(file);
        StartToMenu();
        var saved = Get<ISaveLoadService>().ReadFile(path, out var refusal);
        Assert.Empty(refusal);
        GameLoop.Reset();
        return saved!;
    }

    private static string GetFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
