using Kestrava.Engine;
using Kestrava.Game.Ai;

namespace Kestrava.Game.Diplomacy;

/// <summary>How relations stand when a game begins.</summary>
public sealed partial class DiplomaticReletions
{
    internal const int StartRelation = 100;
    private const int FriendshipGain = 15;

    /// <summary>The player knows every country from the first day.</summary>
    public void InitStartDiplomaticRelationFroPlayer()
    {
        AddCountryList(_world.Countries.CountryAIList, StartRelation);
        SetStartRelationsFromConfig();
    }

    public void InitStartDiplomaticRelationForAI()
    {
        AddCountryList(_world.Countries.CountryAIList, StartRelation);
        AddCountry(_world.Player.countryConfig, StartRelation);
        SetStartRelationsFromConfig();
    }

    public void AddCountryList(IEnumerable<CountryAI> countriesList, int relations)
    {
        foreach (var country in countriesList)
        {
            // A rebel movement has no embassies, and may be gone tomorrow.
            if (country != _owner && !country.isRebel)
                AddCountry(country.countryConfig, relations);
        }
    }

    /// <summary>Old friends and enemies follow when all countries have their embassies.</summary>
    public void SetStartRelationsFromConfig() => _world.Player.StartRoutine(SetFriendsAndEnemies());

    private IEnumerator<Wait> SetFriendsAndEnemies()
    {
        yield return Wait.Seconds(1);
        ChangeOnBothSides(_owner.countryConfig.FriendList, addOrMinus: true);
        ChangeOnBothSides(_owner.countryConfig.EnemyList, addOrMinus: false);
    }

    private void ChangeOnBothSides(IEnumerable<int> countries, bool addOrMinus)
    {
        foreach (var index in countries)
        {
            if (GetOtherDiplomaticRelations(index) is not { } other)
                continue;
            other.ChangeRelation(GetOwnerCountryIndex(), FriendshipGain, addOrMinus);
            ChangeRelation(index, FriendshipGain, addOrMinus);
        }
    }
}
