namespace Kestrava.Game.Startup;

/// <summary>Marks the interfaces that <see cref="AllServices"/> holds.</summary>
public interface IService;

/// <summary>
/// The one implementation of each service, filled once at start-up. Whatever we build ourselves gets its services
/// handed over; only what the engine or a view puts together reads them here.
/// </summary>
public sealed class AllServices
{
    private readonly Dictionary<Type, IService> _services = [];

    private AllServices()
    {
    }

    public static AllServices Container { get; } = new();

    public void RegisterSingle<TService>(TService implementation) where TService : class, IService =>
        _services[typeof(TService)] = implementation;

    /// <summary>The implementation, or nothing while none is registered.</summary>
    public TService? Single<TService>() where TService : class, IService => (TService?)_services.GetValueOrDefault(typeof(TService));

    /// <summary>The implementation of a service that stands from the start of the program on.</summary>
    public TService Get<TService>() where TService : class, IService =>
        Single<TService>() ?? throw new InvalidOperationException($"{typeof(TService).Name} is not registered yet.");

    /// <summary>Forgets all, so that a program that starts again finds no service of its last run.</summary>
    public void Clear() => _services.Clear();
}
