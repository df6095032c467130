using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

/// <summary>The terms of a peace, as the country that proposes them sees them.</summary>
/// <param name="provincesToDemand">The target gives them up.</param>
/// <param name="moneyToDemand">The target pays it.</param>
/// <param name="provincesToPropose">The proposer gives them up.</param>
/// <param name="moneyToPropose">The proposer pays it.</param>
public sealed record PeaceProposition(
    IReadOnlyList<Province> provincesToDemand, int moneyToDemand, IReadOnlyList<Province> provincesToPropose, int moneyToPropose)
{
    /// <summary>All stays as it was before the war.</summary>
    public static PeaceProposition White { get; } = new([], 0, [], 0);

    public bool IsWhite => this is { provincesToDemand.Count: 0, moneyToDemand: 0, provincesToPropose.Count: 0, moneyToPropose: 0 };

    public bool DemandsNothing => provincesToDemand.Count == 0 && moneyToDemand <= 0;

    /// <summary>Whether whoever proposes these terms does no better by them than by what the other side has offered him.</summary>
    public bool AsksNoMoreThan(PeaceProposition offer) =>
        moneyToDemand - moneyToPropose <= offer.moneyToPropose - offer.moneyToDemand
        && provincesToDemand.All(offer.provincesToPropose.Contains)
        && offer.provincesToDemand.All(provincesToPropose.Contains);

    public bool MovesBorders => provincesToDemand.Count + provincesToPropose.Count > 0;
}
