namespace Kestrava.Game.Diplomacy;

/// <summary>What must be so before a country can be asked to join another.</summary>
/// <param name="NeededProvinces">So many provinces must the larger one have.</param>
public readonly record struct AccessionConditions(bool AreAllies, bool AreFriends, int OwnProvinces, int NeededProvinces)
{
    public bool IsLargeEnough => OwnProvinces >= NeededProvinces;

    public bool AreMet => AreAllies && AreFriends && IsLargeEnough;
}
