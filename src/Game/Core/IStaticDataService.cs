/*
 * Declares the lookup of static data and implements it over WindowStaticData. spriteServive stays
 * null until WarmupAddressablesAsync has run, which sets it to the service itself and finishes at
 * once.
 */
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Core;

public interface IStaticDataService : IService
{
    object? spriteServive { get; }

    IReadOnlyList<LocalizedText>? AllLoadingHintsList { get; }

    Task WarmupAddressablesAsync();

    WindowConfig? ForWindow(WindowId windowId);
}

public sealed class StaticDataService : IStaticDataService
{
    public object? spriteServive { get; private set; }

    public IReadOnlyList<LocalizedText>? AllLoadingHintsList => null;

    public static StaticDataService LoadAll() => new();

    public Task WarmupAddressablesAsync()
    {
        spriteServive = this;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Searches in list order, so the first configuration with the id wins.
    /// </summary>
    public WindowConfig? ForWindow(WindowId windowId) => WindowStaticData.Configs.FirstOrDefault(config => config.WindowId == windowId);
}
