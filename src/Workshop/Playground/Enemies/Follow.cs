namespace Kestrava.Workshop.Playground;

/// <summary>What an enemy does about the hero as soon as it knows him.</summary>
public abstract class Follow : Behaviour
{
    protected Body? Hero { get; private set; }

    public void Construct(Body? hero) => Hero = hero;
}
