using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

public sealed class BuildingsService : IBuildingsService;
