using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>A country that looks after its friends and foes.</summary>
public sealed partial class CountryBeheviourPeace
{
    private int _lastForeignPolicyUltimatumMonth = Months.Never;

    private void DoDiplomaticAction()
    {
        if (_country.tutorialBehaviour)
            return;
        var context = _country.GetOrBuildContext();
        AIDiplomacy.RefreshForeignPolicyProfileIfNeeded(_country, _world, context.month);
        if (TryDoForeignPolicyUltimatum(context.month))
            return;
        if (AIDiplomacy.TryChooseAction(_country, context, out var action)
            && AIDiplomacy.TryChooseTarget(_country, _world, action, context, out var target))
            AIDiplomacy.ExecuteAction(_country, action, target, context.month);
    }

    private bool TryDoForeignPolicyUltimatum(int month)
    {
        if (_country.IsWar
            || _country.diplomaticReletions.isSatelliteBehaviour
            || month - _lastForeignPolicyUltimatumMonth < MonthsBetweenUltimatums
            || !MayThreaten
            || !Ultimatums.TrySendForeignPolicyUltimatum(month))
            return false;
        _lastForeignPolicyUltimatumMonth = month;
        return true;
    }
}
