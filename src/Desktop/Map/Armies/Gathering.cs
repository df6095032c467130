using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Decides which armies share a place of the screen.</summary>
internal static class Gathering
{
    // Who is together stays together until they are this much further apart, or plates would flicker.
    private const float Loyalty = 1.5f;

    // In units of a plate.
    private const float PileReach = 14;
    private const float BattleReach = 60;
    private const float SumWidth = 53;
    private const float SumHeight = 28;

    private static readonly Sprite _anyFlag = new(SpriteCategory.Flag, "");

    /// <param name="tokens">The armies in view, by their map objects.</param>
    /// <param name="size">How large they are drawn.</param>
    public static List<Stand> Gather(Dictionary<MovingObject, Token> tokens, PieceSize size)
    {
        var stands = new List<Stand>();
        var hosts = new Dictionary<Sprite, List<Stand>>();
        var joined = new HashSet<Token>();
        foreach (var token in tokens.Values)
        {
            if (joined.Contains(token))
                continue;
            if (!size.IsFar && FoeOf(token, tokens) is { } foe)
            {
                joined.Add(foe);
                var isWest = token.Place.X < foe.Place.X;
                stands.Add(new Stand(StandKind.Battle, size, isWest ? token : foe, isWest ? foe : token));
                continue;
            }
            if (!MayShare(token, size))
            {
                stands.Add(new Stand(StandKind.Single, size, token));
                continue;
            }
            // From near, armies of any flag can pile up.
            var flag = size.IsFar ? token.Piece.Flag : _anyFlag;
            if (!hosts.TryGetValue(flag, out var near))
                hosts[flag] = near = [];
            if (near.Find(stand => AreTogether(stand.First, token, size)) is { } host)
            {
                if (size.IsFar || !host.CountWithLike(token))
                    host.Add(token, size.IsFar ? StandKind.Sum : StandKind.Pile);
                continue;
            }
            var own = new Stand(StandKind.Single, size, token);
            near.Add(own);
            stands.Add(own);
        }
        stands.ForEach(stand => stand.Measure());
        return stands;
    }

    /// <summary>Where armies fight, from afar: one place for all battles that are close together.</summary>
    public static List<SKPoint> Battles(Dictionary<MovingObject, Token> tokens, PieceSize size)
    {
        var battles = new List<SKPoint>();
        foreach (var token in tokens.Values)
        {
            if (FoeOf(token, tokens) is not { } foe)
                continue;
            var place = new SKPoint((token.Place.X + foe.Place.X) / 2, (token.Place.Y + foe.Place.Y) / 2);
            if (!battles.Exists(other => SKPoint.Distance(other, place) < BattleReach * size.Unit))
                battles.Add(place);
        }
        return battles;
    }

    /// <summary>The army it shares a battle with, if that sees it the same way.</summary>
    private static Token? FoeOf(Token token, Dictionary<MovingObject, Token> tokens) =>
        token.Piece.Foe is { } foe && tokens.GetValueOrDefault(foe) is { } other && other.Piece.Foe == token.Army ? other : null;

    /// <summary>The selected army stays in sight, and from near, those on the march only pass by.</summary>
    private static bool MayShare(Token token, PieceSize size) => !token.Piece.IsSelected && (size.IsFar || !token.Army.IsMoving);

    private static bool AreTogether(Token host, Token token, PieceSize size)
    {
        var (width, height) = size.IsFar ? (SumWidth, SumHeight) : (PileReach, PileReach);
        var unit = token.Host == host ? Loyalty * size.Unit : size.Unit;
        return Math.Abs(token.Place.X - host.Place.X) < width * unit && Math.Abs(token.Place.Y - host.Place.Y) < height * unit;
    }
}
