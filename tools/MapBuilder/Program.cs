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
var provinces = Province.ReadAll(draft);
Stages.Report($"{provinces.Count} provinces cut out");
return 0;
