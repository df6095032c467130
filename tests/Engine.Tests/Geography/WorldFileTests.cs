/*
 * Writes worlds and periods into the test's own folder, reads them back and compares what matters
 * to the game. World files are then damaged in several ways, and a period is replaced by broken
 * text, to show that either reader answers with a WorldFileException. EngineTest supplies the
 * folder and deletes it afterwards.
 */
using Kestrava.Engine.Geography;

namespace Kestrava.Engine.Tests.Geography;

public sealed class WorldFileTests : EngineTest
{
    private string FilePath => Path.Combine(Folder, "world.bin");

    [Fact]
    public void A_written_world_comes_back_with_its_shapes_and_neighbours()
    {
        // An enclave: c is all inside d.
        var builder = TinyWorld.Plan("ab");
        // These corners serve twice, as the hole in d and as the outline of c, so that the two fit
        // without a gap.
        MapPoint[] hole = [TinyWorld.At(6, 1), TinyWorld.At(7, 1), TinyWorld.At(7, 2), TinyWorld.At(6, 2)];
        // The outline of c runs the opposite way to the hole, so the shared border has to be
        // recognised whichever way it is followed.
        builder.AddProvince(new ProvincePlan { Name = "c", Polygons = [new Polygon([.. hole.Reverse()], [])], Centre = TinyWorld.At(6.5, 1.5), InnerRadius = 0.001f });
        builder.AddProvince(new ProvincePlan
        {
            Name = "d",
            Polygons = [new Polygon([TinyWorld.At(5, 0), TinyWorld.At(8, 0), TinyWorld.At(8, 3), TinyWorld.At(5, 3)], [hole])],
            Centre = TinyWorld.At(5.5, 1.5),
            InnerRadius = 0.001f,
            SeaPoint = TinyWorld.At(4.5, 1.5),
        });
        builder.AddLake([TinyWorld.At(0.2, 0.2), TinyWorld.At(0.4, 0.2), TinyWorld.At(0.4, 0.4)]);

        WorldFile.Write(FilePath, builder.Build());
        var world = WorldFile.Read(FilePath);

        // Index 0 is a nameless entry, which is why the drawn provinces count from 1.
        Assert.Equal(["", "a", "b", "c", "d"], world.Provinces.Select(province => province.Name));
        // The enclave c knows only d, and d only c: the sea at column 2 to 5 keeps them from a and
        // b.
        Assert.Equal([[], [2], [1], [4], [3]], world.Provinces.Select(province => province.Neighbours));
        // Only d was given a SeaPoint, and only d can have a port. A coast alone is not enough, as
        // a and b show.
        Assert.Equal([false, false, false, false, true], world.Provinces.Select(province => province.CanHavePort));
        // One border and two coasts for a and b, one border round c, one coast round d.
        Assert.Equal(5, world.Arcs.Count);
        // A ring lists each corner once and does not repeat the first at its end.
        Assert.Equal(4, world.Provinces[3].Parts[0].Rings(Detail.World)[0].Length);
        Assert.Single(world.Lakes);
        // Ten metres are allowed for rounding on the way through the file.
        Assert.InRange(world.Provinces[1].Centre.KmTo(TinyWorld.At(0.5, 0.5)), 0, 0.01);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut short")]
    [InlineData("one wrong byte")]
    [InlineData("no world at all")]
    public void An_unusable_file_is_told_in_plain_words(string fault)
    {
        WorldFile.Write(FilePath, TinyWorld.Draw("a"));
        // Read before the switch, because two of the faults are made from the sound content.
        var content = File.ReadAllBytes(FilePath);
        switch (fault)
        {
            case "missing":
                File.Delete(FilePath);
                break;
            case "cut short":
                File.WriteAllBytes(FilePath, content[..^10]);
                break;
            case "one wrong byte":
                // Flips a single bit and keeps the length, so the reader can't tell by size and
                // has to notice the changed content.
                content[^5] ^= 1;
                File.WriteAllBytes(FilePath, content);
                break;
            default:
                File.WriteAllText(FilePath, "hello");
                break;
        }
        var exception = Assert.Throws<WorldFileException>(() => WorldFile.Read(FilePath));
        Assert.Contains("world", exception.Message);
    }

    [Fact]
    public void A_period_comes_back_as_written()
    {
        var path = Path.Combine(Folder, "1990.json");
        // The first province sets no name and the second no religion; both must come back as null,
        // not as empty text.
        new Period
        {
            NonPlayers = [0, 7],
            Provinces =
            [
                new PeriodProvince { Owner = 0, Population = 0, GDP = 0, Motherland = 0 },
                new PeriodProvince { Name = "Orléansville", Owner = 3, Population = 120.5f, GDP = 2, Motherland = 4, Terrain = "Forest", Buildings = [new StartBuilding("Shipyard", 1)] },
            ],
        }.Write(path);
        var period = Period.Read(path);
        Assert.Equal([0, 7], period.NonPlayers);
        Assert.Equal((3, 120.5f, 4, "Forest", (string?)null), (period.Provinces[1].Owner, period.Provinces[1].Population, period.Provinces[1].Motherland, period.Provinces[1].Terrain, period.Provinces[1].Religion));
        // Compares with a newly made building, so this rests on equality by value.
        Assert.Equal([new StartBuilding("Shipyard", 1)], period.Provinces[1].Buildings);
        Assert.Equal([null, "Orléansville"], period.Provinces.Select(province => province.Name));

        File.WriteAllText(path, "{");
        // JSON that breaks off is reported with the same exception type as a bad world file, so a
        // caller has one kind to catch.
        Assert.Throws<WorldFileException>(() => Period.Read(path));
    }
}
