using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>The unit can give itself an effect, a few times in a battle. The player does it with a button.</summary>
public sealed class ApplyBuffAbility : Ability
{
    public Buff Buff { get; set; } = new();

    /// <summary>How often it can still be done.</summary>
    public int Amount { get; set; } = 1;

    /// <summary>Whether the button is to be seen.</summary>
    public bool IsOffered { get; private set; }

    public override void Display() => IsOffered = Amount > 0;

    public override void CleanUp() => IsOffered = false;

    public void Activate()
    {
        StartRoutine(Act());
        IsOffered &= Amount > 0;
    }

    public override IEnumerator<Wait> Act()
    {
        if (Amount > 0)
        {
            UnitReference.AddBuff(Buff);
            Amount--;
        }
        yield return Wait.Frame;
    }
}
