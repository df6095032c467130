using Kestrava.Game.Core;

namespace Kestrava.Game.Ai.Planners;

/// <summary>Draws which kind of action a computer country takes.</summary>
public interface IRandomActionGenerator : IService;

public sealed class RandomActionGenerator : IRandomActionGenerator;
