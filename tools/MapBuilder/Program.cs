using Kestrava.Engine.Geography;
using Kestrava.MapBuilder;
using Kestrava.MapBuilder.Attributes;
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
var names = new Naming(provinces, census.Towns, countries).Choose(places);
var world = WorldMaker.Make(provinces, names, Lakes.ReadAll());
WorldFile.Write(Path.Combine(SourceFolder.World, WorldFile.FileName), world);
Stages.Report("shapes written");

var maker = new PeriodMaker(provinces, countries);
foreach (var year in Country.Years)
    maker.Make(year, census).Write(Path.Combine(SourceFolder.World, $"{year}.json"));
Stages.Report("periods written");

var owners = Period.Read(Path.Combine(SourceFolder.World, "2025.json")).Provinces.Select(province => province.Owner).ToArray();
var picture = new Picture(WorldFile.Read(Path.Combine(SourceFolder.World, WorldFile.FileName)), owners);
picture.Write("world", (-180, -58), (180, 84), 2400, withNames: false);
picture.Write("europe", (-12, 34), (45, 71), 2400, withNames: true);
picture.Write("asia", (60, -11), (150, 55), 2400, withNames: true);
picture.Write("africa", (-20, -36), (60, 40), 2400, withNames: true);
picture.Write("north-america", (-170, 5), (-50, 75), 2400, withNames: true);
picture.Write("south-america", (-85, -57), (-33, 15), 2400, withNames: true);
Stages.Report("pictures drawn");
return 0;
