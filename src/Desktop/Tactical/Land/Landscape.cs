using Kestrava.Game.Military;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

internal enum TreeKind
{
    Broadleaf,
    Conifer,
    Palm,

    /// <summary>Broad crowns close together, palms among them.</summary>
    Jungle,
}

/// <summary>All that makes one country side look different from another.</summary>
internal sealed record Landscape
{
    public static readonly Landscape Green = new()
    {
        Sky = new(0xFF9FC0CF),
        LowSky = new(0xFFF3E4C2),
        Haze = new(0xFFC9D6C8),
        Sun = new(0xFFFFEFC4),
        Shade = new(0xFF2E4A58),
        LowGround = new(0xFF5E7E42),
        HighGround = new(0xFF8FA354),
        DryGround = new(0xFFB4AC62),
        Rock = new(0xFF8E8768),
        WoodFloor = new(0xFF48663A),
        Dust = new(0xFFA8966C),
        Road = new(0xFFC9B588),
        Roadside = new(0xFF7C7448),
        Bank = new(0xFFB3A673),
        DeepWater = new(0xFF2C6274),
        ShallowWater = new(0xFF7FB6BC),
        Leaf = new(0xFF466C36),
        DarkLeaf = new(0xFF284628),
        LightLeaf = new(0xFF8DA64C),
        Roof = new(0xFFB46246),
        Fields = [new(0xFFD3B960), new(0xFFA9AC52), new(0xFF7F9A46), new(0xFFA08558), new(0xFFC4AE66)],
        FieldStrength = 0.62f,
    };

    public static readonly Landscape Jungle = new()
    {
        Sky = new(0xFF9DBCC0),
        LowSky = new(0xFFE9E6C8),
        Haze = new(0xFFBBD0BE),
        Sun = new(0xFFFFF0BC),
        Shade = new(0xFF1F4248),
        LowGround = new(0xFF44703C),
        HighGround = new(0xFF78984A),
        DryGround = new(0xFF98904E),
        Rock = new(0xFF787660),
        WoodFloor = new(0xFF2E5230),
        Dust = new(0xFFA47C58),
        Road = new(0xFFC0906A),
        Roadside = new(0xFF6E5838),
        Bank = new(0xFF8A8A56),
        DeepWater = new(0xFF4C6452),
        ShallowWater = new(0xFF98A47C),
        Leaf = new(0xFF2F6636),
        DarkLeaf = new(0xFF193F26),
        LightLeaf = new(0xFF74A044),
        Roof = new(0xFFA88C60),
        Fields = [new(0xFF6E9A4C), new(0xFF8AA456), new(0xFF5C8A50)],
        FieldStrength = 0.3f,
        Trees = TreeKind.Jungle,
    };

    public static readonly Landscape Desert = new()
    {
        Sky = new(0xFF9DBBC4),
        LowSky = new(0xFFF8E2B8),
        Haze = new(0xFFE6D0A6),
        Sun = new(0xFFFFF0C8),
        Shade = new(0xFF5A4058),
        LowGround = new(0xFFC39A5E),
        HighGround = new(0xFFE0BD7E),
        DryGround = new(0xFFD0A468),
        Rock = new(0xFFA97850),
        WoodFloor = new(0xFF9C9452),
        Dust = new(0xFFD2AE78),
        Road = new(0xFFEBD3A0),
        Roadside = new(0xFF9C7444),
        Bank = new(0xFF8FA054),
        DeepWater = new(0xFF2F7478),
        ShallowWater = new(0xFF8CC6B8),
        Leaf = new(0xFF6C7E3C),
        DarkLeaf = new(0xFF46562E),
        LightLeaf = new(0xFFA9AE58),
        Roof = new(0xFFD8BC8C),
        Fields = [new(0xFFA8A456), new(0xFFC89C5C), new(0xFF98984E)],
        FieldStrength = 0.25f,
        Trees = TreeKind.Palm,
        HasDunes = true,
    };

    public static readonly Landscape Winter = new()
    {
        Sky = new(0xFF8FA9BF),
        LowSky = new(0xFFF2DFD2),
        Haze = new(0xFFCBD6E0),
        Sun = new(0xFFFFF1DC),
        Shade = new(0xFF56739C),
        LowGround = new(0xFFCCD9E2),
        HighGround = new(0xFFF4F6F4),
        DryGround = new(0xFFDFE2DC),
        Rock = new(0xFF8F959A),
        WoodFloor = new(0xFFB4C4CC),
        Dust = new(0xFFDDE4E8),
        Road = new(0xFFA79C8C),
        Roadside = new(0xFFD5DADB),
        Bank = new(0xFFEDF2F3),
        DeepWater = new(0xFF5F8CA3),
        ShallowWater = new(0xFFBFD8E2),
        Leaf = new(0xFF3F5E58),
        DarkLeaf = new(0xFF2A4148),
        LightLeaf = new(0xFFEEF3F4),
        Roof = new(0xFFE9EEF1),
        Fields = [new(0xFFC4C4B4), new(0xFFD9DFDF), new(0xFFB5BDBE)],
        FieldStrength = 0.38f,
        Trees = TreeKind.Conifer,
        IsFrozen = true,
        Grain = 0.35f,
    };

    public required SKColor Sky { get; init; }

    public required SKColor LowSky { get; init; }

    public required SKColor Haze { get; init; }

    /// <summary>What light adds to a colour.</summary>
    public required SKColor Sun { get; init; }

    /// <summary>What shadow makes of it.</summary>
    public required SKColor Shade { get; init; }

    public required SKColor LowGround { get; init; }

    public required SKColor HighGround { get; init; }

    public required SKColor DryGround { get; init; }

    public required SKColor Rock { get; init; }

    public required SKColor WoodFloor { get; init; }

    /// <summary>What wheels and shells throw up.</summary>
    public required SKColor Dust { get; init; }

    public required SKColor Road { get; init; }

    public required SKColor Roadside { get; init; }

    public required SKColor Bank { get; init; }

    public required SKColor DeepWater { get; init; }

    public required SKColor ShallowWater { get; init; }

    public required SKColor Leaf { get; init; }

    public required SKColor DarkLeaf { get; init; }

    public required SKColor LightLeaf { get; init; }

    public required SKColor Roof { get; init; }

    public required IReadOnlyList<SKColor> Fields { get; init; }

    /// <summary>How much the fields differ from open land.</summary>
    public required float FieldStrength { get; init; }

    public TreeKind Trees { get; init; }

    public bool HasDunes { get; init; }

    /// <summary>Ice on the water, snow on everything.</summary>
    public bool IsFrozen { get; init; }

    /// <summary>How much single points of the ground differ.</summary>
    public float Grain { get; init; } = 1;

    public static Landscape Of(BattleLand land) => land switch
    {
        BattleLand.Jungle => Jungle,
        BattleLand.Desert => Desert,
        BattleLand.Snow => Winter,
        _ => Green,
    };
}
