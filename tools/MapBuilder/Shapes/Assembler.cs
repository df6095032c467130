/*
 * Gives each face of the net an owner, a pair of district and piece, and merges the faces of one
 * owner into a province. The owners first come from where a face lies, then three passes correct
 * them: small gaps are filled, stray faces change piece, and pieces that are too small are
 * dissolved. All passes read and write the same owner array, so their order matters, and each sees
 * what the earlier ones changed. MakeProvinces runs them all.
 */
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.OverlayNG;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Puts the faces of the net together into provinces.</summary>
public sealed class Assembler
{
    /// <summary>Gaps between regions up to this size are errors of the layer; larger ones are seas.</summary>
    private const double LargestGapKm2 = 5000;

    /// <summary>A face with less than this share of its province went astray where lines cross twice.</summary>
    private const double StrayShare = 0.1;

    /// <summary>A province with less than this share of the usual size is none.</summary>
    private const double TinyShare = 0.15;

    private readonly IReadOnlyList<District> _districts;
    private readonly IReadOnlyDictionary<District, Cutter> _cutters;
    private readonly IReadOnlyList<Polygon> _faces;
    private readonly CommonBorders _borders;

    /// <summary>For each face its district and the piece of it; the district is -1 for water.</summary>
    private readonly (int District, int Piece)[] _owners;

    public Assembler(IReadOnlyList<District> districts, IReadOnlyDictionary<District, Cutter> cutters, IReadOnlyList<Polygon> faces)
    {
        _districts = districts;
        _cutters = cutters;
        _faces = faces;
        // Border lengths belong to faces, not owners, so they are measured once and stay right
        // while owners change. Its indices are those of the face list.
        _borders = new CommonBorders(faces);
        _owners = new (int, int)[faces.Count];
    }

    public List<Province> MakeProvinces()
    {
        FindOwners();
        FillGaps();
        GiveStraysToNeighbours();
        DissolveTinyPieces();
        // Sorting by owner puts the provinces in order of district, then piece. A piece left
        // without faces yields no province, so a district may end up with fewer than its Pieces.
        return
        [
            .. Enumerable.Range(0, _faces.Count)
                .Where(face => _owners[face].District >= 0)
                .GroupBy(face => _owners[face], face => (Geometry)_faces[face])
                .OrderBy(faces => faces.Key)
                .Select(faces => MakeProvince(_districts[faces.Key.District], faces)),
        ];
    }

    private static Province MakeProvince(District district, IEnumerable<Geometry> faces) => new(
        [.. district.Regions.Select(region => region.Code)],
        district.Regions[0].Name,
        district.Pieces == 1 && district.HasMainRegion,
        district.Owners,
        CoverageUnion.Union(Plane.Factory.BuildGeometry(faces)));

    private void FindOwners()
    {
        var finder = new AreaFinder([.. _districts.Select(district => district.Land)]);
        for (var face = 0; face < _faces.Count; face++)
        {
            // An interior point lies inside even a crescent-shaped face, where the centroid might
            // fall outside and find the wrong district.
            var inside = _faces[face].InteriorPoint.Coordinate;
            var district = finder.At(inside);
            _owners[face] = (district, district < 0 ? 0 : PieceAt(district, inside));
        }
    }

    /// <summary>
    /// A district without a cutter is whole, so all its faces are piece 0.
    /// </summary>
    private int PieceAt(int district, Coordinate place) =>
        _cutters.TryGetValue(_districts[district], out var cutter) ? cutter.PieceAt(place) : 0;

    private void FillGaps()
    {
        for (var face = 0; face < _faces.Count; face++)
        {
            // A gap filled here counts as owned for the gaps after it. One that touches no owned
            // face stays water, whatever its size.
            if (_owners[face].District < 0 && Plane.AreaKm2(_faces[face]) < LargestGapKm2)
                _owners[face] = LongestBorder(face, owner => owner.District >= 0) ?? _owners[face];
        }
    }

    private void GiveStraysToNeighbours()
    {
        var areas = _faces.Select(Plane.AreaKm2).ToArray();
        // Smallest first, so larger faces are judged by borders already corrected. In a district
        // of 30,000 km² with 3 pieces the average is 10,000, so faces under 1,000 km² go to the
        // piece of that district with which they share most border. That may be their own; an
        // island without such a border keeps its owner.
        foreach (var face in Enumerable.Range(0, _faces.Count).OrderBy(face => areas[face]))
        {
            var (district, _) = _owners[face];
            if (district >= 0 && areas[face] < StrayShare * AverageKm2(district))
                _owners[face] = LongestBorder(face, owner => owner.District == district) ?? _owners[face];
        }
    }

    /// <summary>Where a coast is full of islands, little may be left of a piece once its strays are gone.</summary>
    private void DissolveTinyPieces()
    {
        // The list is complete before any owner changes, so faces moved below cannot alter which
        // pieces count as tiny. With an average of 10,000 km², a piece under 1,500 is dissolved.
        var tiny = Enumerable.Range(0, _faces.Count)
            .Where(face => _owners[face].District >= 0)
            .GroupBy(face => _owners[face])
            .Where(piece => piece.Sum(face => Plane.AreaKm2(_faces[face])) < TinyShare * AverageKm2(piece.Key.District))
            .ToDictionary(piece => piece.Key, piece => piece.ToList());
        foreach (var (owner, faces) in tiny)
        {
            var others = Enumerable.Range(0, _districts[owner.District].Pieces).Where(piece => !tiny.ContainsKey((owner.District, piece))).ToList();
            foreach (var face in faces)
            {
                // Each face moves by itself, so one piece may be split among several. A face that
                // touches no remaining piece, such as an island, goes to the one with the nearest
                // centre.
                _owners[face] = LongestBorder(face, other => other.District == owner.District && others.Contains(other.Piece))
                    ?? (owner.District, _cutters[_districts[owner.District]].PieceAt(_faces[face].InteriorPoint.Coordinate, others));
            }
        }
    }

    private double AverageKm2(int district) => _districts[district].Km2 / _districts[district].Pieces;

    /// <summary>
    /// Lengths are summed per owner: two faces of one piece with 30 and 25 km beat a single face of
    /// another with 40. The cast to a nullable pair makes "none" null instead of (0, 0), which is a
    /// real owner.
    /// </summary>
    private (int District, int Piece)? LongestBorder(int face, Func<(int District, int Piece), bool> isAllowed) =>
        _borders.Of(face)
            .Where(border => isAllowed(_owners[border.Key]))
            .GroupBy(border => _owners[border.Key], border => border.Value)
            .OrderByDescending(borders => borders.Sum())
            .Select(borders => ((int, int)?)borders.Key)
            .FirstOrDefault();
}
