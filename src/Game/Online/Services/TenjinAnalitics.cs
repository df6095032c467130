using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>Hands the names of events on to the service that counts where players come from. On a desktop there is none.</summary>
public sealed class TenjinAnalitics : Singletone<TenjinAnalitics>
{
    private bool _isConnected;

    public IAttributionService? Service { get; set; }

    public bool IsInitialized() => _isConnected && Service is { IsActive: true };

    /// <summary>Connects or, when that was done before, follows what the player has agreed to in the meantime.</summary>
    public void TenjinConnect()
    {
        if (Service is null)
            return;
        if (Service.IsPermitted)
            Service.OptIn();
        else
            Service.OptOut();
        Service.Connect();
        _isConnected = true;
    }

    public void SendEvent(string eventName) => Service?.SendEvent(eventName);

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
            TenjinConnect();
    }
}
