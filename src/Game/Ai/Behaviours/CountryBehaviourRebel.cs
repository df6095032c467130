using Kestrava.Game.Country;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>A rebel movement: its fighters take the land on which they stand, and hold it.</summary>
public sealed class CountryBehaviourRebel : ICountryBehaviour
{
    private CountryAI _country = null!;

    public void Enter(CountryAI country, GameWorld world) => _country = country;

    public void Exit()
    {
    }

    public void Update()
    {
        foreach (var army in _country.army.LandArmy.OfType<LandArmy>().ToList())
        {
            if (army.armyState == ArmyState.Idle)
                army.StopMoving();
        }
    }
}
