using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Startup;

/// <summary>
/// All services in one piece, as factories, windows and controllers get them. A new service takes its registration in
/// <see cref="BootstrapState"/> and its line here. Each is looked up once, when it is first needed, so the record can
/// be handed to services that are registered before others.
/// </summary>
public record GameServices(AllServices Container)
{
    public IStaticDataService StaticData => field ??= Container.Get<IStaticDataService>();
    public IRandomActionGenerator RandomActions => field ??= Container.Get<IRandomActionGenerator>();
    public IAssetProvider Assets => field ??= Container.Get<IAssetProvider>();
    public IMessegesService Messeges => field ??= Container.Get<IMessegesService>();
    public IFogOfWarService FogOfWar => field ??= Container.Get<IFogOfWarService>();
    public ITimeService Time => field ??= Container.Get<ITimeService>();
    public IRandomGameEvents RandomEvents => field ??= Container.Get<IRandomGameEvents>();
    public IPersistentProgressService Progress => field ??= Container.Get<IPersistentProgressService>();
    public IBuildingsService Buildings => field ??= Container.Get<IBuildingsService>();
    public IAutoBattleService AutoBattles => field ??= Container.Get<IAutoBattleService>();
    public IDiplomacyService Diplomacy => field ??= Container.Get<IDiplomacyService>();
    public IGameData GameData => field ??= Container.Get<IGameData>();
    public IAISettingsService AISettings => field ??= Container.Get<IAISettingsService>();
    public ICountryAIService Countries => field ??= Container.Get<ICountryAIService>();
    public ITaskService Tasks => field ??= Container.Get<ITaskService>();
    public ITutorialService Tutorial => field ??= Container.Get<ITutorialService>();
    public ITurnBaseService TurnBase => field ??= Container.Get<ITurnBaseService>();
    public ISaveLoadService SaveLoad => field ??= Container.Get<ISaveLoadService>();
    public IResourceCalculator ResourceCalculator => field ??= Container.Get<IResourceCalculator>();
    public IScreen Screen => field ??= Container.Get<IScreen>();
    public IBattleBoard BattleBoard => field ??= Container.Get<IBattleBoard>();
    public IGameFactory GameFactory => field ??= Container.Get<IGameFactory>();
    public IGameSettingService GameSettings => field ??= Container.Get<IGameSettingService>();
}
