/*
 * Draws one stand at a time onto the canvas, as a battle, a sum or rows of armies, with marks on
 * top. Paint sets the shared _fading for the length of its call, and Put reads it for each stamp
 * it draws. PaintAirfield is a separate entry outside that span, and has to be called before Paint
 * for the ground to end up below the figures. IsParked links the two: parked aircraft come from
 * PaintAirfield and are left out of PaintGroup.
 */
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws what stands at a place from pictures that are painted once for each look.</summary>
internal sealed class ArmyPainter(SKCanvas canvas, StampStore stamps, PieceSize size, int fireMoment, MovingObject? hovered, HashSet<MovingObject> targets)
{
    private static readonly SKColor _loss = new(0xFF, 0xA2, 0x92);

    private SKPaint? _fading;

    /// <summary>Draws the airfield of a resting air group. It lies on the ground, below whatever stands near by.</summary>
    public void PaintAirfield(Stand stand)
    {
        var army = stand.First;
        // The count is capped, so groups beyond the cap share one look.
        if (!size.IsFar && stand.Kind != StandKind.Battle && IsParked(army))
            Put(new AirfieldLook(army.Piece.Figure, army.IsEnemy, Math.Min(stand.CountOf(army), AirfieldLook.MostParked), size.Unit), stand.At);
    }

    public void Paint(Stand stand)
    {
        // The presence of the first army fades the whole stand, whoever else is in it.
        using var fading = stand.First.Presence < 1 ? Paints.Fill(SKColors.White.Fade(stand.First.Presence)) : null;
        _fading = fading;
        if (stand.Kind == StandKind.Battle)
            PaintBattle(stand);
        else if (stand.Kind == StandKind.Sum)
            Put(stand.SumLook() with { IsHovered = stand.Tokens.Any(IsHovered) }, stand.At);
        else
            PaintArmies(stand);
        foreach (var token in stand.Tokens)
            PaintMarks(token, stand.FigureOf(token));
        // The paint is disposed when this method returns, so the field must not carry it into a
        // later PaintAirfield.
        _fading = null;
    }

    private void PaintArmies(Stand stand)
    {
        if (!size.IsFar)
            PaintGroup(stand.First, stand.CountOf(stand.First), stand.At);
        for (var i = 0; i < stand.Tokens.Count; i++)
            Put(stand.LookOf(stand.Tokens[i]) with { IsHovered = IsHovered(stand.Tokens[i]) }, stand.RowOf(i));
    }

    private void PaintBattle(Stand stand)
    {
        Put(new GlowLook(size.Unit), stand.At);
        foreach (var army in stand.Tokens)
        {
            // The first army looks right and the other left, whatever their tokens say. At a
            // figure height of 50, the flash sits 33 pixels towards the foe and 19 up.
            var (place, forward) = (stand.FigureOf(army), army == stand.First ? size.Figure : -size.Figure);
            Put(FigureLook.Of(army, size.Figure) with { FacesLeft = army != stand.First }, place);
            if (army.Piece.IsFiring)
                Puff.Flash.Put(canvas, place + new SKPoint(forward * 0.66f, -size.Figure * 0.38f), size.Figure * 0.36f);
        }
        // No two battles fire in step.
        var moment = (fireMoment + stand.Tokens[0].Piece.Count + stand.Tokens[1].Piece.Count) % ShotsLook.Moments;
        // Counts of 3 and 4 at fire moment 5 give 12 % 6 = 0, so the moment wraps around within
        // the six pictures there are.
        Put(new ShotsLook(moment, size.Unit), stand.At);
        Put(stand.BattleLook() with { IsHovered = stand.Tokens.Any(IsHovered) }, stand.At);
    }

    /// <summary>From close up, the larger the army, the more figures.</summary>
    private void PaintGroup(Token army, int units, SKPoint place)
    {
        if (army.Piece.IsSeenFromAbove)
        {
            if (!IsParked(army))
                PaintAircraft(army, place);
            return;
        }
        var count = Math.Min(size.MostFigures, units switch { >= 9 => 3, >= 4 => 2, _ => 1 });
        var forward = army.FacesLeft ? -size.Figure : size.Figure;
        // Those behind are drawn first, for the front figure to cover them.
        if (count > 2)
            PaintFigure(army, place + new SKPoint(forward * 0.8f, -size.Figure * 0.36f), size.Figure * 0.8f, isBehind: true);
        if (count > 1)
            PaintFigure(army, place + new SKPoint(-forward * 0.8f, -size.Figure * 0.3f), size.Figure * 0.84f, isBehind: true);
        PaintFigure(army, place + new SKPoint(count == 2 ? forward * 0.3f : 0, 0), size.Figure);
    }

    /// <summary>From close up, aircraft that rest stand beside their runway.</summary>
    private bool IsParked(Token army) => army.Piece.IsSeenFromAbove && !army.Army.IsMoving && size.MostFigures > 1;

    /// <summary>One of them, or three flying in formation.</summary>
    private void PaintAircraft(Token army, SKPoint place)
    {
        var isGroup = army.Army.IsMoving && army.Piece.Count >= 3;
        if (isGroup)
        {
            // Heading counts clockwise from north and y grows downwards: at 0, back points down by
            // 0.38 of a figure. The lift is how far the lower wingman hangs below the leader, plus
            // 0.06, so 0.44 at north and 0.06 at south.
            var (sin, cos) = MathF.SinCos(army.Army.Heading * (MathF.PI / 180));
            // High enough for the plate to hide none of them.
            place.Y -= size.Figure * (Math.Max(0, cos * 0.38f + MathF.Abs(sin) * 0.42f) + 0.06f);
            var (back, aside) = (new SKPoint(-sin * size.Figure * 0.38f, cos * size.Figure * 0.38f), new SKPoint(cos * size.Figure * 0.42f, sin * size.Figure * 0.42f));
            PaintFigure(army, place + back + aside, size.Figure * 0.64f);
            PaintFigure(army, place + back - aside, size.Figure * 0.64f);
        }
        PaintFigure(army, place, size.Figure * (isGroup ? 0.64f : 0.9f));
    }

    private void PaintFigure(Token army, SKPoint place, float height, bool isBehind = false) =>
        Put(FigureLook.Of(army, height) with { IsBehind = isBehind }, place);

    private void PaintMarks(Token token, SKPoint place)
    {
        if (token is { Piece.Duration: { } days, Army.IsMoving: false } && !size.IsFar)
            Put(new LabelLook(days, Colours.Text, size.Unit), place - new SKPoint(0, size.Figure + 8 * size.Unit));
        // From afar there may be no figure to aim at, so the mark takes a fixed 20 units instead
        // of the figure height.
        if (targets.Contains(token.Army))
            Put(new AimLook(size.IsFar ? 20 * size.Unit : size.Figure), place - new SKPoint(0, size.Figure * 0.15f));
        if (token.Piece.Losses > 0 && !size.IsFar)
            Put(new LabelLook($"- {token.Piece.Losses}", _loss, size.Unit), place - new SKPoint(0, size.Figure + 8 * size.Unit));
    }

    private bool IsHovered(Token token) => token.Army == hovered;

    /// <summary>
    /// The look alone picks the stamp, so whatever changes a picture has to be part of its look.
    /// </summary>
    private void Put(ILook look, SKPoint place) => stamps.Get(look).Put(canvas, place, _fading);
}
