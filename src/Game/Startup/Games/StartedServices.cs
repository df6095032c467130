using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>A service that holds something of the running game.</summary>
public interface IPlayedService : IService
{
    /// <summary>Lets go of the game that has ended.</summary>
    void Clear();
}

/// <summary>The services that the running game has started. One that nobody ends would carry this game into the next.</summary>
public sealed class StartedServices
{
    private readonly List<IPlayedService> _started = [];

    public T Start<T>(T service) where T : IPlayedService
    {
        _started.Add(service);
        return service;
    }

    public void End(IPlayedService service)
    {
        _started.Remove(service);
        // One that fails must not keep the others, or the player, from leaving.
        Guarded.Run(service.Clear);
    }

    /// <summary>Ends what the teardown has left out, and says so.</summary>
    public void EndForgotten()
    {
        foreach (var service in _started.ToList())
        {
            Log.Error($"The teardown has forgotten {service.GetType().Name}");
            End(service);
        }
    }
}
