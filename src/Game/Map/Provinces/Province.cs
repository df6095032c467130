using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>A province of the running game: its land, name and owner. What stands on it is told in the other files.</summary>
public sealed partial class Province
{
    private readonly WorldMap _worldMap;
    private string _name;

    internal Province(WorldMap map, ProvinceShape shape)
    {
        _worldMap = map;
        _name = shape.Name;
        Shape = shape;
    }

    public ProvinceShape Shape { get; }

    /// <summary>The position in <see cref="WorldMap.Provinces"/>, for ever.</summary>
    public int Index => Shape.Index;

    public string name
    {
        get => _name;
        set
        {
            _name = value;
            _worldMap.MarkChanged();
        }
    }

    /// <summary>The country that owns it; changed by <see cref="WorldMap.TransferProvince"/>.</summary>
    public int countryIndex { get; internal set; }

    /// <summary>A point well inside the largest region, on dry land.</summary>
    public MapPoint Centre => Shape.Centre;

    /// <summary>The connected pieces of land, the largest first.</summary>
    public IReadOnlyList<LandPart> Regions => Shape.Parts;

    /// <summary>The provinces with a common land border, in a fixed order.</summary>
    public IReadOnlyList<int> neighbours => Shape.Neighbours;

    /// <summary>Values stored by name, such as "Population"; they travel with a saved game.</summary>
    public Dictionary<string, string> Attributes { get; } = [];

    /// <summary>The box that holds the largest region of each province.</summary>
    public static MapBox BoxAround(IEnumerable<Province> land) => land.Aggregate(MapBox.Empty, (all, province) => all.Add(province.Regions[0].Box));

    /// <summary>Any point on dry land of the largest region.</summary>
    public MapPoint RandomPointInside()
    {
        const int Tries = 50;
        if (Regions.Count == 0)
            return Centre;
        var box = Regions[0].Box;
        for (var i = 0; i < Tries; i++)
        {
            var point = new MapPoint(Dice.Rules.Range(box.Left, box.Right), Dice.Rules.Range(box.Bottom, box.Top));
            if (_worldMap.Shapes.PartAt(point) == Regions[0] && _worldMap.Shapes.IsLand(point))
                return point;
        }
        return Centre;
    }

    public override string ToString() => $"{Index} {_name}";
}
