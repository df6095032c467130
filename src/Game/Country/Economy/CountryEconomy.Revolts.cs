using Kestrava.Engine;

namespace Kestrava.Game.Country;

/// <summary>What discontent may lead to.</summary>
public sealed partial class CountryEconomy
{
    /// <summary>Draws whether people rise this time. The less content they are, the likelier; even the best country is not quite safe.</summary>
    public bool IsRevoltDue()
    {
        var discontent = (100 - Stability.Value) * (1 - contrRevoltGovModificator);
        return Dice.Rules.Range(0, _world.GameData.GameComplicationData.rebelActionShance) <= (int)Math.Clamp(discontent, 0, 100);
    }
}
