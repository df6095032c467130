namespace Kestrava.Game.Tactical;

/// <param name="Damage">The force of the blow, before armour and cover.</param>
/// <param name="Loss">What the defender has lost by it; 0 if the attack missed.</param>
public sealed record AttackEventArgs(Unit Attacker, Unit Defender, int Damage, int Loss)
{
    public bool IsMissed => Loss == 0;
}

/// <param name="Path">The cells entered, the last one first.</param>
public sealed record MovementEventArgs(Cell OriginCell, Cell DestinationCell, IReadOnlyList<Cell> Path, Unit Unit);
