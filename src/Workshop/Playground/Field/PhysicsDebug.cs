using System.Numerics;

namespace Kestrava.Workshop.Playground;

public static class PhysicsDebug
{
    private static readonly Vector3[] _directions =
    [
        Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ,
    ];

    /// <summary>Shows a sphere by six red lines from its middle. From above, two of them are points.</summary>
    public static void DrawDebug(Vector3 worldPos, float radius, float seconds)
    {
        foreach (var direction in _directions)
            Field.Current.Draw(worldPos, direction * radius, seconds);
    }
}
