using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

public sealed class MessegesService : IMessegesService;
