namespace Kestrava.Game.Menu;

/// <summary>A countdown as the preferences keep it.</summary>
public sealed class CountDownSave
{
    public float saveCountDownTime;

    /// <summary>When that was left.</summary>
    public string savedTime = "";
}
