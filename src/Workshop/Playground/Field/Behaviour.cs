using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Something that a thing on the field does. It can be switched off alone, while the thing stays.</summary>
public abstract class Behaviour : Component
{
    public bool IsOn { get; set; } = true;

    public Body Body => field ??= Owner.GetComponent<Body>()!;

    protected sealed override void OnFrame()
    {
        if (IsOn)
            EachFrame();
    }

    protected virtual void EachFrame()
    {
    }
}
