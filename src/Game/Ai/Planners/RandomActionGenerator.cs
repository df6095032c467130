using Kestrava.Game.Core;

namespace Kestrava.Game.Ai.Planners;

public sealed class RandomActionGenerator : IRandomActionGenerator;
