/*
 * Implements ITutorialService with no members of its own beyond the constructor.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Map;

public sealed class TutorialService(GameStateMachine stateMachine, IGameData gameData) : ITutorialService;
