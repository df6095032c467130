namespace Kestrava.Game.Map.Overlay;

/// <summary>The sign of a building on the map.</summary>
public sealed class GameMarker : MapMarker
{
    /// <summary>Takes the sign off the map.</summary>
    public void DestroyGameMarker() => Owner.Destroy();
}
