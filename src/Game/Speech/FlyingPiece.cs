namespace Kestrava.Game.Speech;

/// <summary>One bar of gold or bundle of notes on its way to the player's purse.</summary>
public sealed class FlyingPiece
{
    private const float SecondsOfFlight = 0.7f;
    private const float SmallestScale = 0.1f;

    /// <summary>How far the piece goes back before it leaves.</summary>
    private const float RunUp = 1.70158f;

    private float _delay;
    private float _age = float.MaxValue;

    public bool IsFlying => _age < _delay + SecondsOfFlight;

    /// <summary>Where it starts, seen from the middle of the screen.</summary>
    public (float X, float Y) Start { get; private set; }

    /// <summary>It grows for as long as it has to wait.</summary>
    public float Scale => _age >= _delay ? 1 : SmallestScale + (1 - SmallestScale) * _age / _delay;

    /// <summary>0 at its start, 1 at its goal, a little below 0 while it takes its run-up.</summary>
    public float Way
    {
        get
        {
            var part = Math.Clamp((_age - _delay) / SecondsOfFlight, 0, 1);
            return part * part * ((RunUp + 1) * part - RunUp);
        }
    }

    internal void Leave((float X, float Y) start, float delay) => (Start, _delay, _age) = (start, delay, 0);

    internal void Move(float seconds) => _age += seconds;
}
