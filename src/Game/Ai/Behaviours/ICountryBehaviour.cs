using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>What a computer country does in one state of its life.</summary>
public interface ICountryBehaviour
{
    void Enter(CountryAI country, GameWorld world);

    void Exit();

    /// <summary>Acts; at most once a day.</summary>
    void Update();
}
