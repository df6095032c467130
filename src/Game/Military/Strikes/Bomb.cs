using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>A bomb or a missile on its way to an army. It follows its target, hits it once and nobody else.</summary>
public sealed class Bomb : MovingObject
{
    private ICountry _attacker = null!;
    private ArmyBase _target = null!;
    private float _damage;
    private float _secondsLeft;
    private bool _isHeard;

    /// <summary>Fires from one army at another.</summary>
    /// <param name="seconds">How much of the map's time the flight takes.</param>
    public static void Fire(ArmyBase from, ArmyBase target, float damage, float seconds) => WorldMap.Current!.Pools.Bombs.Take(bomb =>
    {
        (bomb._attacker, bomb._target, bomb._damage, bomb._secondsLeft) = (from.Country, target, damage, seconds);
        bomb._isHeard = !from.isBot || !target.isBot;
        bomb.Picture = new Sprite(SpriteCategory.UI, "projectile_plane_bomb_map");
        bomb.TurnsPicture = true;
        bomb.PlaceAt(from.Position);
        bomb.TurnTo(target.Position, 0);
        if (!from.isBot)
            ClientMusicPlayer.PlayRocketFlySound();
    });

    protected override void Forget() => (_attacker, _target) = (null!, null!);

    protected override void OnFrame()
    {
        base.OnFrame();
        _target = _target.Successor;
        if (_target is not { IsAlive: true, armyState: not ArmyState.Dead })
        {
            Map!.Pools.Bombs.GiveBack(this);
            return;
        }
        var time = Map!.FrameTime;
        if (time <= 0)
            return;
        if (time < _secondsLeft)
        {
            PlaceAt(Position.Towards(_target.Position, time / _secondsLeft));
            TurnTo(_target.Position, 0);
            _secondsLeft -= time;
            return;
        }
        Map.Explode(_target.Position);
        if (_isHeard && _target.isVisibleInViewport)
            ClientMusicPlayer.PlayAirplaneBombExplosionSound();
        _target.BearStrike(_damage, _attacker);
        Map.Pools.Bombs.GiveBack(this);
    }
}
