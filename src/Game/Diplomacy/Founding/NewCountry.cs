using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

/// <summary>A country as the player wants to found it, from some of his own provinces.</summary>
/// <param name="Money">What it gets from the player's treasury.</param>
public sealed record NewCountry(
    string Name, string FlagKey, GovernmentType GovernmentType, IReadOnlyList<Province> Provinces, bool IsSatellite, int Money);
