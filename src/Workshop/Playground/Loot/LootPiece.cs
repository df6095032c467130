/*
 * Waits for the first body its TriggerObserver reports, then books the loot in the world data,
 * swaps the skull for the pop-up and destroys its owner 1.5 seconds later. Construct and
 * Initialize must come before the first touch, and the UniqueId must have its id before OnStarted
 * reads it.
 */
using System.Globalization;
using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Loot that lies about until somebody touches it.</summary>
public sealed class LootPiece : Behaviour, ISavedProgress
{
    private const float DelayBeforeDestroying = 1.5f;

    private WorldData _worldData = new();
    private Loot _loot = new();
    private string _id = "";
    private bool _isPicked;

    /// <summary>What is seen of the piece as long as it lies there.</summary>
    public SceneObject? Skull { get; set; }

    /// <summary>Tells for a moment what it was worth.</summary>
    public SceneObject? PickupPopup { get; set; }

    /// <summary>Puts what is seen of the find on the field.</summary>
    public Action<Vector3> PickupFx { get; set; } = _ => { };

    private LootData LootData => _worldData.LootData ??= new LootData();

    private Dictionary<string, LootPieceData> PiecesOnScene => (LootData.LootPiecesOnScene ??= new LootPieceDataDictionary()).Dictionary;

    public void Construct(WorldData worldData) => _worldData = worldData;

    public void Initialize(Loot loot) => _loot = loot;

    public void UpdateWorldData()
    {
        LootData.Collect(_loot);
        PiecesOnScene.Remove(_id);
    }

    public void LoadProgress(PlayerProgress progress)
    {
    }

    public void UpdateProgress(PlayerProgress progress)
    {
        // A picked piece still exists while its pop-up shows; without the check, saving in that
        // time would put it back among those lying about. TryAdd leaves an entry already there as
        // it is.
        if (!_isPicked)
            PiecesOnScene.TryAdd(_id, new LootPieceData { Position = Body.Position.AsVectorData(), Loot = _loot });
    }

    protected override void OnStarted()
    {
        _id = Owner.GetComponent<UniqueId>()!.Id;
        Owner.GetComponent<TriggerObserver>()!.TriggerEnter.Add(_ => PickUp());
    }

    private void PickUp()
    {
        // Another body may come in before the piece is destroyed, and its worth would be counted
        // twice.
        if (_isPicked)
            return;
        _isPicked = true;
        UpdateWorldData();
        Skull?.SetActive(false);
        PickupFx(Body.Position);
        // The text is set before the pop-up is switched on, so it never shows without the worth.
        PickupPopup?.GetComponent<Look>()?.Text = () => _loot.Value.ToString(CultureInfo.InvariantCulture);
        PickupPopup?.SetActive(true);
        StartRoutine(DestroyLater());
    }

    private IEnumerator<Wait> DestroyLater()
    {
        yield return Wait.Seconds(DelayBeforeDestroying);
        Owner.Destroy();
    }
}
