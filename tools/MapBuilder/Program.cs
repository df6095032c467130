using Kestrava.Game.Core;
using Kestrava.MapBuilder;
using Kestrava.MapBuilder.Attributes;
using Kestrava.MapBuilder.Sources;

var countries = Country.ReadAll();
var towns = Town.ReadAll();
var places = Places.Read();
Stages.Report($"{countries.Count} countries and {towns.Count} towns read");

// Cutting gives the provinces new numbers, to which saved games refer; so it must be asked for.
if (args is ["cut"])
    WorldCutter.Run(countries, towns, places);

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
