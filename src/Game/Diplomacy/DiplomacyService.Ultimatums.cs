using Kestrava.Engine;

namespace Kestrava.Game.Diplomacy;

/// <summary>The demands that wait for an answer.</summary>
public sealed partial class DiplomacyService
{
    private readonly List<UltimatumData> _activeUltimatums = [];

    public IReadOnlyList<UltimatumData> ActiveUltimatums => _activeUltimatums;

    public EventList<int> OnUltimatumStatusChanged { get; } = new();

    public bool TryHandleUltimatumMessageClick(int ultimatumId)
    {
        if (!_activeUltimatums.Exists(ultimatum => ultimatum.id == ultimatumId))
            Log.Warning($"[ULTIMATUM MESSAGE CLICK FAILED] ultimatum not found id={ultimatumId}");
        return false;
    }
}
