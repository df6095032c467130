using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Map;

/// <summary>Aims missiles: the next click on the map is their target.</summary>
public sealed partial class PointerObserver
{
    private LandArmy? _srbmSourceArmy;
    private (NuclearMissileType Type, MapPoint Origin, LandArmy? Source)? _nuclearMissile;

    /// <summary>A missile waits for its target.</summary>
    public bool IsAiming => _srbmSourceArmy is not null || _nuclearMissile is not null;

    public void EnableSRBMMissileBomb(LandArmy sourceArmy)
    {
        Disarm();
        SelectedArmy = sourceArmy;
        _srbmSourceArmy = sourceArmy;
    }

    public void EnableNuclearMissileTargeting(NuclearMissileType missileType, MapPoint originMapPos, LandArmy? sourceArmy)
    {
        Disarm();
        _nuclearMissile = (missileType, originMapPos, sourceArmy);
    }

    private void Disarm()
    {
        _srbmSourceArmy = null;
        _nuclearMissile = null;
    }

    private bool TryLaunchSRBM(ArmyBase target)
    {
        if (_srbmSourceArmy is not { IsAlive: true } source || target.Country == source.Country)
            return false;
        _mapGameController!.Strikes.LaunchConventionalSRBMMissile(source, target);
        PutDown();
        CloseAllActionWindows();
        return true;
    }

    private bool TryLaunchNuclearMissile(MapPoint target)
    {
        if (_nuclearMissile is not { } missile)
            return false;
        _mapGameController!.Strikes.LaunchNuclearMissile(_mapGameController, new NuclearMissileLaunchData(missile.Type, missile.Origin, target, missile.Source));
        PutDown();
        CloseAllActionWindows();
        return true;
    }
}
