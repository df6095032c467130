namespace Kestrava.Game.Military;

/// <summary>After a strike, the army's missiles and guns must be loaded again.</summary>
public abstract partial class ArmyBase
{
    private int _finishReloadDay;

    public bool isReadyToAttack { get; private set; } = true;

    protected virtual int ReloadPeriod => 30;

    public void StartReload()
    {
        isReadyToAttack = false;
        _finishReloadDay = _dayCounter + ReloadPeriod;
    }

    private void CheckReloading() => isReadyToAttack |= _dayCounter >= _finishReloadDay;
}
