/*
 * Gives the fog of war service a concrete type without members.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

public sealed class FogOfWarService : IFogOfWarService;
