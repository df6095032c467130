namespace Kestrava.Game.Country;

/// <summary>Values that stay between 0 and 1.</summary>
internal static class Share
{
    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    /// <summary>Brings a leaning between -1 and 1 onto the same scale.</summary>
    public static float FromLeaning(float leaning) => Clamp01((leaning + 1) / 2);
}
