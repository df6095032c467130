using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Ui.Hud;

/// <summary>A ring that grows and fades where the player has touched the map.</summary>
public sealed class TapRipple : Component, IMapPin
{
    private const float Seconds = 0.5f;

    public MapPoint Position { get; private set; }

    public static void Show(MapPoint position) =>
        SceneObject.With<TapRipple>(setUp: ripple => ripple.Position = position);

    protected override void OnStarted() => StartRoutine(EndSoon());

    private IEnumerator<Wait> EndSoon()
    {
        yield return Wait.RealSeconds(Seconds);
        Owner.Destroy();
    }
}
