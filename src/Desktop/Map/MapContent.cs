using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// What the map shows at one moment: an immutable copy, so that it can be painted while the game goes on.
/// </summary>
internal sealed record MapContent
{
    /// <summary>The country of each province.</summary>
    public required IReadOnlyList<int> Owners { get; init; }

    /// <summary>The colour of each country.</summary>
    public required IReadOnlyList<SKColor> CountryColours { get; init; }

    /// <summary>Provinces with a colour of their own, as in the map's modes and while a battle rages.</summary>
    public IReadOnlyDictionary<int, SKColor> ProvinceColours { get; init; } = new Dictionary<int, SKColor>();

    public IReadOnlyList<NamePlace> CountryNames { get; init; } = [];

    public MapLook Look { get; init; } = new();
}

/// <summary>What the player may set about the map's look.</summary>
internal sealed record MapLook
{
    public SKColor Water { get; init; } = new(0x1C, 0x2E, 0x3E);

    public SKColor Frontier { get; init; } = new(0x12, 0x18, 0x1F, 0xD0);

    public float FrontierWidth { get; init; } = 1;

    public SKColor ProvinceBorder { get; init; } = new(0x10, 0x16, 0x1D, 0x58);

    public bool ShowsCountryNames { get; init; } = true;

    public bool ShowsProvinceNames { get; init; } = true;

    public float NameSize { get; init; } = 1;

    public SKColor CountryName { get; init; } = new(0xF4, 0xF1, 0xE8);
}
