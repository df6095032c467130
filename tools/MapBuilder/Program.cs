/*
 * Reads the countries, towns and places, then fills in and writes one period for each year in
 * Country.Years and draws the pictures. With the argument cut, the provinces are cut first; the
 * sites are read only after that step. Wrong arguments, missing data or a cut stopped by one of
 * the caught exceptions end the run with exit code 1.
 */
using System.Text.Json;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.MapBuilder;
using Kestrava.MapBuilder.Attributes;
using Kestrava.MapBuilder.Shapes;
using Kestrava.MapBuilder.Sources;

if (args is not ([] or ["cut"] or ["cut", "--joins", _, ..]))
{
    Console.Error.WriteLine("MapBuilder takes nothing, \"cut\", or \"cut --joins FILE...\".");
    return 1;
}

if (!SourceFolder.IsReady)
{
    Console.Error.WriteLine("The public data is missing. Run \"npm ci\" in tools/MapBuilder first.");
    return 1;
}

var countries = Country.ReadAll();
var towns = Town.ReadAll();
var places = Places.Read();
Stages.Report($"{countries.Count} countries and {towns.Count} towns read");

// Cutting gives the provinces new numbers, to which saved games refer; so it must be asked for.
if (args.Length > 0)
{
    try
    {
        // Skip(2) passes over "cut" and "--joins", so plain "cut" gives an empty list. The join
        // files are read before Run is called, so an unreadable one ends the program before any
        // cutting.
        WorldCutter.Run(countries, towns, places, [.. args.Skip(2).Select(file => LandJoin.ReadAll(File.ReadAllText(file)))]);
    }
    catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or JoinException)
    {
        Console.Error.WriteLine(exception.Message);
        return 1;
    }
}

var sites = Site.ReadAll(countries);
var maker = new PeriodMaker(sites, countries, towns, places, new Economy(DataFiles.ReadList<BuildingConfig>("buildings.json")), new Relief(Heights.Read()));
foreach (var year in Country.Years)
{
    maker.Make(year).Write(SourceFolder.PeriodOf(year));
    Stages.Report($"{year} filled in");
}

ReliefPictures.DrawAll();
Stages.Report("relief drawn");

Picture.DrawAll();
Stages.Report($"pictures drawn in {SourceFolder.Artifacts}");
return 0;
