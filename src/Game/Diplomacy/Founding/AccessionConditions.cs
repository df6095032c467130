namespace Kestrava.Game.Diplomacy;

/// <summary>What should be so before a country is asked to join another.</summary>
/// <param name="NeededProvinces">So many provinces should the larger one have.</param>
public readonly record struct AccessionConditions(bool AreAllies, bool AreFriends, int OwnProvinces, int NeededProvinces)
{
    public bool IsLargeEnough => OwnProvinces >= NeededProvinces;
}
