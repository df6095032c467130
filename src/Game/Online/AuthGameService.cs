using Kestrava.Game.Core;

namespace Kestrava.Game.Online;

public sealed class AuthGameService : IAuthGameService;
