namespace Kestrava.Desktop.Map;

/// <summary>How large armies are drawn: far away as small plates, nearer with a figure, from close up as a group.</summary>
/// <param name="Unit">Pixels per unit in which plates are measured; in the middle view, a unit of the interface.</param>
/// <param name="Figure">The height of a figure in pixels.</param>
/// <param name="MostFigures">How many figures may stand for one large army; none from afar.</param>
internal readonly record struct PieceSize(float Unit, float Figure, int MostFigures)
{
    /// <summary>Beyond this zoom, armies are small plates without a figure.</summary>
    public const float FarZoom = 0.08f;

    /// <summary>The unit of plates from afar, in units of the interface.</summary>
    public const float FarUnit = 0.68f;

    private const float CloseZoom = 0.03f;

    public bool IsFar => MostFigures == 0;

    public float PlateHeight => 25 * Unit;

    public static PieceSize At(MapMoment moment)
    {
        var pixel = moment.PixelScale * moment.Map.Look.unitScale;
        return moment.Map.Zoom switch
        {
            > FarZoom => new PieceSize(FarUnit * pixel, 0, 0),
            < CloseZoom => new PieceSize(1.3f * pixel, 58 * pixel, 3),
            _ => new PieceSize(pixel, 36 * pixel, 1),
        };
    }
}
