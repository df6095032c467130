using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Workshop.Provinces;

public sealed partial class ProvinceMerge
{
    private const float SecondsPerRegion = 0.2f;

    /// <summary>The principal province grows by itself. Clicks on the map do nothing meanwhile.</summary>
    [ObservableProperty]
    public partial bool AutoExpand { get; private set; }

    partial void OnAutoExpandChanged(bool value) => (ExpandButton.IsVisible, StopButton.IsVisible) = (!value, value);

    private IEnumerator<Wait> StartExpansion()
    {
        if (PrincipalProvinceIndex == None)
        {
            Tell("Select the province that is to grow.");
            yield break;
        }
        AutoExpand = true;
        Log.Info("*** AUTOEXPANSION STARTED ***");
        bool hasGrown;
        do
        {
            hasGrown = false;
            // What is won in this pass grows in the next one.
            foreach (var region in Land.PiecesOf(PrincipalProvinceIndex))
            {
                if (!TakeNeighbourOf(region))
                    continue;
                hasGrown = true;
                yield return Wait.Seconds(SecondsPerRegion);
                if (!AutoExpand)
                    yield break;
            }
        }
        while (hasGrown);
        AutoExpand = false;
        Tell("*** AUTOEXPANSION FINISHED ***");
    }

    /// <summary>Takes in one neighbour at most, so that the province grows on all sides.</summary>
    private bool TakeNeighbourOf(LandPart region) =>
        Land.NeighboursOf(region).Any(neighbour => Land.HolderOf(neighbour) != PrincipalProvinceIndex && ExpandProvince(neighbour));
}
