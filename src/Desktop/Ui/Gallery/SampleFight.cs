using Kestrava.Engine;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Keeps a battle going for as long as somebody looks: some units fire again and again, and nobody falls but one.</summary>
public sealed class SampleFight : Component
{
    private const int Deadly = 5000;

    private IReadOnlyList<Unit> _attackers = [];
    private IReadOnlyList<Unit> _targets = [];
    private Unit? _victim;

    /// <summary>In real time.</summary>
    public float SecondsBetweenShots { get; set; } = 0.4f;

    /// <param name="attackers">They fire in turn.</param>
    /// <param name="targets">Each is the aim of the attacker at the same place.</param>
    /// <param name="victim">Burns from the start.</param>
    public static void Begin(IReadOnlyList<Unit> attackers, IReadOnlyList<Unit> targets, Unit? victim = null) =>
        _ = SceneObject.With<SampleFight>(attackers[0].cellGrid.Owner, fight => (fight._attackers, fight._targets, fight._victim) = (attackers, targets, victim));

    protected override void OnStarted() => StartRoutine(Fight());

    private IEnumerator<Wait> Fight()
    {
        yield return Wait.Frame;
        _victim?.DefendHandler(_attackers[0], Deadly, isDraw: true);
        for (var turn = 0; ; turn++)
        {
            var (attacker, target) = (_attackers[turn % _attackers.Count], _targets[turn % _targets.Count]);
            target.armyBaseUnits[0].unitNumber = target.armyBaseUnits[0].unitNumberMax * 0.7f;
            if (!attacker.IsFlying)
                attacker.AttackHandler(target);
            yield return Wait.RealSeconds(SecondsBetweenShots);
        }
    }
}
