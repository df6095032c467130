using Kestrava.Engine;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ui.Framework;

/// <summary>
/// What a window knows and does; how it looks is its view's. A window is made once with its scene, then opened and
/// closed. The services arrive after the creation hook and before the first frame.
/// </summary>
public abstract class WindowBase : Component
{
    protected IUIFactory _uiFactory = null!;
    protected IStaticDataService _staticDataService = null!;
    protected ISaveLoadService _saveLoadService = null!;
    protected IGameData _gameData = null!;
    protected IDiplomacyService _diplomacyService = null!;
    protected IResourceCalculator _resourceCalculator = null!;
    protected IBuildingsService _buildingsService = null!;
    protected ITutorialService _tutorialService = null!;
    protected IGameFactory _gameFactory = null!;
    protected IMessegesService _messegesService = null!;
    protected ITimeService _timeService = null!;

    protected WindowBase(WindowId id)
    {
        windowId = id;
        // The lambda keeps the call virtual: a subclass that closes in its own way is closed in its own way.
        CloseButton = new AnimatedButton(this, () => Close());
    }

    public AnimatedButton CloseButton { get; }

    public WindowId windowId { get; }

    /// <summary>True while the window counts as open.</summary>
    public bool active { get; private set; }

    public void Construct(
        IUIFactory uIFactory,
        IStaticDataService staticDataService,
        ISaveLoadService saveLoadService,
        IGameData gameData,
        IDiplomacyService diplomacyService,
        IResourceCalculator resourceCalculator,
        IBuildingsService buildingsService,
        ITutorialService tutorialService,
        IGameFactory gameFactory,
        IMessegesService messegesService,
        ITimeService timeService)
    {
        _uiFactory = uIFactory;
        _staticDataService = staticDataService;
        _saveLoadService = saveLoadService;
        _gameData = gameData;
        _diplomacyService = diplomacyService;
        _resourceCalculator = resourceCalculator;
        _buildingsService = buildingsService;
        _tutorialService = tutorialService;
        _gameFactory = gameFactory;
        _messegesService = messegesService;
        _timeService = timeService;
        active = true;
    }

    public virtual void Open()
    {
        active = true;
        Owner.SetActive(true);
    }

    public virtual void Close()
    {
        Owner.SetActive(false);
        active = false;
    }

    /// <summary>Runs while the window is put together; it has no services yet.</summary>
    protected virtual void OnAwake()
    {
    }

    /// <summary>Runs in the first frame in which the window is open: here it finds its partners and listens to events.</summary>
    protected virtual void InitOnStartMonoBeh()
    {
    }

    protected virtual void SubscribeUpdates()
    {
    }

    /// <summary>Runs when the window is destroyed: whoever listens to events outside ends that here.</summary>
    protected virtual void Cleanup()
    {
    }

    protected sealed override void OnCreated() => OnAwake();

    protected sealed override void OnStarted()
    {
        InitOnStartMonoBeh();
        SubscribeUpdates();
    }

    protected sealed override void OnDestroyed() => Cleanup();
}
