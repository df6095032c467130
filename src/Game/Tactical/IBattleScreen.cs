namespace Kestrava.Game.Tactical;

/// <summary>What a battle on the board asks of the player's screen.</summary>
public interface IBattleScreen
{
    /// <summary>Lets the player buy his troops for a battle of its own.</summary>
    void ChooseUnits(DirectBattle battle);

    /// <summary>Gives the player the command of a battle.</summary>
    /// <param name="parties">The player's country and its enemy; nobody in a battle without countries.</param>
    void Lead(CellGrid grid, params IReadOnlyList<BattleParty> parties);

    /// <summary>Tells how a battle has ended; the player then leaves it.</summary>
    void ShowOutcome(bool isWin, DirectBattleResult? result, Action leave);
}
