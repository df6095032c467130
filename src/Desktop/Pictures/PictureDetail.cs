namespace Kestrava.Desktop.Pictures;

/// <summary>How much of a picture a control shows.</summary>
public enum PictureDetail
{
    Usual,

    /// <summary>For the largest thing in a window. Only flags and persons have more to show than usual.</summary>
    Large,

    /// <summary>Nothing but the colours, as a background.</summary>
    Colours,
}
