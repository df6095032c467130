/*
 * Draws a whole stand onto a canvas from three stores of stamps, one for each type of look. Put
 * goes by the kind of the stand: a battle gets two figures and one shared plate, a sum a single
 * plate, and the rest a plate for each army. Figures go down before plates, so the plates stay
 * readable on top.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws armies from pictures that are painted once for each look.</summary>
internal sealed class ArmyPictures
{
    private readonly StampStore<PlateLook> _plates = new(PlatePainter.Paint);
    private readonly StampStore<BattleLook> _battles = new(PlatePainter.Paint);
    private readonly StampStore<FigureLook> _figures = new(FigurePainter.Paint);

    public void Advance()
    {
        // Nothing else here advances the stores, so a new one needs its call too.
        _plates.Advance();
        _battles.Advance();
        _figures.Advance();
    }

    public void Put(SKCanvas canvas, Stand stand, PieceSize size)
    {
        if (stand.Kind == StandKind.Battle)
        {
            var apart = new SKPoint(size.Figure * 0.86f, 0);
            PutFigure(canvas, stand.First, stand.At - apart, size.Figure);
            PutFigure(canvas, stand.Tokens[1], stand.At + apart, size.Figure);
            _battles.Get(stand.BattleLook()).Put(canvas, stand.At);
            return;
        }
        // Outside battles, only the first army shows figures, and none from afar.
        if (!size.IsFar)
            PutGroup(canvas, stand.First, stand.At, size);
        if (stand.Kind == StandKind.Sum)
        {
            _plates.Get(stand.SumLook()).Put(canvas, stand.At);
            return;
        }
        for (var i = 0; i < stand.Tokens.Count; i++)
            _plates.Get(PlateLook.Of(stand.Tokens[i].Piece, size)).Put(canvas, stand.RowOf(i));
    }

    /// <summary>From close up, the larger the army, the more figures.</summary>
    private void PutGroup(SKCanvas canvas, Token army, SKPoint place, PieceSize size)
    {
        // Twelve units ask for three figures, but a MostFigures of 2 leaves two.
        var count = Math.Min(size.MostFigures, army.Piece.Count switch { >= 9 => 3, >= 4 => 2, _ => 1 });
        var forward = army.FacesLeft ? -size.Figure : size.Figure;
        if (count > 2)
            PutFigure(canvas, army, place + new SKPoint(forward * 0.8f, -size.Figure * 0.36f), size.Figure * 0.8f, isBehind: true);
        if (count > 1)
            PutFigure(canvas, army, place + new SKPoint(-forward * 0.8f, -size.Figure * 0.3f), size.Figure * 0.84f, isBehind: true);
        // Of two figures, the front one steps forward to balance the one behind; of three, it
        // stays in the middle.
        PutFigure(canvas, army, place + new SKPoint(count == 2 ? forward * 0.3f : 0, 0), size.Figure);
    }

    private void PutFigure(SKCanvas canvas, Token army, SKPoint place, float height, bool isBehind = false) =>
        _figures.Get(FigureLook.Of(army, height) with { IsBehind = isBehind }).Put(canvas, place);
}
