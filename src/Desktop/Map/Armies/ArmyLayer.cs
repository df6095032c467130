using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Trials;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The armies of the map as pieces: where they stand in this frame, what they look like, and which one is under the pointer.</summary>
internal sealed class ArmyLayer
{
    // Around the view, armies already keep out of each other's way.
    private const float Margin = 70;

    // From further away than this, who is neither friend nor foe is left out: the world would disappear below all its armies.
    private const float NeighboursZoom = 0.5f;
    private const float OthersZoom = 0.14f;

    private const float SwordsRadius = 8;
    private const float FireMomentsPerSecond = 8;

    private readonly Dictionary<MovingObject, Token> _tokens = [];
    private List<Stand> _stands = [];
    private List<SKPoint> _farBattles = [];
    private PieceSize _size;
    private float _zoom;
    private long _frame;
    private float _fireTime;

    private int FireMoment => (int)(_fireTime * FireMomentsPerSecond);

    /// <summary>What the armies cover, in pixels, for those who write names around them.</summary>
    public IEnumerable<SKRect> Boxes => _stands.Select(stand => stand.Surroundings);

    /// <param name="moment">What is to be seen.</param>
    /// <param name="letters">The names of countries, which armies leave readable from afar.</param>
    public void Follow(MapMoment moment, IEnumerable<SKRect> letters)
    {
        var size = PieceSize.At(moment);
        _frame++;
        // Where time stands still, the guns are silent.
        if (!moment.Map.IsPaused)
            _fireTime += Clock.RealFrameTime;
        FollowArmies(moment);
        _stands = Gathering.Gather(_tokens, size);
        _farBattles = size.IsFar ? Gathering.Battles(_tokens, size) : [];
        Crowd.Spread(
            _stands,
            // The few that are left from furthest away have room to leave the names of their small countries.
            reach: (moment.Map.Zoom > NeighboursZoom ? 56 : size.IsFar ? 32 : 26) * moment.PixelScale,
            letters: size.IsFar ? [.. letters] : [],
            signs: [.. _farBattles.Select(place => Around(place, size))],
            isFirst: size != _size);
        _stands.Sort((a, b) => (a.Rank, a.At.Y).CompareTo((b.Rank, b.At.Y)));
        (_size, _zoom) = (size, moment.Map.Zoom);
    }

    /// <summary>Adds where plates have glided to, and the moment of the fire wherever there is some.</summary>
    public void AddTo(ref HashCode sum)
    {
        foreach (var stand in _stands)
        {
            sum.Add(new SKPointI((int)MathF.Round(stand.At.X), (int)MathF.Round(stand.At.Y)));
            sum.Add(stand.First.Presence);
            if (stand.Kind == StandKind.Battle)
                sum.Add(FireMoment);
        }
    }

    public void Paint(SKCanvas canvas, StampStore stamps, MovingObject? hovered)
    {
        var targets = _tokens.Values.Select(token => token.Piece.Target).OfType<MovingObject>().ToHashSet();
        var painter = new ArmyPainter(canvas, stamps, _size, FireMoment, hovered, targets);
        foreach (var stand in _stands)
            painter.PaintAirfield(stand);
        foreach (var stand in _stands)
            painter.Paint(stand);
        foreach (var place in _farBattles)
            stamps.Get(new SwordsLook(SwordsRadius * _size.Unit / PieceSize.FarUnit)).Put(canvas, place);
    }

    /// <summary>
    /// The army under the pointer. Of several, the player's own comes first, and an enemy's while one of his own is
    /// selected and waits for an order.
    /// </summary>
    public ArmyHit? HitAt(MapMoment moment, SKPoint pixel)
    {
        // What lies on top comes last.
        var hits = _stands.AsEnumerable().Reverse().Select(stand => (Stand: stand, Token: stand.Hit(pixel))).Where(hit => hit.Token is not null).ToList();
        if (hits.Count == 0)
            return null;
        var isOrdering = moment.Map.MovingObjects.Any(army => army.Piece is { IsSelected: true, Standing: Standing.Own });
        var wanted = isOrdering ? Standing.Enemy : Standing.Own;
        var (stand, token) = hits.OrderByDescending(hit => hit.Token!.Piece.Standing == wanted).First();
        return new ArmyHit(token!.Army, stand.Kind == StandKind.Sum ? stand.PartingZoom(moment.Map.Zoom) : null);
    }

    /// <summary>The middle of the lower edge of what stands where the army does; nothing if that cannot be seen.</summary>
    public SKPoint? FootOf(MovingObject army) => _stands.Find(stand => stand.Tokens.Any(token => token.Army == army))?.Foot;

    private static SKRect Around(SKPoint place, PieceSize size)
    {
        var reach = SwordsRadius * size.Unit / PieceSize.FarUnit;
        return SKRect.Create(place.X - reach, place.Y - reach, 2 * reach, 2 * reach);
    }

    private static bool IsShown(in ArmyPiece piece, float zoom) => piece.Standing switch
    {
        Standing.Other => zoom < OthersZoom,
        Standing.Neighbour => zoom < NeighboursZoom,
        _ => true,
    };

    private void FollowArmies(MapMoment moment)
    {
        foreach (var army in moment.Map.ShowsOnlyLand ? [] : moment.Map.MovingObjects)
        {
            if (!army.IsActiveAndEnabled)
                continue;
            var place = moment.Locate(army.Position);
            if (!moment.Sees(place, Margin * moment.PixelScale) || army.Piece is not { } piece)
                continue;
            var isShown = IsShown(piece, moment.Map.Zoom);
            // Only the zoom lets armies fade. Who comes into view is there at once.
            if (!_tokens.TryGetValue(army, out var token) && isShown)
                _tokens[army] = token = new Token(army, presence: IsShown(piece, _zoom) ? 1 : 0);
            token?.Fade(isShown);
            if (token?.Presence > 0)
                token.Follow(piece, place, _frame);
        }
        foreach (var (army, token) in _tokens)
        {
            if (token.LastFrame != _frame)
                _tokens.Remove(army);
        }
    }
}
