using Kestrava.Engine.Geography;
using Kestrava.MapBuilder;
using Kestrava.MapBuilder.Shapes;
using Kestrava.MapBuilder.Sources;

var countries = Country.ReadAll();
var towns = Town.ReadAll();
var places = Places.Read();
Stages.Report($"{countries.Count} countries and {towns.Count} towns read");

var draft = Path.Combine(SourceFolder.Artifacts, "provinces.bin");
if (!File.Exists(draft))
    Province.WriteAll(draft, ProvinceMaker.Make(countries, towns, places));
var provinces = Numbering.Sort(Province.ReadAll(draft), countries, places);
Stages.Report($"{provinces.Count} provinces cut out");

var census = new Census(countries, towns, [.. provinces.Select(province => province.Land)], [.. provinces.Select(province => province.Owners.In2025)]);
var names = Naming.Choose(provinces, census.Towns, places);
var world = WorldMaker.Make(provinces, names, Lakes.ReadAll());
WorldFile.Write(Path.Combine(SourceFolder.World, WorldFile.FileName), world);
Stages.Report("shapes written");

var numbers = countries.ToDictionary(country => country.Code, country => country.Index);
var owners = provinces.Select(province => numbers[province.Owners.In2025]).Prepend(0).ToArray();
var picture = new Picture(WorldFile.Read(Path.Combine(SourceFolder.World, WorldFile.FileName)), owners);
picture.Write(Path.Combine(SourceFolder.Artifacts, "world.svg"), MapPoint.FromDegrees(-180, -58), MapPoint.FromDegrees(180, 84), 2400);
picture.Write(Path.Combine(SourceFolder.Artifacts, "europe.svg"), MapPoint.FromDegrees(-12, 34), MapPoint.FromDegrees(45, 71), 2400, withNames: true);
Stages.Report("pictures drawn");
return 0;
