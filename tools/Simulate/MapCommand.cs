using Kestrava.Engine.Geography;
using Kestrava.Game.Tools;

namespace Kestrava.Simulate;

/// <summary>map: prints the world's figures and what is wrong with its shapes.</summary>
internal static class MapCommand
{
    public static int Run()
    {
        try
        {
            var world = WorldFile.Read();
            var check = MapCheck.Run(world);
            ProvinceShape ProvinceAt(MapPoint point) => world.Provinces[Math.Max(0, world.ProvinceAt(point))];
            foreach (var place in check.FixedProvinces)
            {
                var province = world.Provinces[place.Index];
                Console.WriteLine($"{province}: {place.Role}. Borders {string.Join(", ", province.Neighbours.Select(index => world.Provinces[index]))}");
            }
            foreach (var crossing in world.Crossings)
                Console.WriteLine($"{crossing.Name}: armies cross {crossing.From.KmTo(crossing.To):0.0} km of water from {ProvinceAt(crossing.From)} to {ProvinceAt(crossing.To)}");
            return Reports.Tell(check.Report);
        }
        catch (WorldFileException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }
}
