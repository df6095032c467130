using Kestrava.Engine;

namespace Kestrava.Ui.Store;

/// <summary>An amount that runs to its new value when it changes, so that one sees what has come.</summary>
internal sealed class RollingFigure
{
    private const double Seconds = 0.6;

    private float _from;
    private float _to;
    private double _since;

    public float Shown => _from + (_to - _from) * (float)Math.Clamp((Clock.RealTime - _since) / Seconds, 0, 1);

    /// <summary>Shows an amount at once.</summary>
    public void Set(float amount) => (_from, _to) = (amount, amount);

    /// <summary>True if the amount has changed.</summary>
    public bool Follow(float amount)
    {
        if (amount == _to)
            return false;
        (_from, _to, _since) = (Shown, amount, Clock.RealTime);
        return true;
    }
}
