using Kestrava.Game.Core;

namespace Kestrava.Game.Online;

/// <summary>Signs the player in.</summary>
public interface IAuthGameService : IService;
