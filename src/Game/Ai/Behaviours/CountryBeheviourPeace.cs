namespace Kestrava.Game.Ai.Behaviours;

/// <summary>A country at peace: once a month at most it takes one larger step.</summary>
public sealed class CountryBeheviourPeace : ICountryBehaviour
{
    private CountryAI _country = null!;
    private GameWorld _world = null!;

    public void Enter(CountryAI country, GameWorld world)
    {
        _country = country;
        _world = world;
    }

    public void Exit()
    {
    }

    public void Update()
    {
    }
}
