namespace Kestrava.Game.Diplomacy;

/// <summary>The organisations that the country belongs to.</summary>
public sealed partial class DiplomaticReletions
{
    public List<CountryOrganizationMembershipData> organizationMemberships { get; } = [];

    public CountryOrganizationMembershipData? GetOrganizationMembership(int organizationId) =>
        organizationMemberships.Find(membership => membership.organizationId == organizationId);

    /// <summary>A country that is listed twice keeps the day on which it first joined.</summary>
    public void AddOrUpdateOrganizationMembership(int organizationId, OrganizationMemberData member)
    {
        var membership = GetOrganizationMembership(organizationId);
        if (membership is null)
        {
            membership = new CountryOrganizationMembershipData { organizationId = organizationId, joinedMonth = member.joinedMonth };
            organizationMemberships.Add(membership);
        }
        membership.role = member.role;
        membership.loyalty01 = member.loyalty01;
        membership.influence01 = member.influence01;
    }
}
