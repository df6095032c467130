using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>
/// Shakes what the player sees of the map. The camera itself stays where it is, so that nothing has to be put back.
/// </summary>
public sealed class CameraShake
{
    // While this much or more is left, the shake is at its full strength.
    private const float FadingSeconds = 0.85f;

    private const float SecondsPerMergedHit = 0.18f;
    private const float LongestMerged = 1.8f;

    private float _secondsLeft;
    private float _strength;
    private float _turn;

    public bool IsRunning => _secondsLeft > 0;

    /// <summary>How far the picture is off its place, in the units of the strength.</summary>
    public (float X, float Y) Offset { get; private set; }

    /// <summary>How far the picture is turned, in degrees.</summary>
    public float Angle { get; private set; }

    /// <summary>Starts a shake, or makes the present one longer and, if need be, stronger.</summary>
    /// <param name="seconds">How long it lasts.</param>
    /// <param name="strength">How far the picture moves at most; 1 is just to be felt.</param>
    /// <param name="turn">How far the picture turns at most, in degrees.</param>
    public void Start(float seconds, float strength, float turn)
    {
        if (IsRunning)
        {
            _secondsLeft = Math.Min(Math.Max(_secondsLeft, seconds) + SecondsPerMergedHit, LongestMerged);
            (_strength, _turn) = (Math.Max(_strength, strength), Math.Max(_turn, turn));
        }
        else
        {
            (_secondsLeft, _strength, _turn) = (seconds, strength, turn);
        }
    }

    public void Stop()
    {
        _secondsLeft = Angle = 0;
        Offset = default;
    }

    internal void Advance(float seconds)
    {
        if (!IsRunning)
            return;
        _secondsLeft -= seconds;
        if (!IsRunning)
        {
            Stop();
            return;
        }
        var share = Math.Min(1, _secondsLeft / FadingSeconds);
        Offset = (Random(_strength), Random(_strength));
        Angle = Random(_turn);

        float Random(float most) => Dice.Looks.Range(-most, most) * share * share;
    }
}
