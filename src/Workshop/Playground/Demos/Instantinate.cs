using System.Numerics;

namespace Kestrava.Workshop.Playground;

/// <summary>Makes one thing after its template as soon as it starts.</summary>
public sealed class Instantinate : Behaviour
{
    public Action<Vector3> Template { get; set; } = _ => { };

    public Vector3 InstPoint { get; set; }

    protected override void OnStarted() => Template(InstPoint);
}
