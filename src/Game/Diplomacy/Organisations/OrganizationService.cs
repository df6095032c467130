using Kestrava.Engine;
using Kestrava.Game.Ai;

namespace Kestrava.Game.Diplomacy;

/// <summary>Keeps the international organisations of a game and tells each country where it is a member.</summary>
public sealed class OrganizationService(ICountryAIService countries)
{
    /// <summary>What a save stores.</summary>
    public OrganizationData OrganizationData { get; private set; } = new();

    /// <summary>A copy, since the file is written while the game goes on.</summary>
    public OrganizationData GetSaveData() => PlainJson.Read<OrganizationData>(PlainJson.Write(OrganizationData));

    public void Init(OrganizationData? organizationData)
    {
        OrganizationData = organizationData ?? new OrganizationData();
        OrganizationData.organizations ??= [];
        foreach (var organization in OrganizationData.organizations)
        {
            foreach (var member in organization.members ??= [])
                countries.GetCountry(member.countryIndex)?.diplomaticReletions.AddOrUpdateOrganizationMembership(organization.id, member);
        }
        Log.Info($"[ORGANIZATION] Init complete. Organizations count: {OrganizationData.organizations.Count}");
    }
}
