/*
 * Draws the flying pieces of the CoinCollector in its DataContext. ShowFrame decides whether a
 * repaint is needed, and Render then paints coins first and notes over them, each at a point
 * between its start and the shared goal. Both pictures are looked up at construction, so the
 * service container must be ready before this view is made.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Desktop.Ui.Online;

/// <summary>Paints the gold and money that fly up to the player's purse.</summary>
public sealed class CoinCollectorView : Control, ILiveView
{
    private const double CoinWidth = 72;
    private const double NoteWidth = 84;

    /// <summary>Here, on the upper edge, all pieces arrive.</summary>
    private static readonly Point _goal = new(800, 0);

    private readonly Bitmap? _coin = Find("bars_1");
    private readonly Bitmap? _note = Find("money_small");
    private bool _isEmpty = true;

    public CoinCollectorView()
    {
        IsHitTestVisible = false;
        RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.HighQuality);
    }

    public bool IsSettled => true;

    public void ShowFrame()
    {
        var wasEmpty = _isEmpty;
        _isEmpty = DataContext is not CoinCollector pieces || !pieces.Coins.Concat(pieces.Notes).Any(piece => piece.IsFlying);
        // Repaints while a piece flies and once more after the last has landed, which wipes it
        // off. Later idle frames cost no repaint.
        if (!_isEmpty || !wasEmpty)
            InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        if (DataContext is not CoinCollector pieces)
            return;
        Paint(context, pieces.Coins, _coin, CoinWidth);
        Paint(context, pieces.Notes, _note, NoteWidth);
    }

    private static Bitmap? Find(string key) =>
        AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.UI, key) is { } sprite ? PictureStore.Bitmap(sprite) : null;

    private void Paint(DrawingContext context, IEnumerable<FlyingPiece> pieces, Bitmap? picture, double width)
    {
        if (picture is null)
            return;
        foreach (var piece in pieces.Where(piece => piece.IsFlying))
        {
            var size = new Size(width, width * picture.Size.Height / picture.Size.Width) * piece.Scale;
            // Starts are measured from the middle of the view, the goal from its upper left
            // corner. From (400, 300), a Way of 0.25 leads to (500, 225).
            var start = new Point(Bounds.Width / 2 + piece.Start.X, Bounds.Height / 2 + piece.Start.Y);
            var place = start + (_goal - start) * piece.Way;
            context.DrawImage(picture, new Rect(place - new Point(size.Width / 2, size.Height / 2), size));
        }
    }
}
