/*
 * Carries the mark of a slain enemy to and from the saved kills, under its Id.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>A place of an enemy that remembers whether he was slain.</summary>
public sealed class SpawnPoint : Behaviour, ISavedProgress
{
    public ArmyTypeId MonsterTypeId { get; set; } = ArmyTypeId.Land;

    public string Id { get; set; } = "";

    public bool IsSlain { get; private set; }

    public void Slay() => IsSlain = true;

    /// <summary>
    /// Loading can only add the mark: a point slain since the last save stays slain when an older
    /// record is read.
    /// </summary>
    public void LoadProgress(PlayerProgress progress) => IsSlain |= progress.KillData?.ClearedSpawners.Contains(Id) == true;

    public void UpdateProgress(PlayerProgress progress)
    {
        var cleared = (progress.KillData ??= new KillData()).ClearedSpawners;
        if (IsSlain && !cleared.Contains(Id))
            cleared.Add(Id);
    }
}
