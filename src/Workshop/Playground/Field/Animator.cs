using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>
/// Stands in for the moving model of a figure: it goes through the states of the model, and tells their names as numbers.
/// </summary>
public sealed class Animator : Behaviour
{
    private const float SecondsOfAct = 0.6f;
    private const float LeastWalking = 0.1f;

    private static readonly int _idle = Hash("Idle");
    private static readonly int _run = Hash("Run");
    private static readonly int _death = Hash("Die");

    // Which state a trigger leads to.
    private static readonly Dictionary<int, int> _acts = new()
    {
        [Hash("AttackNormal")] = Hash("Attack Normal"),
        [Hash("Hit")] = Hash("Hit"),
        [Hash("Die")] = _death,
    };

    private int _state;
    private double _endOfAct;

    /// <summary>How fast the figure seems to walk.</summary>
    public float Walking { get; set; }

    public static int Hash(string name) => name.GetHashCode(StringComparison.Ordinal);

    /// <summary>Leads to another state, but never back from death.</summary>
    public void SetTrigger(int trigger)
    {
        if (_state == _death)
            return;
        Play(_acts[trigger]);
        _endOfAct = Clock.Time + SecondsOfAct;
    }

    public void Play(int state)
    {
        if (state == _state)
            return;
        var reader = Owner.GetComponent<IAnimationStateReader>();
        if (_state != 0)
            reader?.ExitedState(_state);
        _state = state;
        reader?.EnteredState(state);
    }

    protected override void EachFrame()
    {
        if (_state != _death && Clock.Time >= _endOfAct)
            Play(Walking > LeastWalking ? _run : _idle);
    }
}

/// <summary>Listens to the animator of its object.</summary>
public interface IAnimationStateReader
{
    void EnteredState(int stateHash);

    void ExitedState(int stateHash);
}

public enum AnimatorState
{
    Unknown,
    Idle,
    Attack,
    Walking,
    Died,
}
