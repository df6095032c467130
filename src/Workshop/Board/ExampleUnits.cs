using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>Shows how a unit can have rules of its own: one kind of enemy hits it twice as hard, and armour hardly helps.</summary>
public abstract class Duellist<TNemesis> : SampleUnit where TNemesis : Unit
{
    public override string Title => GetType().Name;

    public override int Defend(Unit aggressor, int damage) => (int)((aggressor is TNemesis ? 2 * damage : damage) - DefenceFactor);
}

public sealed class Archer : Duellist<Paladin>;

public sealed class Paladin : Duellist<Spearman>;

public sealed class Spearman : Duellist<Archer>;

/// <summary>Shows how a unit can have abilities of its own: it inspires those around it, and can heal itself.</summary>
public sealed class Hero : SampleUnit
{
    public override string Title => nameof(Hero);

    protected override void OnCreated()
    {
        base.OnCreated();
        AddAbility<AoeBuffAbility>().Buff = new Buff { buffType = TBBuffType.AttackBuff, Duration = 1, factor = 5 };
        AddAbility<ApplyBuffAbility>().Buff = new Buff { buffType = TBBuffType.HealingBuff, Duration = 1, factor = 20 };
    }
}
