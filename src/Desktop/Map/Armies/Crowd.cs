using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Pushes plates off each other. A few rounds with each frame, from where they stood last, let them glide.</summary>
internal sealed class Crowd
{
    private const int RoundsAtFirst = 40;
    private const int RoundsPerFrame = 5;

    // So many that nobody sees how quickly they part.
    private const int Many = 600;
    private const int RoundsWithMany = 2;

    // How much of its way back to its true place a plate keeps with each frame.
    private const float Drift = 0.97f;

    // Two that overlap each give way by this share of it.
    private const float Yield = 0.28f;

    private readonly Body[] _bodies;
    private readonly float _widest;

    private Crowd(List<Stand> stands)
    {
        _bodies = [.. stands.Select(stand => new Body(stand.Box, stand.First))];
        Array.Sort(_bodies, (a, b) => a.X.CompareTo(b.X));
        foreach (var body in _bodies)
            _widest = Math.Max(_widest, 2 * body.HalfWidth);
    }

    /// <param name="stands">What is to be seen.</param>
    /// <param name="reach">How far from its place nothing may go.</param>
    /// <param name="letters">What they should not cover if there is room elsewhere.</param>
    /// <param name="signs">What they must not cover.</param>
    /// <param name="isFirst">Settles everything at once instead of letting it glide.</param>
    public static void Spread(List<Stand> stands, float reach, IReadOnlyList<SKRect> letters, IReadOnlyList<SKRect> signs, bool isFirst)
    {
        foreach (var stand in stands)
            stand.First.Shift = new SKPoint(stand.First.Shift.X * Drift, stand.First.Shift.Y * Drift);
        var crowd = new Crowd(stands);
        var (soft, hard) = (Obstacles(letters), Obstacles(signs));
        var rounds = isFirst ? RoundsAtFirst : stands.Count > Many ? RoundsWithMany : RoundsPerFrame;
        for (var round = 0; round < rounds; round++)
        {
            // In the end, it matters more that each army can be read than what it covers.
            var hasMoved = round < rounds - 1 && crowd.Leave(soft);
            hasMoved |= crowd.PushEachOther();
            hasMoved |= crowd.Leave(hard);
            if (!hasMoved)
                break;
            crowd.Hold(reach);
        }
        foreach (var body in crowd._bodies)
            body.Leader!.Shift = new SKPoint(body.ShiftX, body.ShiftY);
    }

    private static Body[] Obstacles(IReadOnlyList<SKRect> boxes) => [.. boxes.Select(box => new Body(box, null))];

    private bool PushEachOther()
    {
        var hasPushed = false;
        for (var i = 0; i < _bodies.Length; i++)
        {
            ref var a = ref _bodies[i];
            // They are sorted from west to east, and a push changes little in that.
            for (var j = i + 1; j < _bodies.Length && _bodies[j].X - a.X < _widest; j++)
            {
                ref var b = ref _bodies[j];
                if (!a.Overlaps(b, out var width, out var height))
                    continue;
                hasPushed = true;
                var (x, y) = width < height ? (a.X <= b.X ? -width : width, 0f) : (0f, a.Y <= b.Y ? -height : height);
                a.Move(x * Yield, y * Yield);
                b.Move(-x * Yield, -y * Yield);
            }
        }
        return hasPushed;
    }

    /// <summary>Takes plates off what gives no way, rather up or down than aside.</summary>
    private bool Leave(Body[] obstacles)
    {
        var hasMoved = false;
        foreach (ref var body in _bodies.AsSpan())
        {
            foreach (ref var box in obstacles.AsSpan())
            {
                if (!body.Overlaps(box, out var width, out var height))
                    continue;
                hasMoved = true;
                if (height < width * 1.6f)
                    body.Move(0, (body.Y < box.Y ? -0.5f : 0.5f) * height);
                else
                    body.Move((body.X < box.X ? -0.5f : 0.5f) * width, 0);
            }
        }
        return hasMoved;
    }

    private void Hold(float reach)
    {
        foreach (ref var body in _bodies.AsSpan())
        {
            var length = MathF.Sqrt(body.ShiftX * body.ShiftX + body.ShiftY * body.ShiftY);
            if (length > reach)
                body.Move(body.ShiftX * (reach / length - 1), body.ShiftY * (reach / length - 1));
        }
    }

    // Plain numbers: with each frame, thousands of pairs are compared.
    private struct Body(SKRect box, Token? leader)
    {
        public readonly Token? Leader = leader;
        public readonly float HalfWidth = box.Width / 2;
        public readonly float HalfHeight = box.Height / 2;
        public float X = box.MidX;
        public float Y = box.MidY;
        public float ShiftX = leader?.Shift.X ?? 0;
        public float ShiftY = leader?.Shift.Y ?? 0;

        public readonly bool Overlaps(in Body other, out float width, out float height)
        {
            width = HalfWidth + other.HalfWidth - Math.Abs(X - other.X);
            height = HalfHeight + other.HalfHeight - Math.Abs(Y - other.Y);
            return width > 0 && height > 0;
        }

        public void Move(float x, float y)
        {
            X += x;
            Y += y;
            ShiftX += x;
            ShiftY += y;
        }
    }
}
