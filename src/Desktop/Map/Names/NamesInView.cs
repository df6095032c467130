namespace Kestrava.Desktop.Map;

/// <summary>What has been set right about the names of countries for a view that stands still.</summary>
/// <param name="Anew">Names on the part of their land that is seen, each in place of the usual one.</param>
/// <param name="Cut">Countries whose usual name is cut off and that show too little land for another: they go without.</param>
internal sealed record NamesInView(IReadOnlyList<StandingName> Anew, IReadOnlySet<int> Cut)
{
    public static NamesInView None { get; } = new([], new HashSet<int>());
}
