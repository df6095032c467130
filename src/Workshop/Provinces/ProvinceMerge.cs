/*
 * Lets the user reshape provinces by handing pieces of land from one to another. Land records who
 * holds which piece, while the map keeps the provinces' names and countries. Clicks, automatic
 * growth, merging and a key all go through Move, which changes Land first and then clears the name
 * of a province left empty. OnFrame obeys the keys and then renews the hover label. Resetting or
 * loading replaces the land and the map data together and forgets the selection, which belonged to
 * the old state.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Tools;

namespace Kestrava.Workshop.Provinces;

/// <summary>
/// Reshapes provinces on the map: a left click selects one, a right click gives it more land, and it can grow by itself.
/// Nothing of this reaches a game until the map's maker has read the saved joins.
/// </summary>
public sealed partial class ProvinceMerge : Component
{
    /// <summary>Stands for the principal province as long as there is none.</summary>
    public const int None = -1;

    private const string NoProvince = "No province selected";

    private WorldMap _map = null!;
    private GeoData _files = null!;
    /// <summary>
    /// The map as exported in OnCreated; ResetMap imports it again.
    /// </summary>
    private StoredMap _untouched = null!;
    /// <summary>
    /// The provinces with land in the country last selected, through which the keys O and P walk.
    /// Move takes out those that lose all their land.
    /// </summary>
    private List<Province> _countryProvinces = [];
    /// <summary>
    /// What HoverLabel was last built from. The version is part of it because land can change hands
    /// under a pointer that stays still.
    /// </summary>
    private (LandPart? Piece, int Version) _hovered;

    public ProvinceMerge()
    {
        // The table refers to methods of this object, which a field initialiser could not do.
        _keys = FillKeys();
        ExpandButton = new AnimatedButton(this, () => StartRoutine(StartExpansion()));
        // Only lowers the flag; the growing routine sees it after its current wait and ends there.
        StopButton = new AnimatedButton(this, () => AutoExpand = false) { IsVisible = false };
        MergeButton = new AnimatedButton(this, MergeAllProvinces);
        TransferButton = new AnimatedButton(this, () => StartRoutine(TransferProvinces()));
        ResetButton = new AnimatedButton(this, ResetMap);
        SaveButton = new AnimatedButton(this, SaveAllData);
        LoadButton = new AnimatedButton(this, LoadAllData);
    }

    public MovedLand Land { get; private set; } = null!;

    public AnimatedButton ExpandButton { get; }

    public AnimatedButton StopButton { get; }

    public AnimatedButton MergeButton { get; }

    public AnimatedButton TransferButton { get; }

    public AnimatedButton ResetButton { get; }

    public AnimatedButton SaveButton { get; }

    public AnimatedButton LoadButton { get; }

    /// <summary>The province that takes in others, or <see cref="None"/>.</summary>
    public int PrincipalProvinceIndex { get; private set; } = None;

    /// <summary>Its name and country.</summary>
    [ObservableProperty]
    public partial string PrincipalName { get; private set; } = NoProvince;

    /// <summary>The last thing that there was to say.</summary>
    [ObservableProperty]
    public partial string Message { get; private set; } = "";

    /// <summary>The province under the pointer and those around it.</summary>
    [ObservableProperty]
    public partial string HoverLabel { get; private set; } = "";

    public static string EntityListToString(IEnumerable<Province> entities) => $"Neighbours: {string.Join(", ", entities.Select(entity => entity.name))}";

    protected override void OnCreated()
    {
        _map = WorldMap.Current!;
        // ResetMap depends on this export, so it is made before any land is moved or any name
        // cleared.
        _untouched = _map.Export();
        // The numbers listed here belong to provinces that Land.Move refuses to change, as giver
        // or as taker.
        Land = new MovedLand(_map.Shapes, FixedPlace.ReadAll("Provinces").Select(place => place.Index).ToHashSet());
        _files = new GeoData(_map, Land);
        Log.Info($"countries {_map.Countries.Count}");
        Log.Info($"provinces {_map.Provinces.Count}");
        foreach (var country in _map.Countries)
            Log.Info($"{country.name} Index: {country.Index}              provincesInCountry: {country.provinces.Count}");
        _map.OnMapClick.Add(OnClick);
        ToolFile.Try(() => $"{ProvincesDataWrapper.Apply(_map)} provinces have the attributes of {ProvincesDataWrapper.FileName}.");
    }

    protected override void OnFrame()
    {
        ObeyKeys();
        // Null when the pointer is off the map or over the sea; the label is then empty.
        var piece = _map.PointedPlace is { } place ? _map.Shapes.PartAt(place) : null;
        if (_hovered == (piece, Land.Version))
            return;
        _hovered = (piece, Land.Version);
        HoverLabel = piece is null ? "" : Describe(piece);
    }

    private string Describe(LandPart piece)
    {
        var holder = _map.Provinces[Land.HolderOf(piece)];
        // Pieces are turned into their present holders, so a neighbour that was taken over counts
        // for its new province. If the pieces around are held by 4, 4 and 7 and this one by 7,
        // only 4 remains.
        var neighbours = Land.NeighboursOf(piece).Select(Land.HolderOf).Distinct().Where(province => province != holder.Index).ToList();
        var name = $"{holder.name}, {_map.Countries[holder.countryIndex].name}";
        return neighbours.Count == 0 ? name : $"{name}\n{EntityListToString(neighbours.Select(province => _map.Provinces[province]))}";
    }

    private void OnClick(MapClick click)
    {
        // While the province grows by itself, a click must not change which province is growing.
        if (AutoExpand || _map.Shapes.PartAt(click.Point) is not { } piece)
            return;
        // Button 0 selects the present holder, and other buttons give the piece to the principal
        // province. When that fails, a reason is told only if the principal province or the
        // piece's first province is fixed; Find gives 0 if neither is, for example when the piece
        // already belongs there.
        if (click.Button == 0)
            Select(Land.HolderOf(piece));
        else if (PrincipalProvinceIndex == None)
            Tell("Select a province first: it takes in what you click with the right button.");
        else if (!ExpandProvince(piece) && Array.Find([PrincipalProvinceIndex, piece.Province], Land.IsFixed) is var known and > 0)
            Tell($"{_map.Provinces[known].name} stays as it is: the game knows it by its number.");
    }

    private void Select(int province)
    {
        SelectPrincipalProvince(province);
        var country = _map.Countries[_map.Provinces[province].countryIndex];
        // A province that has lost all its land is still listed in its country, so it is left out
        // here.
        _countryProvinces = [.. country.provinces.Where(other => Land.HasLand(other.Index))];
        // The old position belonged to another list; the next O begins with the first province.
        _iteratedIndex = -1;
        Tell($"Selected {country.name} provinces count: {_countryProvinces.Count}");
    }

    private void SelectPrincipalProvince(int newProvinceIndex)
    {
        var province = _map.Provinces[newProvinceIndex];
        Log.Info($"{province.name} {newProvinceIndex} {province.countryIndex}");
        PrincipalProvinceIndex = newProvinceIndex;
        PrincipalName = $"{province.name}, {_map.Countries[province.countryIndex].name}";
    }

    /// <summary>Moves a piece of land, with its islands if it is a mainland, into the principal province.</summary>
    private bool ExpandProvince(LandPart region)
    {
        var source = _map.Provinces[Land.HolderOf(region)];
        // The name is read before the move, because Move clears it when the source loses its last
        // land.
        var (name, principal) = (source.name, _map.Provinces[PrincipalProvinceIndex]);
        if (!Move(region, principal.Index))
            return false;
        Tell($"Province {name} conquered by {principal.name}!");
        return true;
    }

    private bool Move(LandPart region, int province)
    {
        // Read before the move: afterwards HolderOf would give the new province.
        var source = Land.HolderOf(region);
        if (!Land.Move(region, province))
            return false;
        // A province can lose a piece and go on, for instance when only an island of it was taken.
        if (Land.HasLand(source))
            return true;
        // What has no land left is no province any more.
        _map.Provinces[source].name = "";
        _countryProvinces.Remove(_map.Provinces[source]);
        return true;
    }

    /// <summary>Makes the country of the principal province one province, which is its first one.</summary>
    private void MergeAllProvinces()
    {
        if (PrincipalProvinceIndex == None)
        {
            Tell("Select a province of the country first.");
            return;
        }
        var country = _map.Countries[_map.Provinces[PrincipalProvinceIndex].countryIndex];
        // Copied into a list before anything moves, because the filter depends on who holds land.
        // Fixed provinces stay out: if 12, 15 and 20 have land and 15 is fixed, 20 goes into 12
        // and 15 remains.
        var provinces = country.provinces.Where(province => Land.HasLand(province.Index) && !Land.IsFixed(province.Index)).ToList();
        // An island may already have followed its mainland when its turn comes; Move then returns
        // false and changes nothing.
        foreach (var region in provinces.Skip(1).SelectMany(province => Land.PiecesOf(province.Index)))
            Move(region, provinces[0].Index);
        // The list is empty if each province with land is fixed; the selection then stays as it
        // was.
        if (provinces.Count > 0)
            Select(provinces[0].Index);
    }

    private void Blink(int province, Rgba32 start, Rgba32 end, float seconds, float speed)
    {
        // Land may have come from several provinces, and the map blinks by province number, so
        // each province that a piece first belonged to is blinked once.
        foreach (var land in Land.PiecesOf(province).Select(piece => piece.Province).Distinct())
            _map.BlinkProvince(land, start, end, seconds, speed);
    }

    private void SaveAllData() => Message = ToolFile.Try(() =>
    {
        _files.Save();
        return $"Saved in {GeoData.Folder}";
    });

    private void LoadAllData() => Message = ToolFile.Try(() =>
    {
        _files.Load();
        // Comes after the load, so that a load that throws leaves the selection alone.
        ForgetSelection();
        return $"Loaded from {GeoData.Folder}";
    });

    private void ResetMap()
    {
        // An empty list of joins gives each piece back to its first province and raises the
        // version, which renews the hover label.
        Land.Restore([]);
        _map.ImportCountries(_untouched.Countries);
        _map.ImportProvinces(_untouched.Provinces);
        ForgetSelection();
        Tell("The map is as it was at the start.");
    }

    /// <summary>
    /// The position of the key walk may stay, since Iterate does nothing on an empty list and
    /// Select sets it back.
    /// </summary>
    private void ForgetSelection() => (PrincipalProvinceIndex, PrincipalName, _countryProvinces) = (None, NoProvince, []);

    private void Tell(string text)
    {
        Log.Info(text);
        Message = text;
    }
}
